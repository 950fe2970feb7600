/** What this folder adds to the registry, by these names. */
export { adModel } from './adModel';
export { GuideUtil } from './guide/GuideUtil';
export { KuaFuGuideModel } from './guide/KuaFuGuideModel';
export { Notice } from './main/Notice';
export { UserTask } from './quest/UserTask';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
