/** What this folder adds to the registry, by these names. */
export { StageUtils } from './display/StageUtils';
export { MessageCenter } from './events/MessageCenter';
export { FuncOpenModel } from './funcopen/FuncOpenModel';
export { RoleMgr } from './login/RoleMgr';
export { SoundManager } from './sound/SoundManager';
export { GameServer } from './time/GameServer';

declare module './registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
