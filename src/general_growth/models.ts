/** What this folder adds to the registry, by these names. */
export { GeneralGemModel as genGemModel } from './gem/GeneralGemModel';
export { GeneralSoulModel } from './soul/GeneralSoulModel';
export { JiangXingDropModel } from './star/JiangXingDropModel';
export { JiangXingModel } from './star/JiangXingModel';

declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
