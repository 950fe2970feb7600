import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type CombSlot, combSkillName } from '../../combSkills';

const middle = { horizontalCenter: 0, top: 12 } as const;

const GeneralCombSkillSkillItemSkin = skin(
  'GeneralCombSkillSkillItemSkin',
  { width: 168, height: 150, touchChildren: false },
  image({ source: 'ui_heji_dk', ...whole }),
  image('imgPlus', { source: 'ui_wj_bf_jiahao', ...middle, top: 44, width: 56, height: 56 }),
  image('imgLock', { source: 'ui_wj_zr_suotou1', ...middle, top: 26, width: 64, height: 64 }),
  commonSkill('skill', middle),
  group(
    'gpLevel',
    { x: 92, y: 68, width: 32, height: 28 },
    image({ source: 'ui_tyzy_hd', alpha: 0.7, ...whole }),
    label('labLevel', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  label('labName', { look: 'number', horizontalCenter: 0, bottom: 17, maxWidth: 150, wordWrap: false }),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', ...whole, visible: false }),
);

/** A slot for a skill that two generals use together: locked, empty, or filled. */
export class GeneralCombSkillSkillItem extends skinned(ItemRenderer<CombSlot>, GeneralCombSkillSkillItemSkin) {
  protected override dataChanged(): void {
    const { skillId, level, unlockLevel, isLocked, isTrial } = this.data;
    const isFilled = !isLocked && skillId > 0;
    this.imgLock.visible = isLocked;
    this.imgPlus.visible = !isLocked && !isFilled;
    this.skill.visible = this.gpLevel.visible = isFilled;
    if (isFilled) this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
    UIHelper.SetGrayFilter(this.skill, isTrial);
    UIHelper.SetGrayFilter(this, isLocked);
    this.labLevel.text = level;
    this.labName.text = isLocked ? `${unlockLevel}级开启` : isFilled ? combSkillName(skillId) : '';
  }
}
