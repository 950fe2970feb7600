import { GG } from '../../../core/registry/GG';

/** Not while a fallen boss has his last words: the battle is decided, though its result comes later. */
export const canUseSkills = (): boolean =>
  GG.getFightModel()?.isFighting() === true && !GG.ViewManager.isShow('StoryDialogBaseView');
