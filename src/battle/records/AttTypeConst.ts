/*
 * Gives the name of the icon for each attribute type; `None` and unknown values give an empty
 * string.
 */
import { AttType } from '../constants/things';

const images: Record<AttType, string> = {
  [AttType.None]: '',
  [AttType.Power]: 'ui_tyzy_sxicon_li',
  [AttType.Skill]: 'ui_tyzy_sxicon_ji',
  [AttType.Speed]: 'ui_tyzy_sxicon_su',
  [AttType.Apolar]: 'ui_tyzy_sxicon_j',
};

export class AttTypeConst {
  static getAttImg(type: AttType): string {
    return images[type] ?? '';
  }
}
