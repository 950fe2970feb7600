/** What this folder adds to the registry, by these names. */
export { ActivityModel } from './ActivityModel';
export { NewActivityModel } from './NewActivityModel';
export { ActivityKaiFuModel } from './open_server/ActivityKaiFuModel';
export { SevenDayThemeModel } from './seven_day/SevenDayThemeModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
