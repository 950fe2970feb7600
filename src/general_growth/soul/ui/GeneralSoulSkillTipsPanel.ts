/*
 * Fills the skill popup borrowed from the stage view with a skill given only by its id. Name, icon
 * and description come from the skill tables, while the caller supplies the title and, if the
 * skill has to be unlocked, the condition and whether it is met.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { skinned } from '../../../engine/ui/skin';
import { StageSkillTipsSkin } from '../../../shared/general/StageSkillTipsPanel';
import { PopupView } from '../../../ui/framework/PopupView';
import { CommonSkillPathType } from '../../../ui/widgets/small/CommonSkill';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/** Describes a skill that does not belong to a general. */
export class GeneralSoulSkillTipsPanel extends skinned(PopupView, StageSkillTipsSkin) {
  /** With a condition the skill is grey until it is active. */
  override OnOpen(title = '', skillId = 0, hasCondition = false, isActive = false, condition = ''): void {
    super.OnOpen();
    this.commonDialog.title = title || '技能属性';
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
    // Without a condition isActive is ignored, so a caller that leaves out both flags gets a
    // coloured icon.
    UIHelper.SetGrayFilter(this.skill, hasCondition && !isActive);
    this.labName.text = SkillsConfig.GetSkillName(skillId);
    this.labCD.text = title;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(SkillsConfig.GetSkillDesc(skillId));
    this.labCondition.text = hasCondition ? condition : '';
    UIHelper.SetVisible(this.labCondition, hasCondition && condition !== '');
    // The level and the limit belong to the borrowed skin and have no data here, so they are
    // hidden.
    UIHelper.SetVisible(this.labLevel, false);
    UIHelper.SetVisible(this.gpLimit, false);
  }
}
