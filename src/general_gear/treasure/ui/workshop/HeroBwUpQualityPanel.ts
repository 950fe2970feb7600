/*
 * Raises a chosen treasure by using up others, and compares its present attributes and skills with
 * those after the step. The materials and the camp to inherit live in the qualityUp state of
 * HeroTreasureModel, which the two choosing popups share with this page. They are filled in by
 * popup or by the quick button, shown in four slots, and sent when the player raises the treasure.
 * Choosing another treasure or closing the page clears them.
 */
import { SkillsConfig } from '../../../../battle/skills/SkillsConfig';
import { Checker, type Cost } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { stepBox } from '../../../../shared/growth/StepBox';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { HeroTreasureInfo } from '../../HeroTreasureInfo';
import { campsAmong, gainsSkill, materialsNeeded } from '../../treasureRules';
import { attributeLines, tierColor } from '../treasureTexts';
import { treasureMaterial } from './TreasureMaterial';
import { TreasurePage } from './TreasurePage';
import { treasureStrip } from './TreasureStrip';

const side = { width: 326, height: 296, y: 620 } as const;
/**
 * Builds the same column for before and after; the narrow name types let the skin know which
 * labels it contains.
 */
const texts = (attributes: 'labAttrs' | 'labNewAttrs', skills: 'labSkills' | 'labNewSkills') =>
  column(
    { x: 24, y: 54, gap: 16 },
    label(attributes, { width: 280, lineSpacing: 8 }),
    label(skills, { width: 280, lineSpacing: 8 }),
  );

const HeroBwUpQualitySkin = pageSkin(
  'HeroBwUpQualitySkin',
  ...inMiddle(
    205,
    615,
    treasureStrip('strip', { x: 12, y: 78 }),
    panel(
      { x: 12, y: 212, width: 696, height: 398 },
      image({ source: 'ui_dz_bsbg', width: 300, height: 300, horizontalCenter: 0, y: 22, alpha: 0.6 }),
      label('labName', { look: 'title', horizontalCenter: 0, y: 16, wordWrap: false }),
      itemBaseNotName('icon', { horizontalCenter: 0, y: 84, scaleX: 1.9, scaleY: 1.9 }),
      treasureMaterial('material0', { x: 34, y: 74 }),
      treasureMaterial('material1', { x: 140, y: 176 }),
      treasureMaterial('material2', { right: 140, y: 176 }),
      treasureMaterial('material3', { right: 34, y: 74 }),
      dottedButton('btnFill', { label: '一键添加', horizontalCenter: 0, bottom: 14, width: 200 }),
    ),
    panel({ x: 12, ...side }, label({ text: '当前', look: 'heading', x: 24, y: 14 }), texts('labAttrs', 'labSkills')),
    image({ source: 'ui_tyzy_jiantou', horizontalCenter: 0, y: 750, width: 36, height: 36 }),
    panel(
      { x: 382, ...side },
      label({ text: '升品后', look: 'heading', x: 24, y: 14 }),
      texts('labNewAttrs', 'labNewSkills'),
    ),
    stepBox('step', { x: 12, y: 926, text: '升品' }),
  ),
);

/**
 * The colours are looked up one below the skill's quality: quality 3 takes the colour at 2.
 */
const nameOf = (skill: number): string =>
  StringUtils.addColor(
    SkillsConfig.GetOtherSkillName(skill),
    ItemBase.GetColorByQuality(SkillsConfig.GetSkillQuality(skill) - 1),
  );

/** Uses up four treasures to raise another one to the next quality. */
export class HeroBwUpQualityPanel extends skinned(TreasurePage, HeroBwUpQualitySkin) {
  static override NAME = '升品';
  static override TAG = TagType.HeroBwUpQua;

  /**
   * Field initialisers run after the constructor of the parent, so the parts of the skin must
   * exist by then. The order matches chooseList: slot 0 shows its first handle.
   */
  private readonly _slots = [this.material0, this.material1, this.material2, this.material3];

  override OnOpen(): void {
    super.OnOpen();
    // All slots do the same: a tap opens the whole choice and does not empty that one slot.
    for (const slot of this._slots) this.AddClick(slot, this._openChoice);
    this.AddClick(this.btnFill, this._fill);
    this.AddClick(this.step.btnUp, this._raise);
  }

  override OnClose(): void {
    super.OnClose();
    // The state belongs to the model and outlives the page, so materials would still be chosen on
    // the next opening without this.
    this._choice.clear();
  }

  protected override treasures(): HeroTreasureInfo[] {
    const known = GG.HeroTreasureModel.treasuresInBag().map(HeroTreasureInfo.ofBag);
    // Treasures at their highest level cannot be raised and are not offered.
    return known.filter((treasure) => !treasure.isLvFull());
  }

  protected override take(handle: number): void {
    // Cleared before the new treasure is taken, because the materials were picked for the handle
    // and quality of the old one. Otherwise the slots could show materials that do not suit the
    // new one, or the new treasure itself.
    this._choice.clear();
    super.take(handle);
  }

  protected override showTreasure(): void {
    const { chosen } = this;
    const { quality = 0, skillIds = [], attrQuality = 0 } = chosen ?? {};
    this.icon.visible = this.labName.visible = chosen !== undefined;
    // The icon gets the item from the bag, not the HeroTreasureInfo that the labels are filled
    // from.
    this.icon.data = chosen && GG.UserBag.getItemDataByHandler(chosen.handle);
    this.labName.text = chosen?.itemConfig?.name ?? '';
    ItemBase.SetColor(this.labName, quality);
    this.labAttrs.text = attributeLines(chosen?.getLvAttrs() ?? []);
    // The argument true asks for the attributes after the step; the colour is the same on both
    // sides, as it comes from the present attrQuality.
    this.labNewAttrs.text = attributeLines(chosen?.getLvAttrs(true) ?? []);
    this.labAttrs.textColor = this.labNewAttrs.textColor = tierColor(attrQuality);
    const skills = skillIds.map(nameOf);
    // Which skill is gained is not known beforehand, so a line for a random skill is added. If
    // none is gained, both sides list the same skills.
    const newSkills = gainsSkill(GG.Config, quality, skillIds) ? [...skills, '随机技能'] : skills;
    this.labSkills.textFlow = TextFlowMaker.generateTextFlow(skills.join('\n'));
    this.labNewSkills.textFlow = TextFlowMaker.generateTextFlow(newSkills.join('\n'));
    const { chooseList } = this._choice;
    this._slots.forEach((slot, index) => {
      // Slots beyond the chosen materials look up handle 0: with two chosen, the third and fourth
      // do.
      slot.show(GG.UserBag.getItemDataByHandler(chooseList[index] ?? 0));
    });
    this.step.show((this._cost ?? []).slice(0, 1));
  }

  private get _choice() {
    return GG.HeroTreasureModel.qualityUp;
  }

  private get _cost(): readonly Cost[] | undefined {
    // Prices are listed from quality 1 on, so quality 1 reads entry 0. With no treasure chosen the
    // index is -1, which gives undefined, and showTreasure turns that into an empty price.
    return GG.Config.baowuBaseConfig?.promotionCost?.[(this.chosen?.quality ?? 0) - 1];
  }

  private _openChoice(): void {
    const { chosen } = this;
    if (chosen) GG.ViewManager.open('HeroBwUpQuaChoosePanel', chosen.handle, chosen.quality);
    else GG.UserTips.InfoTip('请选择需要升品的宝物');
  }

  private _fill(): void {
    const { chosen } = this;
    if (!chosen) {
      GG.UserTips.InfoTip('请选择需要升品的宝物');
      return;
    }
    const materials = GG.HeroTreasureModel.materialsFor(chosen.handle, chosen.quality);
    // All or nothing: with three candidates the present choice stays as it is, and the player is
    // told that four are needed.
    if (materials.length < materialsNeeded) {
      GG.UserTips.InfoTip('同品质宝物材料不足4个');
      return;
    }
    // Replaces whatever was picked by hand. Of six candidates the first four are taken, in the
    // order in which materialsFor gives them.
    this._choice.chooseList = materials.slice(0, materialsNeeded).map(({ handle }) => handle);
  }

  private _raise(): void {
    // The checks run from the treasure over the materials to the costs, and the question of the
    // camp comes last, so it is not asked for a raise that would fail anyway.
    const { chosen, _choice: choice } = this;
    if (!chosen) GG.UserTips.InfoTip('请选择要升品的宝物');
    else if (!choice.isFull) GG.UserTips.InfoTip('材料不足');
    else if (!Checker.Datas(this._cost)) return;
    else if (!choice.chooseCampId && campsAmong(GG.Config, GG.HeroTreasureModel.chosenMaterials).length > 1) {
      // Reached only if the materials are of more than one camp and none is chosen yet. Nothing is
      // sent this time; with a camp chosen, the next press goes on to the request. If the
      // materials share one camp, the request goes out at once with chooseCampId as it stands.
      GG.ViewManager.open('HeroBwUpQuaCampChoosePanel', chosen.campId, chosen.quality);
    } else GG.HeroTreasureModel.SendHeroTreaUpQuality(chosen.handle, choice.chooseList, choice.chooseCampId);
  }
}
