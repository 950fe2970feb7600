/*
 * Explains a single skill in a popup: its icon, name and description, looked up in SkillsConfig by
 * the id given on opening. HeroBwSkillPreviewPanel opens it with the id of the tapped icon.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { heroBwSkillIconNotNameItem } from './HeroBwSkillIconNotNameItem';

const RecoinSkillTipsSkin = popupSkin(
  'RecoinSkillTipsSkin',
  { title: '技能预览', width: 560 },
  row(
    { gap: 20, width: 480, align: 'center' },
    heroBwSkillIconNotNameItem('icon', { width: 96, height: 94 }),
    label('labName', { look: 'title', wordWrap: false }),
  ),
  label('labDesc', { width: 480, lineSpacing: 8 }),
);

/** What a skill of treasures does. */
export class RecoinSkillTips extends skinned(PopupView, RecoinSkillTipsSkin) {
  override OnOpen(skill = 0): void {
    super.OnOpen();
    const description = SkillsConfig.GetOtherSkillDec(skill);
    // Without a description nothing is filled in, neither icon nor name; the popup itself stays
    // open, as super.OnOpen has already run.
    if (!description) return;
    this.icon.data = skill;
    this.labName.text = SkillsConfig.GetOtherSkillName(skill);
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(description);
  }
}
