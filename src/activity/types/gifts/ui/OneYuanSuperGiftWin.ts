/*
 * Offers the one-time gift in a popup: a list of its parts, and below it either the buy button or
 * the mark that it was bought. The activity data is fetched from the model at each use, so drawing
 * and buying work on what the model holds at that moment. `OnOpen` hands `UpdateContent` to
 * `follow`, which is the window's one route to drawing; buying itself goes through the recharge
 * model.
 */
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { priceText } from '../../../../shared/trade/priceText';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { ActivityType3Data } from '../ActivityType3Data';
import { OneYuanSuperGiftItem } from './OneYuanSuperGiftItem';

const OneYuanSuperGiftSkin = popupSkin(
  'OneYuanSuperGiftSkin',
  { title: '一元超值礼包', width: 660, gap: 14 },
  image({ source: 'ui_yyg_banner', width: 596, height: 170 }),
  scroller({ width: 596, height: 586 }, list('list', { gap: 6, itemRenderer: OneYuanSuperGiftItem })),
  group(
    { width: 240, height: 66 },
    dottedButton('btnBuy', { width: 220, height: 66, horizontalCenter: 0 }),
    image('imgBought', { source: 'tyzy_syicon_ygm', width: 116, height: 60, horizontalCenter: 0 }),
  ),
);

/** A gift for a single yuan, whose parts come one by one. */
export class OneYuanSuperGiftWin extends skinned(PopupView, OneYuanSuperGiftSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  private get _activity(): ActivityType3Data | undefined {
    // The check of the class narrows the type, and turns a missing activity into undefined, which
    // the callers handle.
    const data = GG.NewActivityModel.GetActivityDataByType(3);
    return data instanceof ActivityType3Data ? data : undefined;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnBuy, this._buy);
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const { _activity: activity } = this;
    const rows = activity?.GetConfig() ?? [];
    this.list.dataProvider = rows;
    // Without an activity the status is undefined, which is not 0, so the button and the bought
    // mark are both hidden.
    this.btnBuy.visible = activity?.buyStatus === 0;
    // The price comes from the first row, the same one that `_buy` pays for.
    this.btnBuy.label = `${priceText(rows[0]?.recharge ?? 0)}购买`;
    this.imgBought.visible = Boolean(activity?.buyStatus);
  }

  private _buy(): void {
    const { _activity: activity } = this;
    const [row] = activity?.GetConfig() ?? [];
    // `CheckOpen` is asked at the tap, since the activity may have closed while the window stood
    // open.
    if (row && activity?.CheckOpen()) GG.RechargeModel.sendRecharge(row.recharge);
  }
}
