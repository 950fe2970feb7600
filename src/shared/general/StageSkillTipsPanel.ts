/*
 * Shows a popup about one skill of a general: icon, name, cooldown, level, description, the
 * condition for its next step and its limit break. `OnOpen` passes its arguments to `_show`, which
 * finds the general and settles the level, then leaves the last two blocks to `_showCondition` and
 * `_showLimit`. Skills are counted by `index` from 0, but the limit break counts them from 1 and
 * the description columns from 2.
 */
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { GG } from '../../core/registry/GG';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { column, row } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { GeneralConst } from '../../general/constants/GeneralConst';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { CommonSkillPathType, commonSkill } from '../../ui/widgets/small/CommonSkill';
import { panel } from '../../ui/widgets/small/panel';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { GeneralKind } from './GeneralKind';
import { nextSkillStage } from './nextSkillStage';

/**
 * Shared by the rows, so that they line up; the limit's text is 40 narrower, for the panel's
 * margins of 20 on both sides.
 */
const width = 496;

export const StageSkillTipsSkin = popupSkin(
  'StageSkillTipsSkin',
  { title: '技能属性', width: 560 },
  row(
    { gap: 20, align: 'center', width },
    commonSkill('skill'),
    column(
      { gap: 10 },
      label('labName', { look: 'heading' }),
      row({ gap: 20 }, label('labLevel', { look: 'note' }), label('labCD', { look: 'note' })),
    ),
  ),
  label('labDesc', { width, lineSpacing: 8 }),
  label('labCondition', { look: 'note', width }),
  panel(
    'gpLimit',
    { width },
    column(
      { left: 20, right: 20, top: 16, bottom: 16, gap: 10 },
      label('labLimitTitle', { look: 'heading' }),
      label('labLimit', { width: width - 40, lineSpacing: 8 }),
      label('labLimitTips', { look: 'note', text: '由所在位置的宝物激活' }),
    ),
  ),
);

/** A skill with this number breaks its limit by the general's stars, others by his treasures. */
const byStars = 4;

/** Describes a skill of a general. */
export class StageSkillTipsPanel extends skinned(PopupView, StageSkillTipsSkin) {
  /** The general is one of the player's own, or the one that the handbook shows. Levels count from 0 here. */
  override OnOpen(dbid = 0, isActive = false, skillId = 0, index = 0, petId = 0, level = -1): void {
    super.OnOpen();
    // The closure keeps the arguments but looks the general up inside, so each run reads his
    // present state.
    this.follow(() => this._show(dbid, isActive, skillId, index, petId, level));
  }

  private _show(dbid: number, isActive: boolean, skillId: number, index: number, petId: number, level: number): void {
    const owned = GG.GeneralModel.GetActPetInfo(dbid);
    const general = owned ?? GG.GeneralModel.GetGeneralHandbookInfo(petId);
    // A given level is taken as it is. Otherwise the general's own level, which counts from 1, is
    // moved to 0: a stored 3 becomes 2 and reads "LV.3" below. A stored 0 stays at 0 instead of
    // falling to -1.
    const shownLevel = level >= 0 ? level : Math.max(0, (general?.skillLevelArry[index] ?? 0) - 1);
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
    UIHelper.setGray(this.skill, isActive);
    this.labName.text = SkillsConfig.GetSkillName(skillId);
    // The cooldown is in milliseconds: 8000 reads as 8 seconds.
    this.labCD.text = `冷却: ${GeneralKind.GetSkillCD(skillId) / 1000}秒`;
    UIHelper.SetVisible(this.labLevel, isActive);
    this.labLevel.text = `LV.${shownLevel + 1}`;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(describe(general?.mPetId ?? petId, index, shownLevel));
    this._showCondition(isActive, index, general);
    // Passes `owned`, not `general`, so a general known only from the handbook never shows a limit
    // break.
    this._showLimit(index + 1, owned);
  }

  private _showCondition(isActive: boolean, index: number, general: NewGeneralInfo | undefined): void {
    // A locked skill always has a condition. An active one has it only while a general is found
    // and the skill is below its highest level.
    const isGrowing = !isActive || (general !== undefined && !general.CheckIsMaxSkillLevel(index));
    UIHelper.SetVisible(this.labCondition, isGrowing);
    if (!isActive) {
      const stage = GG.Config.petbaseConfig?.skillopen?.[index] ?? 0;
      this.labCondition.text = `解锁条件 : 武将达到${stage}阶后自动激活`;
    } else if (general) {
      // With four skills and the general at stage 5, index 2 rises next at stage 6, but index 1
      // has just had its turn and waits until 9.
      const stage = nextSkillStage(index, general.mSteps, general.GetMaxSkillLevel().length);
      this.labCondition.text = `升级条件 : 武将达到${stage}阶后自动升级`;
    }
  }

  private _showLimit(number: number, owned: NewGeneralInfo | undefined): void {
    const { generalExtraInfo } = GG.GeneralModel;
    const isBroken = owned !== undefined && generalExtraInfo.IsShowLimitBreachGrpByIndex(number, owned);
    UIHelper.SetVisible(this.gpLimit, isBroken);
    if (!isBroken) return;
    // `number` is `index + 1`, so this is the skill at index 3.
    const isByStars = number === byStars;
    this.labLimitTitle.text = isByStars ? '界限突破' : '宝物效果';
    const text = generalExtraInfo.GetMaxDesc(isByStars ? 1 : 2, owned);
    this.labLimit.textFlow = TextFlowMaker.generateTextFlow(text);
    UIHelper.SetVisible(this.labLimitTips, !isByStars);
  }
}

function describe(petId: number, index: number, level: number): string {
  const row = GG.Config.skillHurtEvolutionConfig?.[petId]?.[level];
  // The column runs two ahead of the index: index 0 reads `skill2des`, index 3 reads `skill5des`.
  // The cast only satisfies the type checker. `growhurt` below uses the plain index.
  const text = row?.[`skill${index + 2}des` as 'skill2des'] ?? '';
  return GeneralConst.repalceStr(text, row?.growhurt?.[index]);
}
