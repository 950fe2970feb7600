import { ResDataPath } from '../../assets/ResDataPath';

/** The picture of a boss's head. Bosses without one share it. */
export const monsterHead = (monster: { head?: string | undefined } | undefined): string =>
  monster?.head ? ResDataPath.GetPetHeadImgPath(monster.head) : 'ui_fb_BOSStx';
