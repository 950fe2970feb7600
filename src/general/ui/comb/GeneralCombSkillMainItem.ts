/*
 * Draws one PetCombinationRow as a tile. Background, frame and camp icon follow from the row's
 * quality and character, while the mask, the used sign, the level and the red point come from the
 * skill model. dataChanged sets them all anew and keeps nothing from the row before. The item
 * handles no taps itself.
 */
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { combSkillName } from '../../combSkills';
import { GeneralConst } from '../../constants/GeneralConst';
import type { PetCombinationRow } from '../../tables';

/**
 * Later parts lie over earlier ones: imgMask darkens the background, the skill and the name, while
 * the frame, the icons, the level and the red point stay bright above it.
 */
const GeneralCombSkillMainItemSkin = skin(
  'GeneralCombSkillMainItemSkin',
  { width: 212, height: 210, touchChildren: false },
  image('imgBg', { left: 4, right: 4, top: 4, bottom: 4 }),
  commonSkill('skill', { horizontalCenter: 0, top: 34, scaleX: 1.1, scaleY: 1.1 }),
  label('labName', { look: 'heading', horizontalCenter: 0, bottom: 22, maxWidth: 190, wordWrap: false }),
  image('imgMask', { source: 'ui_tyzy_hd', alpha: 0.55, left: 6, right: 6, top: 6, bottom: 6 }),
  image('imgFrame', whole),
  image('imgCamp', { left: 12, top: 12, width: 40, height: 40 }),
  image('imgUsed', { source: 'ui_wjlb_txkzhan', right: 12, top: 12, width: 40, height: 40 }),
  group(
    'gpLevel',
    { x: 120, y: 98, width: 34, height: 28 },
    image({ source: 'ui_tyzy_hd', alpha: 0.7, ...whole }),
    label('labLevel', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  redPoint({ right: 2, top: 2 }),
);

/** Two generals, by the skill that they use together; dark while it sleeps. */
export class GeneralCombSkillMainItem extends skinned(ItemRenderer<PetCombinationRow>, GeneralCombSkillMainItemSkin) {
  protected override dataChanged(): void {
    const { quality = 0, character = 0, skill } = this.data;
    // Only the first skill of the row counts; 0 stands for none and is passed to the model as it
    // is.
    const skillId = skill?.[0] ?? 0;
    const { mGeneralCombSkillModel: model } = GG.GeneralModel;
    const { star = 0 } = model.GetDataById(skillId) ?? {};
    // A quality without an entry in the table gives '', so no image of an earlier row stays
    // behind.
    this.imgBg.source = GeneralConst.CombSkillBg[quality] ?? '';
    this.imgFrame.source = GeneralConst.CombSkillFrameIcon[quality] ?? '';
    this.imgCamp.source = GeneralConst.HEAD_CAMP_ICON[character] ?? '';
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
    this.labName.text = combSkillName(skillId);
    this.imgMask.visible = !model.CheckIsAwakeById(skillId);
    this.imgUsed.visible = model.CheckIsOutboundById(skillId);
    // Star 0, which also stands for a skill without data, hides the level together with its
    // backing.
    this.gpLevel.visible = star > 0;
    this.labLevel.text = star;
    this.redPoint.visible = model.CheckIsCanAwake(skillId);
  }
}
