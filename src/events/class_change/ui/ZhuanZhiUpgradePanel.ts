/*
 * Shows the experience pool shared by the professions, sells more experience and lists the
 * professions that can spend it. OnOpen sets what comes from configuration alone, and _show writes
 * everything that depends on the model: the pool, today's remainder, the gain, the limit and the
 * price. The purchases left and the price are getters used by both the display and the purchase,
 * so what is shown and what is checked follow the same rules.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { rowsOf } from '../../../config/tables';
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { panel } from '../../../ui/widgets/small/panel';
import { purchasePrice, purchasesPerDay } from '../classChangeRules';
import { percentOfPool, zhuanZhiExpBallItem } from './ZhuanZhiExpBallItem';
import { ZhuanZhiUpgradeItem } from './ZhuanZhiUpgradeItem';

const green = 0x58bc58;
const { addColor } = StringUtils;
const write = (text: Label, markup: string): void => {
  text.textFlow = TextFlowMaker.generateTextFlow(markup);
};

const ZhuanZhiUpgradeSkin = popupSkin(
  'ZhuanZhiUpgradeSkin',
  { title: '经验池', width: 672, gap: 14 },
  group(
    { width: 592, height: 218 },
    loopingEffect('effect', { horizontalCenter: 0, y: 36 }),
    zhuanZhiExpBallItem('ball', { horizontalCenter: 0, y: 0 }),
    label('lbPool', { look: 'heading', horizontalCenter: 0, y: 154, wordWrap: false }),
    label('lbToday', { horizontalCenter: 0, y: 190, wordWrap: false }),
  ),
  panel(
    { width: 592, height: 124 },
    image('imgFrame', { source: ResDataPath.GetItemQualityName(3), x: 18, y: 18, width: 88, height: 88 }),
    image('imgItem', { x: 26, y: 26, width: 72, height: 72 }),
    label('lbGain', { x: 124, y: 26, wordWrap: false }),
    label('lbLimit', { x: 124, y: 70, wordWrap: false }),
    priceIcon('price', { x: 430, y: 6 }),
    button('btnBuy', { label: '购买', minWidth: 0, width: 146, x: 426, y: 52 }),
  ),
  list('professions', { itemRenderer: ZhuanZhiUpgradeItem, gap: 8 }),
);

/** The experience that all professions share: how much there is, more of it for ingots, and what it is spent on. */
export class ZhuanZhiUpgradePanel extends skinned(PopupView, ZhuanZhiUpgradeSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnBuy, this._buy);
    // The list is filled at opening only, since its rows are configuration; each item looks up the
    // level of its profession itself.
    this.professions.dataProvider = rowsOf(GG.Config.zzBiographyConfig);
    this.imgItem.source = ResDataPath.GetItemFullPath(GG.Config.zzBaseConfig?.expIcon ?? '');
    this.follow(this._show);
  }

  override OnClose(): void {
    // The ball and the effect are both started by _show, so both are stopped here when the panel
    // closes.
    this.ball.clear();
    this.effect.show(undefined);
  }

  private _show(): void {
    const { curExpBallValue: pool, todayGetExp } = GG.ZhuanZhiModel;
    const most = GG.ZhuanZhiModel.GetJobMaxExp();
    const percent = percentOfPool(pool, most);
    // The gain is taken from the row at the level that GetJobMaxLv returns, and is 0 where the
    // table has no such row.
    const gain = GG.Config.zyExpConfig?.[GG.ZhuanZhiModel.GetJobMaxLv()]?.buyExp ?? 0;
    this.ball.showPool();
    // A full pool gets jingyan_03, one from 50 up to just under 100 percent jingyan_01, and a
    // lower one jingyan_02.
    this.effect.show(percent >= 100 ? 'jingyan_03' : percent >= 50 ? 'jingyan_01' : 'jingyan_02');
    this.lbPool.text = `${pool}/${most}`;
    // The same maximum bounds the pool and the day: with 1000 as the maximum and 300 gained today,
    // 700 is shown.
    write(this.lbToday, `今日还可以获取${addColor(most - todayGetExp, Color.GreenColor)}研修经验`);
    write(this.lbGain, `增加${addColor(gain, green)}经验`);
    write(this.lbLimit, this._describeLimit());
    this.price.setCost(this._cost);
  }

  /** How often more can be bought today, or what nobility would do for it. */
  private _describeLimit(): string {
    const { buyNumber = [] } = GG.Config.zzBaseConfig ?? {};
    const { mNobilityLv } = GG.actorModel;
    const limit = purchasesPerDay(GG.Config.zzBaseConfig, mNobilityLv);
    // The index is the nobility level, and past the highest level the missing entry becomes 0,
    // which leads to the text that the limit is reached.
    const next = buyNumber[mNobilityLv + 1] ?? 0;
    // With a limit of 5 and 2 bought, this shows 3/5: what is left, then the whole limit.
    if (this._left > 0) return `每日限购：${addColor(`${this._left}/${limit}`, green)}`;
    if (next <= 0) return addColor('今日购买已达上限', Color.Red);
    // The count of the next level includes what was already bought: if it allows 8 and 5 were
    // bought, 3 more are offered.
    const more = next - GG.ZhuanZhiModel.curBuyNumn;
    return `贵族${addColor(mNobilityLv + 1, green)}还可购买${addColor(more, green)}次`;
  }

  private get _left(): number {
    return purchasesPerDay(GG.Config.zzBaseConfig, GG.actorModel.mNobilityLv) - GG.ZhuanZhiModel.curBuyNumn;
  }

  /**
   * The price depends on how many purchases were already made today, so it has to be read again
   * after each one.
   */
  private get _cost() {
    const count = purchasePrice(GG.Config.zzBaseConfig, GG.ZhuanZhiModel.curBuyNumn);
    return { type: 0, id: MoneyConst.yuanbao, count };
  }

  private _buy(): void {
    // The limit is tested before the money, so a player with no purchases left gets that tip and
    // Checker is not asked. The request goes out only if Checker accepts the cost.
    if (this._left <= 0) GG.UserTips.InfoTip('次数不足!');
    else if (Checker.Datas([this._cost], Checker.YUNBAO_FRAME, true)) GG.ZhuanZhiModel.SendBuyExp();
  }
}
