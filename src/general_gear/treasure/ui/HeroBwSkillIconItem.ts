/*
 * Draws a skill as an icon with its name on a band below, or as a question mark if no icon is
 * configured for its id.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';

/**
 * The band covers 92 to 120 of the height of 122, with the name on top of it.
 */
const HeroBwSkillIconSkin = skin(
  'HeroBwSkillIconSkin',
  { width: 96, height: 122 },
  commonSkill('skill', { horizontalCenter: 0, top: 0 }),
  image('imgName', { source: 'ui_tyzy_hd', alpha: 0.7, left: 0, right: 0, bottom: 2, height: 28 }),
  label('labName', { look: 'number', horizontalCenter: 0, bottom: 4, wordWrap: false }),
);

/** A skill of a treasure, or a question mark. */
export class HeroBwSkillIconItem extends skinned(ItemRenderer<number | undefined>, HeroBwSkillIconSkin) {
  protected override dataChanged(): void {
    const id = this.data ?? 0;
    const isKnown = SkillsConfig.GetOtherSkillIcon(id) !== '';
    // Both branches set the picture, so an item that gets new data doesn't keep the previous one.
    if (isKnown) this.skill.setSkillIcon(CommonSkillPathType.SkillID, id, true);
    else this.skill.imgSkill.source = 'ui_wjfb_jinengwenhao';
    this.labName.text = SkillsConfig.GetOtherSkillName(id);
    // Only the band depends on `isKnown`; the label is filled in either case.
    this.imgName.visible = isKnown;
  }
}

export const heroBwSkillIconItem = part(HeroBwSkillIconItem);
