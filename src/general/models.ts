/** What this folder adds to the registry, by these names. */
export { GeneralModel } from './GeneralModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
