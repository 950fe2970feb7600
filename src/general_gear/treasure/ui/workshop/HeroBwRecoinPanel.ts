/*
 * Recasts an identified treasure, from the bag or worn, and shows its present attributes and
 * skills beside the ones that wait to be saved. Recasting and saving are two separate requests to
 * HeroTreasureModel, both naming the treasure by its address. The check box for fine recasting
 * decides which price is shown, checked and sent. The luck counter of the model fills the bar, and
 * once it is full the check of the costs is skipped.
 */
import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { checkBox } from '../../../../engine/ui/CheckBox';
import { row } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { consumeTwoLabel } from '../../../../ui/widgets/price/ConsumeTwoLabel';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { HeroTreasureInfo } from '../../HeroTreasureInfo';
import { HeroBwIdentifySkillItem } from '../HeroBwIdentifySkillItem';
import { attributeLines, tierColor } from '../treasureTexts';
import { TreasurePage } from './TreasurePage';
import { treasureStrip } from './TreasureStrip';

/**
 * Shared by the two panels that are compared, so that old and new values stay level with each
 * other.
 */
const side = { width: 343, height: 482, y: 376 } as const;
const lines = { x: 20, width: 303, y: 50, lineSpacing: 4 } as const;
const skills = { itemRenderer: HeroBwIdentifySkillItem, gap: 4, left: 6, right: 6, y: 186 } as const;

const HeroBwRecoinSkin = pageSkin(
  'HeroBwRecoinSkin',
  ...inMiddle(
    205,
    860,
    treasureStrip('strip', { x: 12, y: 78 }),
    panel(
      { x: 12, y: 212, width: 696, height: 154 },
      itemBaseNotName('icon', { x: 22, verticalCenter: 0 }),
      label('labName', { look: 'title', x: 130, y: 12, wordWrap: false }),
      label('labLuck', { look: 'note', x: 130, y: 52, width: 440, lineSpacing: 4 }),
      progressBar('bar', { x: 130, bottom: 12, width: 440, height: 30 }),
      entryButton('btnWish', { icon: 'ui_baowu_xinyuan', label: '心愿技能', right: 16, verticalCenter: 0 }),
    ),
    panel(
      { x: 12, ...side },
      label({ text: '当前属性', look: 'heading', x: 20, y: 14 }),
      label('labAttrs', lines),
      list('skills', skills),
    ),
    panel(
      { x: 365, ...side },
      label({ text: '重铸属性', look: 'heading', x: 20, y: 14 }),
      label('labNewAttrs', lines),
      list('newSkills', skills),
    ),
    panel(
      { x: 12, y: 868, width: 696, height: 192 },
      checkBox('boxFine', { label: '精铸（属性更佳）', horizontalCenter: 0, y: 8 }),
      consumeTwoLabel('cost', { horizontalCenter: 0, y: 58 }),
      row(
        { gap: 30, horizontalCenter: 0, bottom: 16 },
        button('btnRecast', { label: '重铸', width: 240, height: 70 }),
        button('btnSave', { label: '保存', skinName: 'GreenButtonSkin', width: 240, height: 70 }),
      ),
    ),
  ),
);

/**
 * Used only while no treasure is chosen; a treasure without skills keeps its own empty list.
 */
const unknownSkills = [0, 0];

/** Rolls the attributes and skills of a treasure anew. What comes of it waits until it is saved. */
export class HeroBwRecoinPanel extends skinned(TreasurePage, HeroBwRecoinSkin) {
  static override NAME = '重铸';
  static override TAG = TagType.HeroBwRecoin;

  override OnOpen(): void {
    super.OnOpen();
    // The check box alters nothing but the price, so the rest of the page need not be drawn again.
    this.AddChange(this.boxFine, this._showPrice);
    this.AddClick(this.btnRecast, this._recast);
    this.AddClick(this.btnSave, this._save);
    this.AddClick(this.btnWish, () => GG.ViewManager.open('HeroBwWishSkillChoosePanel'));
  }

  protected override treasures(): HeroTreasureInfo[] {
    const { HeroTreasureModel: model } = GG;
    // Treasures of the bag come first, then the worn ones. Both are HeroTreasureInfo, so the rest
    // of the page need not tell them apart.
    return [...model.treasuresInBag().map(HeroTreasureInfo.ofBag), ...model.getDressBwInfos()];
  }

  protected override showTreasure(): void {
    const { chosen: treasure } = this;
    this.icon.visible = this.labName.visible = treasure !== undefined;
    this.icon.data = treasure;
    this.labName.text = treasure?.itemConfig?.name ?? '';
    ItemBase.SetColor(this.labName, treasure?.quality ?? 0);
    this.labAttrs.text = attributeLines(treasure?.attrs ?? []);
    this.labAttrs.textColor = tierColor(treasure?.attrQuality ?? 0);
    // The temp values are the outcome of a recast that is not saved yet; they are empty if nothing
    // is waiting.
    const { tempAttrs = [], tempSkillIds = [], tempAttrQuality = 0 } = treasure ?? {};
    this.labNewAttrs.text = attributeLines(tempAttrs) || '随机属性值';
    // Without waiting attributes there is no tier to colour by, so the placeholder text is plain
    // green.
    this.labNewAttrs.textColor = tempAttrs.length ? tierColor(tempAttrQuality) : Color.GreenColor;
    const skillIds = treasure?.skillIds ?? unknownSkills;
    this.skills.dataProvider = skillIds;
    // While nothing waits, there is one unknown skill for each present one: skillIds of [11, 12]
    // give [0, 0], so both columns have the same number of rows.
    this.newSkills.dataProvider = tempSkillIds.length ? [...tempSkillIds] : skillIds.map(() => 0);
    this._showLuck();
    this._showPrice();
  }

  private _showLuck(): void {
    // The counter belongs to the model and not to a treasure, so it stays the same whichever one
    // is chosen.
    const needed = GG.Config.baowuBaseConfig?.needRecastValue ?? 0;
    const { luckNum } = GG.HeroTreasureModel;
    this.bar.maximum = needed;
    this.bar.value = luckNum;
    // With 10 needed and a luckNum of 7, the text promises the lucky recast after 3 more; at 10 it
    // says 0, and _recast takes the next one as lucky.
    this.labLuck.text = `再重铸${needed - luckNum}次可进行幸运重铸，幸运重铸必出心愿技能之一`;
  }

  private get _cost() {
    // recastCost2 is the price of fine recasting, recastCost1 that of the ordinary one. Read anew
    // on each use, so it follows the check box at once.
    const { recastCost1, recastCost2 } = GG.Config.baowuBaseConfig ?? {};
    return this.boxFine.selected ? recastCost2 : recastCost1;
  }

  private _showPrice(): void {
    // Only the first cost goes to the label, whereas _recast gives the whole list to Checker.
    this.cost.Set2(this._cost?.slice(0, 1));
  }

  /** A lucky recast is free, so costs are not checked for it. */
  private _recast(): void {
    const { chosen: treasure } = this;
    if (!treasure) {
      GG.UserTips.InfoTip('请选择要重铸的宝物');
      return;
    }
    // Infinity keeps a missing config from making every recast lucky, and therefore free of the
    // check; a fallback of 0 would do just that.
    const isLucky = GG.HeroTreasureModel.luckNum >= (GG.Config.baowuBaseConfig?.needRecastValue ?? Infinity);
    if (!isLucky && !Checker.Datas(this._cost, true, true)) return;
    // The address is used instead of the handle, because the list also holds worn treasures, which
    // are told by their position.
    const { id, pos } = treasure.address;
    // The check box is sent as a number: 1 for fine recasting, 0 for ordinary.
    GG.HeroTreasureModel.SendHeroTreaRecoin(id, pos, Number(this.boxFine.selected));
  }

  private _save(): void {
    const { chosen: treasure } = this;
    // Covers two cases with one message: no treasure chosen, where the length is undefined, and a
    // treasure with nothing waiting, where it is 0.
    if (!treasure?.tempAttrs.length) GG.UserTips.InfoTip('没有可保存属性');
    else GG.HeroTreasureModel.SendRecoinSave(treasure.address.id, treasure.address.pos);
  }
}
