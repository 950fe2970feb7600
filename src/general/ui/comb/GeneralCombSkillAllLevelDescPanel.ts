/*
 * Lists the upgrade rows of a skill as one label each, coloured by whether the skill has got that
 * far. The labels are made anew from the model whenever _show runs.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column } from '../../../engine/ui/Group';
import { Label } from '../../../engine/ui/Label';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { combLevelText } from '../../combSkills';

const width = 556;

const GeneralCombSkillAllLevelDescSkin = popupSkin(
  'GeneralCombSkillAllLevelDescSkin',
  { title: '星级效果' },
  column('texts', { gap: 14, width }),
);

/** What a skill of two generals gains at each of its levels. */
export class GeneralCombSkillAllLevelDescPanel extends skinned(PopupView, GeneralCombSkillAllLevelDescSkin) {
  override OnOpen(skillId = 0): void {
    super.OnOpen();
    this.follow(() => this._show(skillId));
  }

  private _show(skillId: number): void {
    const { mGeneralCombSkillModel: model } = GG.GeneralModel;
    // A skill without data counts as 0, so the levels from 2 on are all shown as not reached.
    const reached = model.GetDataById(skillId)?.star ?? 0;
    // A second run would otherwise add its lines below the old ones.
    this.texts.removeChildren();
    for (const row of model.GetCombSkillUpgradeCfg(skillId) ?? []) {
      if (row.level === 1) continue;
      const text = `${row.level}级：${combLevelText(row, 'txt1')}`;
      // The same as level <= reached. With reached at 3, levels 2 and 3 count as reached, while
      // level 4 gets the other colour and a note on the stars it needs.
      const isReached = row.level - 1 < reached;
      const line = this.texts.addChild(new Label());
      line.width = width;
      line.lineSpacing = 6;
      line.textColor = isReached ? 0x57c068 : 0xa8a8a9;
      line.textFlow = TextFlowMaker.generateTextFlow(isReached ? text : `${text}|C:0xff0000&T: (${row.star}星解锁)|`);
    }
  }
}
