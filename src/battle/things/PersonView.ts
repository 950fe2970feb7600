import { FightAvatarViewBase } from './FightAvatarViewBase';

/** Someone who stands on his own feet: he has a shadow, and is seen through what hides him. */
export abstract class PersonView extends FightAvatarViewBase {
  override hasShadow(): boolean {
    return true;
  }

  override get isAlpha(): boolean {
    return true;
  }
}
