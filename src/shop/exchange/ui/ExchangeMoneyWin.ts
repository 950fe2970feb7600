/*
 * Exchanges one ticket at a time for gold and shows what a ticket brings, how many exchanges are
 * left today and what the next VIP level would allow. Opening asks the server for today's count
 * and has _show follow the model, which provides the figures. The exchange button checks the count
 * and the tickets before the model sends anything. The links lead to other windows where the
 * player can get more.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { GameGetMoneyUtil } from '../../../shared/trade/GameGetMoneyUtil';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const width = 500;
const link = { height: 44, verticalAlign: 'middle', touchEnabled: true } as const;

const ExchangeMoneySkin = popupSkin(
  'exchangeMoneySkin',
  { title: '兑换', width: 564, gap: 18 },
  row(
    { gap: 24, align: 'center', width },
    column({ gap: 6, align: 'center' }, itemBaseNotName('ItemIcon'), label('itemCount', { look: 'number' })),
    column({ gap: 8 }, label('Time', { look: 'heading', wordWrap: false }), priceIcon('moneyLab')),
  ),
  label('surplusCount', { wordWrap: false }),
  dottedButton('exchangeBtn', { label: '兑换', width: 240 }),
  row(
    'vipGroup',
    { gap: 14, align: 'center' },
    label('vipbuy_txt', { look: 'note', wordWrap: false }),
    label('gotoVip', link),
  ),
  row({ gap: 60 }, label('Way0', link), label('Way1', link)),
);

/** The usual shops. */
const toShops = 120001;

/** Exchanges tickets for gold. */
export class ExchangeMoneyWin extends skinned(PopupView, ExchangeMoneySkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.exchangeBtn, this._exchange);
    this.AddClick(this.gotoVip, () => {
      // Closes this window before the page about VIP levels is opened.
      this.CloseSelf();
      GG.ViewManager.openUI('ZhuzaiMainWin', 'VipPanel');
    });
    this.AddClick(this.Way0, GameGetMoneyUtil.GoToGoldTree);
    this.AddClick(this.Way1, () => {
      GG.ViewManager.Guide(toShops);
      GG.ViewManager.open('MoneyTreePanel');
    });
    UIHelper.SetLinkStyleLabel(this.gotoVip, '查看特权');
    UIHelper.SetLinkStyleLabel(this.Way0, '点石成金');
    // The link is left out where UnRecharge() holds, as is the VIP group in _show.
    UIHelper.SetVisible(this.Way0, !LocationProperty.UnRecharge());
    UIHelper.SetLinkStyleLabel(this.Way1, '绑元商店');
    GG.ExchangeModel.exchangeInfo();
    this.follow(this._show);
  }

  private _show(): void {
    // Without the config both values fall back to 0, so the window can still be drawn.
    const { itemid = 0, time = 0 } = GG.Config.ChaptersCommonConfig ?? {};
    const { ExchangeModel: model } = GG;
    this.ItemIcon.setDataByConfig(GG.GetItem(itemid));
    // The tickets held, over the one that an exchange takes: with 5 tickets it reads 5/1.
    this.itemCount.text = `${model.tickets}/1`;
    this.Time.text = `兑换${time}小时离线收益铜钱`;
    this.moneyLab.type = MoneyConst.gold;
    this.moneyLab.price = model.goldPerTicket;
    // The count left is a plain difference and may fall below zero, for example with 4 exchanged
    // against a limit of 3; the text then says 0.
    this.surplusCount.text = `剩余${Math.max(0, model.countLeft)}次`;
    // The red point needs both a remaining exchange and a ticket, the same two conditions that
    // _exchange tests.
    UIHelper.ShowRedPoint(this.exchangeBtn, model.CanExchange());
    // The row of the next level: a player at VIP 2 sees what VIP 3 allows. At the highest level
    // there is no such row, and the group is hidden.
    const next = GG.Config.VipPrivilegeConfig?.[GG.actorModel.vipLv + 1];
    UIHelper.SetVisible(this.vipGroup, next !== undefined && !LocationProperty.UnRecharge());
    if (next) this.vipbuy_txt.text = `VIP${next.vipid}每天可购买${next.silvertime}次`;
  }

  private _exchange(): void {
    const { ExchangeModel: model } = GG;
    // Tests the two conditions one by one, and not through CanExchange, so that the tip can name
    // the one that failed. When both fail, the player hears about the count.
    if (model.countLeft <= 0) GG.UserTips.showTips('剩余兑换次数不足');
    else if (model.tickets < 1) GG.UserTips.showTips('银票不足');
    else model.exchange();
  }
}
