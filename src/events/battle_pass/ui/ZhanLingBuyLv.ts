/*
 * Lets the player choose a number of levels, previews their rewards and price, and sends the
 * purchase. Buttons and typing both write the wanted number, and the getters derive the count, the
 * target level, the purchase and the cost from it and the model. Nothing derived is stored, so the
 * preview and the purchase follow the same calculation. The request carries the level to reach,
 * not the number of levels bought.
 */
import { Checker, type Cost } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { type List, rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { type LevelPurchase, levelPurchase } from '../passRules';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 78, height: 62 } as const;
const items = { itemRenderer: ItemBaseNotName, gap: 12 } as const;
const strip = { width: 540, height: 96 } as const;

const ZhanLingBuyLvSkin = popupSkin(
  'ZhanLingBuyLvSkin',
  { title: '购买等级', gap: 16 },
  label('lbTarget', { wordWrap: false }),
  label({ text: '普通奖励', look: 'note' }),
  scroller(strip, rowList('rewards', items)),
  label({ text: '进阶奖励', look: 'note' }),
  scroller(strip, rowList('buyerRewards', items)),
  row(
    { gap: 8, align: 'center' },
    button('btnSub', { label: '-', ...step }),
    textInput('tfCount', { width: 130, restrict: '0-9', maxChars: 4, textAlign: 'center' }),
    button('btnAdd', { label: '+', ...step }),
    button('btnMax', { label: '最大', ...step }),
  ),
  priceIcon('price'),
  button('btnBuy', { label: '购买', minWidth: 230 }),
);

/** Levels of the season's pass for ingots. */
export class ZhanLingBuyLv extends skinned(PopupView, ZhanLingBuyLvSkin) {
  /** The levels that the player asks for. There may be fewer. */
  private _wanted = 1;

  override OnOpen(): void {
    super.OnOpen();
    // Steps start from the clamped count, not from the wanted number. If 40 was typed and 12
    // levels are left, minus gives 11 at once instead of 39.
    this.AddClick(this.btnSub, () => this._setCount(this._count - 1));
    this.AddClick(this.btnAdd, () => this._setCount(this._count + 1));
    this.AddClick(this.btnMax, () => this._setCount(this._left));
    this.AddChange(this.tfCount, this._typed);
    this.AddClick(this.btnBuy, this._buy);
    this.tfCount.text = String(this._wanted);
    this.follow(this._show);
  }

  /**
   * Levels still to be had, never below 0 even if the level is past the maximum.
   */
  private get _left(): number {
    const { zhanLingLv, maxLevel } = GG.ZhanLingModel;
    return Math.max(0, maxLevel - zhanLingLv);
  }

  private get _count(): number {
    // With 12 levels left, a wish for 40 becomes 12 and a wish for 0 becomes 1. The lower bound is
    // applied last, so the count is 1 even when no level is left; _buy therefore tests _left by
    // itself.
    return Math.max(1, Math.min(this._left, this._wanted));
  }

  private get _target(): number {
    return GG.ZhanLingModel.zhanLingLv + this._count;
  }

  private get _purchase(): LevelPurchase {
    return levelPurchase(GG.ZhanLingModel.OrderLevelConfig, GG.ZhanLingModel.zhanLingLv, this._target);
  }

  private get _cost(): Cost {
    return { type: 0, id: MoneyConst.yuanbao, count: this._purchase.price };
  }

  private _typed(): void {
    // An emptied field converts to 0, which _count raises to 1, so the preview still has a valid
    // number to work with.
    this._wanted = Number(this.tfCount.text);
    this.follow(this._show);
  }

  private _setCount(count: number): void {
    this._wanted = count;
    // The text must be filled here, because _show leaves an empty field alone; a tap on a button
    // after clearing the field would otherwise show no number.
    this.tfCount.text = String(count);
    this.follow(this._show);
  }

  private _show(): void {
    const { _count: count, _target: target, _purchase: purchase } = this;
    const green = (number: number) => StringUtils.addColor(number, Color.GreenColor1);
    // An emptied field stays empty, since the player is about to type a new number.
    if (this.tfCount.text) this.tfCount.text = String(count);
    this.btnSub.enabled = count > 1;
    // Plus and maximum go dark together once the count reaches what is left. With nothing left the
    // count is 1 and the limit 0, so they are dark then too.
    this.btnAdd.enabled = this.btnMax.enabled = count < this._left;
    this.lbTarget.textFlow = TextFlowMaker.generateTextFlow(`购买${green(count)}级，升至${green(target)}级`);
    this.price.setCost(this._cost);
    showBestFirst(this.rewards, purchase.rewards);
    showBestFirst(this.buyerRewards, purchase.buyerRewards);
  }

  private _buy(): void {
    // The full pass is ruled out first, since the count of at least 1 would otherwise aim one
    // level above the current one.
    if (this._left === 0) GG.UserTips.InfoTip('战令等级已满');
    else if (Checker.Data(this._cost)) GG.ZhanLingModel.SendBuyLv(this._target);
    else Checker.YunbaoTip(undefined, () => GG.ViewManager.close('ZhanLingMainPanel'));
    // Reached after all three outcomes, so the window closes even when nothing was bought.
    this.CloseSelf();
  }
}

/** Items of unknown quality keep their place. */
function showBestFirst(list: List, rewards: readonly Cost[]): void {
  const quality = ({ id }: Cost) => GG.GetItem(id)?.quality;
  // Sorting works in place, so a copy is sorted and the reward list of the purchase keeps its
  // order. Qualities 3 and 5 compare as 2, which puts the 5 first.
  const sorted = [...rewards].sort((one, other) => {
    const [first, second] = [quality(one), quality(other)];
    return first === undefined || second === undefined ? 0 : second - first;
  });
  list.dataProvider = sorted;
}
