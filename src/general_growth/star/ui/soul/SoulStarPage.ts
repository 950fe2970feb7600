/*
 * Shows the stars of a soul and lets it gain one by using up stars of the kinds it asks for, begin
 * anew, or ask for other kinds. `fill` stores those kinds in `_kinds`, and the slots refer to them
 * by index both when drawn and when tapped. The chosen stars are read through the materials and
 * StarSoulUtil. Gaining a star and beginning anew ask first; changing the kinds sends as soon as
 * the cost check passes.
 */
import { askToPay } from '../../../../core/checks/askToPay';
import { Checker } from '../../../../core/checks/Checker';
import { ask } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { column, row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { GeneralAttributeUp3 } from '../../../../ui/widgets/attr/GeneralAttributeUp';
import { reuseLines } from '../../../../ui/widgets/attr/reuseLines';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { needOfSoulStar } from '../../materials';
import { type StarSoul, StarSoulUtil } from '../../starSouls';
import { costText, soulText } from '../../starTexts';
import { materialSlot } from '../MaterialSlot';
import { percent, SoulPage, width } from './soulPage';
import { pulse, upMark } from './UpMark';

const priced = { gap: 4, align: 'center' } as const;
const other = { skinName: 'BlueButtonSkin', width: 180, height: 66 } as const;

const SoulStarSkin = skin(
  'SoulStarSkin',
  { width },
  column(
    { gap: 12, align: 'center' },
    row({ gap: 26, align: 'center' }, label('labStar', { look: 'heading' }), label('labGain'), upMark('up')),
    label({ text: '技能提升', look: 'heading' }),
    label('labSkill', { width: width - 40, textAlign: 'center', lineSpacing: 6 }),
    label({ text: '属性提升', look: 'heading' }),
    label('labNone', { text: '无附加属性', look: 'note' }),
    column('gpAdded', { gap: 4 }),
    row(
      'gpStars',
      { gap: 2 },
      materialSlot('star1'),
      materialSlot('star2'),
      materialSlot('star3'),
      materialSlot('star4'),
      materialSlot('star5'),
    ),
    row(
      { gap: 20, align: 'end' },
      column(priced, priceIcon('rebornCost'), button('btnReborn', { label: '重生', ...other })),
      button('btnUp', { label: '升星', width: 180, height: 66 }),
      column(priced, priceIcon('kindsCost'), button('btnKinds', { label: '更换需求', ...other })),
    ),
  ),
);

/** Stars of a soul, which use up stars of the kinds for which it asks and add what those are worth. */
export class SoulStarPage extends skinned(SoulPage, SoulStarSkin) {
  /**
   * The index in this array is the index in `_kinds`: `star3` stands for `_kinds[2]`. With five
   * slots, a sixth kind would have no place.
   */
  private readonly _slots = [this.star1, this.star2, this.star3, this.star4, this.star5];
  /**
   * Kept from the last `fill`, because the tap handlers get no soul and still need its present
   * kinds.
   */
  private _kinds: readonly number[] = [];

  protected fill(soul: StarSoul): void {
    const { starsoulreborn, starsoulreset } = GG.Config.NewStarBaseConfig;
    this._kinds = soul.startypes;
    this.labStar.text = `星级：${soul.starlv}`;
    // The same share that the growth page shows for this level, since both read it from the same
    // table.
    this.labGain.text = `成长加成：${percent(GG.Config.NewStarLvGrowConfig[soul.growlv]?.attr)}`;
    const { text2 } = StarSoulUtil.getTypeConfig(0, soul.skill.id) ?? {};
    this.labSkill.textFlow = TextFlowMaker.generateTextFlow(soulText(text2));
    this._showAdded(soul);
    this._slots.forEach((slot, index) => {
      const kind = this._kinds[index];
      // With three kinds, `star4` and `star5` are hidden.
      UIHelper.SetVisible(slot, kind !== undefined);
      if (kind) slot.show(kind, needOfSoulStar(this.zhenPos, kind));
    });
    UIHelper.SetVisible(this.gpStars, this._kinds.length > 0);
    this.rebornCost.setCost(starsoulreborn);
    this.kindsCost.setCost(starsoulreset);
    // The same test as in `_rise`, so while the mark is lit a tap on `btnUp` leads to the question
    // and not to the tip.
    this.up.isOn = StarSoulUtil.calUpStarAttr(this.zhenPos).length > 0;
  }

  protected override addEvents(): void {
    this._slots.forEach((slot, index) => {
      // The kind is read at the tap, not when the handler is attached, so it stays right after the
      // kinds have changed.
      this.AddClick(slot, () => GG.ViewManager.open('StarSoulResonPanel', this.zhenPos, this._kinds[index]));
    });
    this.AddClick(this.btnUp, this._rise);
    this.AddClick(this.btnReborn, this._beginAnew);
    this.AddClick(this.btnKinds, () => {
      if (Checker.Data(GG.Config.NewStarBaseConfig.starsoulreset)) GG.JiangXingModel.sendSoulRefresh(this.zhenPos);
    });
  }

  /**
   * Stops the pulses that `_showAdded` may have started, which nothing else here would do once the
   * page is no longer filled. The cast holds because `_showAdded` fills `gpAdded` with lines of
   * this class.
   */
  protected override delEvents(): void {
    for (const line of this.gpAdded.children) pulse((line as GeneralAttributeUp3).imgUp, false);
  }

  /** Each with what the chosen stars would add to it. */
  private _showAdded(soul: StarSoul): void {
    const gains = StarSoulUtil.getUpStarAttr(this.zhenPos, soul);
    UIHelper.SetVisible(this.labNone, !soul.addattr.length);
    UIHelper.SetVisible(this.gpAdded, soul.addattr.length > 0);
    // One line is requested for each attribute, so the index also fits `addattr`.
    reuseLines(this.gpAdded, soul.addattr.length, GeneralAttributeUp3).forEach((line, index) => {
      const curAttr = soul.addattr[index]!;
      // Gains are matched by type, not by position; an attribute without a gain gets an undefined
      // `nextAttr`.
      line.data = { curAttr, nextAttr: gains.find(({ type }) => type === curAttr.type) };
      // All lines pulse or rest together. Passing false matters too, as a reused line may still
      // pulse from an earlier draw.
      pulse(line.imgUp, gains.length > 0);
    });
  }

  private _rise(): void {
    const { zhenPos: place } = this;
    if (!StarSoulUtil.calUpStarAttr(place).length) GG.UserTips.InfoTip('升星所需将星不足！');
    else {
      ask({
        text: '星魂升星将消耗选中的将星，并返还对应的升级升星材料，是否提升',
        // The stars are collected on confirmation, so the request carries the choice as it stands
        // then.
        onConfirm: () => GG.JiangXingModel.sendSoulUpStar(place, StarSoulUtil.chosenStars(place)),
        canRefuse: true,
      });
    }
  }

  private _beginAnew(): void {
    const { zhenPos: place } = this;
    // Read once, so that the price in the question and the one checked on confirmation are the
    // same.
    const { starsoulreborn: cost } = GG.Config.NewStarBaseConfig;
    askToPay({
      text: `${costText(cost)}重生星魂\n（重生将返还同品质随机数量的将星）`,
      onConfirm: () => Checker.Data(cost) && GG.JiangXingModel.sendRebern(place),
      canRefuse: true,
    });
  }
}

export const soulStarPage = part(SoulStarPage);
