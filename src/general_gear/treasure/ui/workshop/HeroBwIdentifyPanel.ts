/*
 * Lets the player pick an unidentified treasure from the bag and asks the server model to identify
 * it. The page shows either the chosen treasure, with placeholders for what is not yet known, or
 * the one just identified, with its real attributes and skills. Both cases go through
 * showTreasure, which prefers the result over the choice. The price and the request, however,
 * depend on the chosen treasure alone.
 */
import { Checker, type Cost } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { gridList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { stepBox } from '../../../../shared/growth/StepBox';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { Color } from '../../../../ui/widgets/Color';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { panel } from '../../../../ui/widgets/small/panel';
import { HeroTreasureInfo } from '../../HeroTreasureInfo';
import { HeroBwIdentifySkillItem } from '../HeroBwIdentifySkillItem';
import { attributeLines, tierColor } from '../treasureTexts';
import { TreasurePage } from './TreasurePage';
import { treasureStrip } from './TreasureStrip';

const HeroBwIdentifySkin = pageSkin(
  'HeroBwIdentifySkin',
  ...inMiddle(
    205,
    465,
    treasureStrip('strip', { x: 12, y: 78 }),
    panel(
      { x: 12, y: 212, width: 696, height: 246 },
      image({ source: 'ui_dz_bsbg', width: 230, height: 230, horizontalCenter: 0, y: 20, alpha: 0.6 }),
      label('labName', { look: 'title', horizontalCenter: 0, y: 16, wordWrap: false }),
      itemBaseNotName('icon', { horizontalCenter: 0, y: 74, scaleX: 1.6, scaleY: 1.6 }),
    ),
    panel(
      { x: 12, y: 468, width: 696, height: 148 },
      label('labAttrs', { horizontalCenter: 0, verticalCenter: 0, textAlign: 'center', lineSpacing: 8 }),
    ),
    panel(
      { x: 12, y: 626, width: 696, height: 290 },
      label({ text: '技能', look: 'heading', x: 20, y: 14 }),
      gridList('skills', {
        itemRenderer: HeroBwIdentifySkillItem,
        columns: 2,
        horizontalGap: 8,
        verticalGap: 8,
        horizontalCenter: 0,
        y: 56,
      }),
      label('lbNoSkill', { text: '无技能', look: 'note', horizontalCenter: 0, verticalCenter: 0 }),
    ),
    stepBox('step', { x: 12, y: 926, text: '鉴定' }),
  ),
);

/** From this quality on identifying has its price. */
const priced = 4;
/**
 * Skill id 0 stands for a skill that is not known yet; three of them fill the grid before
 * identifying.
 */
const unknownSkills = [0, 0, 0];
const hint = '鉴定后随即生成属性\n鉴定后属性类型不可改变，重铸只能改变属性值';

/** Finds out what a treasure can do. */
export class HeroBwIdentifyPanel extends skinned(TreasurePage, HeroBwIdentifySkin) {
  static override NAME = '鉴定';
  static override TAG = TagType.HeroBwIdentify;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.step.btnUp, this._identify);
  }

  protected override treasures(): HeroTreasureInfo[] {
    // The limit itself is included: with appraisalLimit 3, qualities 3 and up are listed. Without
    // a config the limit is 0.
    const least = GG.Config.baowuBaseConfig?.appraisalLimit ?? 0;
    const unknown = GG.HeroTreasureModel.treasuresInBag(false).map(HeroTreasureInfo.ofBag);
    return unknown.filter(({ quality }) => quality >= least);
  }

  /** A treasure that was identified has left the list; it is shown until another one is chosen. */
  private get _result(): HeroTreasureInfo | undefined {
    // Looked up by handle in the bag instead of in the list of treasures(), which holds
    // unidentified ones only and so could not find it.
    const item = GG.UserBag.getItemDataByHandler(this.chooseHandle);
    return item && GG.HeroTreasureModel.IsIdentify(item) ? HeroTreasureInfo.ofBag(item) : undefined;
  }

  protected override showTreasure(): void {
    const { _result: result } = this;
    // A result is no longer one of the treasures to choose from, so the strip must not go on
    // marking an entry.
    if (result) this.strip.chooseNone();
    const treasure = result ?? this.chosen;
    const { attrs = [], skillIds = [], attrQuality = 0 } = treasure ?? {};
    this.icon.visible = this.labName.visible = treasure !== undefined;
    // An identified treasure is passed whole, an unidentified one only as its item id, and
    // undefined if there is none.
    this.icon.data = treasure?.isIdentify() ? treasure : treasure?.id;
    this.labName.text = treasure?.itemConfig?.name ?? '';
    ItemBase.SetColor(this.labName, treasure?.quality ?? 0);
    // No attributes means an empty string, which falls through to the hint. The colour below
    // follows the same distinction, as a tier says nothing before there are attributes.
    this.labAttrs.text = attributeLines(attrs) || hint;
    this.labAttrs.textColor = attrs.length ? tierColor(attrQuality) : Color.White1Color;
    // Attributes tell whether the treasure is identified, not skills, because an identified one
    // may have no skill at all. It then gives an empty list and the note for no skills, while an
    // unidentified one gives three unknown skills and no note.
    const skills = attrs.length ? [...skillIds, ...(treasure?.getCampSkill() ?? [])] : unknownSkills;
    this.skills.dataProvider = skills;
    this.lbNoSkill.visible = !skills.length;
    const isPriced = (this.chosen?.quality ?? 0) >= priced;
    // Quality 3 shows no price; quality 4 shows the first entry of appraisalCost[4].
    this.step.show(isPriced ? (this._cost ?? []).slice(0, 1) : []);
  }

  private get _cost(): readonly Cost[] | undefined {
    // Indexed by the quality itself, unlike promotionCost on the page for raising, which is
    // indexed by quality minus one.
    return GG.Config.baowuBaseConfig?.appraisalCost?.[this.chosen?.quality ?? 0];
  }

  private _identify(): void {
    const { chosen } = this;
    // Nothing is chosen while a result is shown unless the player picks another treasure, so the
    // request needs a choice of its own and does not fall back on _result.
    if (!chosen) GG.UserTips.InfoTip('请选择要鉴定的宝物');
    else if (Checker.Datas(this._cost)) GG.HeroTreasureModel.SendHeroTreaIdentify(chosen.handle);
  }
}
