/*
 * Puts the number of a damage into a box and keeps used boxes for later. GetHurtTypeText turns a
 * record into a style and a text, Create takes both and fetches a box of that style from its pool
 * or builds one, and release hands the box back. The pools are shared by all callers, so a box
 * must be off the map before it is released.
 */
import { FightHurtType } from '../../battle/constants/battle';
import type { SCEntityDamage } from '../../battle/hits/SCEntityDamage';
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { Container } from '../../engine/display/Container';
import { BitmapLabel } from '../../engine/ui/BitmapLabel';
import { Image } from '../../engine/ui/Image';
import { FightFontManager } from './FightFontManager';

/** Damage and healing of a skill, and deadly strikes on others and on the player's own. */
export enum BoxStyle {
  Hurt = 0,
  Heal = 1,
  DeadlyToOthers = 2,
  DeadlyToOwn = 3,
}

const [skillText, deadlyText] = [
  { x: 91, y: 26, letterSpacing: -7 },
  { x: 119, y: 47, letterSpacing: 0 },
];
const icon = { x: 31, y: 25, width: 50, height: 50 };

const looks = {
  [BoxStyle.Hurt]: { font: 'ui_jnzt_shanghai_fnt', background: 'ui_zd_jn_pz_hong', text: skillText, hasIcon: true },
  [BoxStyle.Heal]: { font: 'ui_jnzt_huifu_fnt', background: 'ui_zd_jn_pz_lv', text: skillText, hasIcon: true },
  [BoxStyle.DeadlyToOthers]: {
    font: 'font_bisha01_fnt',
    background: 'ui_bisha_box1',
    text: deadlyText,
    hasIcon: false,
  },
  [BoxStyle.DeadlyToOwn]: { font: 'font_bisha02_fnt', background: 'ui_bisha_box2', text: deadlyText, hasIcon: false },
};

const { MultiHurt, ExHurt, Blood, Reblood, Thorns, Relive, BuffHurt, Fatal, BuffTwice } = FightHurtType;
const framed = [MultiHurt, ExHurt, Blood, Reblood, Thorns, Relive, BuffHurt, Fatal, BuffTwice];
const healing = [Blood, Reblood, Relive];

/**
 * Indexed by BoxStyle, so there must be one list for each value of the enum, which has to count
 * from 0 without gaps.
 */
const pools: Record<BoxStyle, BuffHurtItem[]> = [[], [], [], []];

/** A number in a box, with the picture of its skill. */
export class BuffHurtItem extends Container {
  private readonly imgIcon: Image | undefined;
  private readonly bmLab: BitmapLabel;

  private constructor(readonly hurtType: BoxStyle) {
    super();
    const { font, background, text, hasIcon } = looks[hurtType];
    this.addChild(new Image(background));
    // The deadly styles get no picture, so imgIcon stays undefined for them and Create skips it.
    if (hasIcon) this.imgIcon = this.addChild(Object.assign(new Image(), icon));
    this.bmLab = this.addChild(Object.assign(new BitmapLabel(FightFontManager.ins().getFont(font)), text));
  }

  /** Nothing until the fonts are there. */
  static Create(skill: number, style: BoxStyle, text: string): BuffHurtItem | undefined {
    // The constructor fixes the font of the label for good. A box built too early would go into
    // the pool without letters.
    if (!FightFontManager.ins().isComplete()) return undefined;
    // Font and background depend on the style alone, so a used box needs just a new text and a new
    // icon.
    const box = pools[style].pop() ?? new BuffHurtItem(style);
    box.bmLab.text = text;
    if (box.imgIcon) box.imgIcon.source = SkillsConfig.GetSkillIcon(skill);
    return box;
  }

  static IsBuffHurt(type: FightHurtType): boolean {
    return framed.includes(type);
  }

  static GetHurtTypeText({ type, dramage, isTargetSelf }: SCEntityDamage): { style: BoxStyle; text: string } {
    const amount = Math.abs(dramage);
    // The sign is dropped here: -40 becomes "40", and whose figure was hit decides the style.
    if (type === Fatal) {
      return { style: isTargetSelf ? BoxStyle.DeadlyToOwn : BoxStyle.DeadlyToOthers, text: String(amount) };
    }
    // BuffHurt can go both ways, so its sign decides: 40 gives Heal with "+40", -40 gives Hurt
    // with "40". Zero counts as Hurt.
    const isHealing = healing.includes(type) || (type === BuffHurt && dramage > 0);
    return isHealing ? { style: BoxStyle.Heal, text: `+${amount}` } : { style: BoxStyle.Hurt, text: String(amount) };
  }

  release(): void {
    pools[this.hurtType].push(this);
  }
}
