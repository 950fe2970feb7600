/** What this folder adds to the registry, by these names. */
export { RaidModel } from './result/RaidModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
