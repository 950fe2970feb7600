/** What this folder adds to the registry, by these names. */
export { ActivityCityModel } from './models/ActivityCityModel';
export { HangMapModel } from './models/HangMapModel';
export { MainCityModel as CityModel } from './models/MainCityModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
