/** What this folder adds to the registry, by these names. */
export { ViewManager } from './framework/ViewManager';
export { ViewManagerImpl } from './framework/ViewManagerImpl';
export { UserTips } from './tips/UserTips';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
