/*
 * Gives damage of an element its own font and puts the element's character before the number. The
 * table decides both questions: whether a type belongs here, and how it looks.
 */
import { FightHurtType } from '../../battle/constants/battle';
import type { HurtLook } from './NormalHurtItem';

const elements: Partial<Record<FightHurtType, readonly [character: string, font: string]>> = {
  [FightHurtType.Fire]: ['火', 'font_baoji_fnt'],
  [FightHurtType.Ice]: ['冰', 'font_bing_fnt'],
  [FightHurtType.Electric]: ['雷', 'ui_pz_pojia_fnt'],
  [FightHurtType.Burst]: ['爆', 'font_kezhi_fnt'],
  [FightHurtType.Poison]: ['毒', 'font_du_fnt'],
};

/** Numbers of elements: they begin with the element's character. */
export const ElementHurtItem = {
  IsElenmentHurt: (type: FightHurtType): boolean => type in elements,

  GetElementText(type: FightHurtType, amount: number): HurtLook | undefined {
    // Fire with -5 becomes "火5". Types that are not in the table give undefined.
    const element = elements[type];
    return element && { font: element[1], text: `${element[0]}${Math.abs(amount)}`, peak: 1.25 };
  },
};
