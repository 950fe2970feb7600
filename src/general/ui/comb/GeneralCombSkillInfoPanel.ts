/*
 * Opens on the id of a PetCombinationConfig row, keeps that row in _row and derives the skill and
 * the generals from it. _show draws the panel, with _describe for the texts and effects and
 * showMember for the two heads. Whether the skill is awake decides the grey of its icon, the note,
 * the line on the next level, and whether the button or the awake image is seen. The button asks
 * the model before it calls SendAwake.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { combLevelText, combSkillName } from '../../combSkills';
import type { PetCombinationRow } from '../../tables';
import { type GeneralHeadItem, generalHeadItem } from '../heads/GeneralHeadItem';
import { GeneralBingFuSkillItem } from './GeneralBingFuSkillItem';

const width = 596;

const GeneralCombSkillInfoSkin = popupSkin(
  'GeneralCombSkillInfoSkin',
  { title: '合击', width: 660, gap: 18 },
  row(
    { gap: 20, align: 'center', width },
    commonSkill('skill'),
    column({ gap: 8, width: 370 }, label('labName', { look: 'heading' }), label('labLevel', { look: 'note' })),
    entryButton('btnTrait', { label: '阵营特性' }),
  ),
  column(
    { gap: 10, width },
    label('labDesc', { width, lineSpacing: 6 }),
    label('labNext', { look: 'note', width, lineSpacing: 6 }),
  ),
  row(
    { gap: 30, align: 'center' },
    generalHeadItem('head0'),
    image({ source: 'tyzy_jiahao', width: 40, height: 40 }),
    generalHeadItem('head1'),
  ),
  rowList('effects', { itemRenderer: GeneralBingFuSkillItem, gap: 24 }),
  label({ text: '觉醒属性', look: 'heading' }),
  row('gpAttrs', { gap: 28 }),
  label('labNote', { look: 'note' }),
  button('btnAwake', { label: '觉 醒', width: 240, height: 70 }),
  image('imgAwake', { source: 'ui_tyzy_yijuexing' }),
);

/**
 * Used as the star limit for effects when the skill has no row at its level.
 */
const usualStar = 5;

/** A skill that two generals use together: what it does, and what wakes it. */
export class GeneralCombSkillInfoPanel extends skinned(PopupView, GeneralCombSkillInfoSkin) {
  private _row: PetCombinationRow | undefined;

  override OnOpen(id = 0): void {
    super.OnOpen();
    // Set before _show is followed, since that and both getters read it. An unknown id leaves it
    // undefined, and _show then returns early.
    this._row = GG.Config.PetCombinationConfig?.[id];
    this.AddClick(this.btnTrait, () => GG.ViewManager.open('GeneralCampTeXingPanel', this._first?.GetCamp()));
    this.AddClick(this.btnAwake, this._awake);
    this.follow(this._show);
  }

  private get _skillId(): number {
    // Only the first entry counts; 0 stands for no skill, and _show stops on it.
    return this._row?.skill?.[0] ?? 0;
  }

  private get _first() {
    return GG.GeneralModel.GetGeneralHandbookInfo(Number(this._row?.Combination[0]));
  }

  private _show(): void {
    const { _row: row, _skillId: skillId, _first: first } = this;
    if (!row || !skillId || !first) return;
    const { mGeneralCombSkillModel: model } = GG.GeneralModel;
    const isAwake = model.CheckIsAwakeById(skillId);
    const { star = 0 } = model.GetDataById(skillId) ?? {};
    this.btnTrait.icon = first.GetCampTeXingIcon();
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
    UIHelper.SetGrayFilter(this.skill, !isAwake);
    this.labName.text = combSkillName(skillId);
    this.labLevel.text = `${star}级`;
    this._describe(isAwake, star);
    row.Combination.forEach((kind, index) => {
      // Positions 0 and 1 belong to the two heads. A further entry would give undefined, which
      // showMember ignores.
      showMember([this.head0, this.head1][index], Number(kind));
    });
    UIHelper.SetGroupAttrs(this.gpAttrs, row.attr);
    this.labNote.text = isAwake ? '合击星级取组合武将最低星级' : '释放合击不需上阵对应合击武将';
    UIHelper.SetVisible(this.btnAwake, !isAwake);
    UIHelper.SetVisible(this.imgAwake, isAwake);
  }

  /** A skill that is awake tells of its next level, too; stars of its generals bring its effects. */
  private _describe(isAwake: boolean, level: number): void {
    const { mGeneralCombSkillModel: model } = GG.GeneralModel;
    const levels = model.GetCombSkillUpgradeCfg(this._skillId) ?? [];
    // Rows are indexed from 0 and levels from 1: level 3 reads levels[2], and its next level is
    // levels[3]. Level 0 is held at index 0 instead of -1.
    const at = Math.max(0, level - 1);
    const next = isAwake && levels[at] ? combLevelText(levels[at + 1]) : '';
    // A sleeping skill is described by its first row, whatever its level.
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(combLevelText(levels[isAwake ? at : 0]));
    // An empty next stays empty, so the prefix never stands alone.
    this.labNext.textFlow = TextFlowMaker.generateTextFlow(next && `下一级：${next}`);
    UIHelper.SetVisible(this.labNext, next !== '');
    const reached = levels[at]?.star ?? usualStar;
    const effects = model.GetTuBiaoDatas(this._skillId);
    // If the row has star 5, an effect with lv 6 is greyed and one with lv 5 is not.
    this.effects.dataProvider = effects.map((data) => ({ data, isMask: data.lv > reached }));
  }

  private _awake(): void {
    const { mGeneralCombSkillModel: model } = GG.GeneralModel;
    // The button is shown for a sleeping skill even if it cannot be woken yet, so the condition is
    // asked here and the tip names what is needed.
    if (model.CheckIsCanAwake(this._skillId)) model.SendAwake(this._skillId);
    else GG.UserTips.InfoTip('集齐组合武将才能觉醒');
  }
}

/** A general of the handbook, with the most stars that one of the player's ever had. */
function showMember(head: GeneralHeadItem | undefined, kind: number): void {
  const { generalHandbookModel: handbook, generalExtraInfo } = GG.GeneralModel;
  const info = GG.GeneralModel.GetGeneralHandbookInfo(kind);
  if (!head || !info) return;
  const star = generalExtraInfo.GetGeneralHistoryMaxStarById(kind);
  const isMask = !handbook.CheckIsActByGeneralId(kind);
  // Spreading false adds nothing: without a recorded star above 0, starLv is left out altogether
  // instead of being passed as 0.
  head.SetCombInfo({ info, notShowLevel: true, isMask, ...(star > 0 && { starLv: star }) });
}
