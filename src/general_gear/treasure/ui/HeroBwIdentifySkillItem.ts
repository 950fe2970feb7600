/*
 * Draws a skill as a row with icon, name and description, or as a random skill that is still open.
 * Both cases hang on whether the skill's configuration has an icon.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { heroBwSkillIconNotNameItem } from './HeroBwSkillIconNotNameItem';

/**
 * The scale of 0.8 shrinks the icon from 90 to 72, so it ends at x 80, before the texts at 92, and
 * leaves 11 above and below in the height of 94.
 */
const RecoinSkillItemSkin = skin(
  'RecoinSkillItemSkin',
  { minWidth: 331, height: 94 },
  image({ source: pictures.row, ...whole }),
  heroBwSkillIconNotNameItem('icon', { x: 8, y: 11, width: 90, height: 90, scaleX: 0.8, scaleY: 0.8 }),
  column(
    { left: 92, right: 10, verticalCenter: 0, gap: 2, align: 'stretch' },
    label('labName', { wordWrap: false }),
    label('labDesc', { look: 'note' }),
  ),
);

/** What a skill of a treasure does; for one that is yet to come, that chance will choose it. */
export class HeroBwIdentifySkillItem extends skinned(ItemRenderer<number | undefined>, RecoinSkillItemSkin) {
  protected override dataChanged(): void {
    // A row without a skill is looked up as 0.
    const id = this.data ?? 0;
    const isKnown = SkillsConfig.GetOtherSkillIcon(id) !== '';
    this.icon.data = id;
    // The name is hidden for an open skill, as only its empty brackets might be left.
    UIHelper.SetVisible(this.labName, isKnown);
    this.labName.text = `【${SkillsConfig.GetOtherSkillName(id)}】`;
    const description = isKnown ? SkillsConfig.GetOtherSkillDec(id) : '随机技能';
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(description);
  }
}

export const heroBwIdentifySkillItem = part(HeroBwIdentifySkillItem);
