/*
 * Chooses font, text and size for damage without a box, and lends out labels to show it.
 * GetHurtTypeText makes the look, create turns its font and text into a label, and release takes
 * the label back under the same font name.
 */
import { FightHurtType } from '../../battle/constants/battle';
import type { SCEntityDamage } from '../../battle/hits/SCEntityDamage';
import { BitmapLabel } from '../../engine/ui/BitmapLabel';
import { FightFontManager } from './FightFontManager';

/** How a number looks: its font, its text, and how large it becomes. */
export interface HurtLook {
  readonly font: string;
  readonly text: string;
  readonly peak: number;
}

const pools = new Map<string, BitmapLabel[]>();

/** Plain numbers and words. */
export const NormalHurtItem = {
  /** Nothing until the fonts are there. */
  create(font: string, text: string): BitmapLabel | undefined {
    const letters = FightFontManager.ins().getFont(font);
    if (!letters) return undefined;
    // A label gets its font when it is built, hence one pool per font. Releasing it under another
    // name would later show numbers in the wrong letters.
    const label = pools.get(font)?.pop() ?? new BitmapLabel(letters);
    label.text = text;
    return label;
  },

  release(font: string, label: BitmapLabel): void {
    const pool = pools.get(font);
    if (pool) pool.push(label);
    else pools.set(font, [label]);
  },

  /** Nothing for what others win back. */
  GetHurtTypeText({ type, dramage, isTargetSelf, isPlayer }: SCEntityDamage): HurtLook | undefined {
    const amount = Math.abs(dramage);
    // Comes before the look at the sign, so a critical healing of 120 reads "暴击120" just like a
    // blow.
    if (type === FightHurtType.Cri) return { font: 'font_kezhi_fnt', text: `暴击${amount}`, peak: 1.8 };
    if (type === FightHurtType.Miss) return { font: 'font_shanbi_fnt', text: '闪避', peak: 1.2 };
    if (dramage > 0) return isTargetSelf ? { font: 'font_huifu_fnt', text: `+${amount}`, peak: 1.2 } : undefined;
    const number = isPlayer ? '02' : '03';
    // A player's hit on the own figure gives font_baoji02_fnt, any other hit on others
    // font_kezhi03_fnt. Zero lands here too and shows "0".
    return { font: `font_${isTargetSelf ? 'baoji' : 'kezhi'}${number}_fnt`, text: String(amount), peak: 1.2 };
  },
};
