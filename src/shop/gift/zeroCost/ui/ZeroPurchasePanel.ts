/*
 * Shows one refundable gift at a time, chosen by a tab, with its showcase, its rewards and a
 * button that either buys it or takes the refund. The selected tab is the only choice kept here:
 * gift number, row and state are read from it afresh each time. `_show` draws from these, and
 * `_act` reads them again on a tap to decide which request to send. Neither changes the model; the
 * server's push does, and the panel then redraws.
 */
import { rowsOf } from '../../../../config/tables';
import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { GameServer } from '../../../../core/time/GameServer';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { showcase } from '../../../../recharge/pay/gifts/ui/Showcase';
import { PosterPopup, posterSkin } from '../../../../ui/framework/PosterPopup';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { FreeGiftRow } from '../tables';
import { RefundState } from '../ZeroPurchaseModel';
import { TabItem } from './TabItem';

const middle = { horizontalCenter: 0 } as const;

const ZeroPurchaseSkin = posterSkin(
  'ZeroPurchaseSkin',
  { width: 640, height: 930, source: 'ui_lyg_bg' },
  scroller({ x: 62, y: 194, width: 516, height: 68 }, tabBar('tabBar', { itemRenderer: TabItem, gap: 6 })),
  showcase('best', { ...middle, y: 236 }),
  image('imgDec', { ...middle, y: 608, width: 516, height: 60 }),
  label('lbReturnDec', { look: 'heading', size: 22, ...middle, y: 674, maxWidth: 516, wordWrap: false }),
  rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 8, ...middle, y: 712 }),
  group(
    { ...middle, y: 824, width: 516, height: 80 },
    dottedButton('btnBuy', { width: 260, height: 66, ...middle, verticalCenter: 0 }),
    label('lbUnlock', { look: 'outlined', size: 24, ...middle, verticalCenter: 0, wordWrap: false }),
    image('imgGet', { source: 'tyzy_syicon_ylq', width: 116, height: 60, ...middle, verticalCenter: 0 }),
  ),
);

/** What is shown large of a gift. */
enum Show {
  /**
   * Only the kinds that `showcaseOf` treats apart are named; the others pass through as plain
   * numbers.
   */
  Light = 2,
  Weapon = 4,
}

const weaponDigits = 4;

const today = (): number => GameServer.serverOpenDay ?? 0;

/**
 * A light is shown by `show`, a weapon by the first four digits of `pid`, and the rest by the
 * whole `pid`. A `pid` of 12345678 gives weapon 1234; one with fewer than four digits gives no
 * weapon at all, rather than a wrong number.
 */
function showcaseOf({ itemtype, pid = '', show }: FreeGiftRow) {
  if (itemtype !== Show.Weapon) return { showtype: itemtype, show: itemtype === Show.Light ? show : pid };
  const look = String(pid);
  return { showtype: itemtype, ...(look.length >= weaponDigits && { weapon: Number(look.slice(0, weaponDigits)) }) };
}

/** Gifts for ingots, which pay themselves back, with a tab each. */
export class ZeroPurchasePanel extends skinned(PosterPopup, ZeroPurchaseSkin) {
  private get _gift(): number {
    return this.tabBar.selectedIndex + 1;
  }

  private get _row(): FreeGiftRow | undefined {
    return GG.Config.FreeGiftRewardConfig?.[this._gift];
  }

  private get _state(): RefundState | undefined {
    return GG.ZeroPurchaseModel.m_BuyIdList.get(this._gift);
  }

  override OnOpen(tab = 0): void {
    super.OnOpen();
    const { ZeroPurchaseModel: model } = GG;
    this.imgBg.pixelHitTest = true;
    this.tabBar.dataProvider = rowsOf(GG.Config.FreeGiftRewardConfig);
    // A tab of 0 is also the default, so it counts as no wish. Then a gift to claim goes before
    // one to buy, and the first tab is the last resort. With tab 0, nothing to claim and the
    // second gift for sale, the list is -1, -1, 1 and the second tab opens.
    const wanted = [tab || -1, model.GetReceiveIndex(), model.GetCanBuyIndex()].find((at) => at >= 0);
    this.tabBar.selectedIndex = wanted ?? 0;
    UIHelper.SetScrollHIndex(this.tabBar, this.tabBar.selectedIndex);
    this.AddItemClick(this.tabBar, () => this.follow(this._show));
    this.AddClick(this.btnBuy, this._act);
    // Comes after the tab is selected, because `_show` finds its gift through the selection.
    this.follow(this._show);
  }

  override OnClose(): void {
    this.best.clean();
  }

  private _show(): void {
    const { _row: row, _state: state } = this;
    if (!row) return;
    this.best.show(showcaseOf(row));
    this.imgDec.source = row.icon;
    this.lbReturnDec.text = row.condes3;
    this.itemList.dataProvider = row.reward;
    // 0 means that the level does not stand in the way, or that the day has not come yet.
    const missing = this._missingLevel(row);
    const isOffered = state === RefundState.Offered;
    // A gift that is too early keeps its button, so that a tap can tell how many days are left.
    // One that lacks only the level hides it and shows the level in its place.
    this.btnBuy.visible = (isOffered && !missing) || state === RefundState.Claimable;
    this.btnBuy.label = isOffered ? row.condes2 : '领  取';
    UIHelper.ShowRedPoint(this.btnBuy, state === RefundState.Claimable);
    this.imgGet.visible = state === RefundState.Claimed;
    // The label shares its place with the button and the picture, so it is emptied in the states
    // that show one of those.
    if (state === RefundState.Running) this.lbUnlock.text = this._progressOf(row);
    else this.lbUnlock.text = isOffered && missing ? `${missing}级才可购买礼包` : '';
  }

  /** The level without which nothing is sold, once the day has come; until then the button tells of the day. */
  private _missingLevel({ buycondition: { day, lv } }: FreeGiftRow): number {
    // With day 5 and level 30 asked for, a player of level 29 gets 30 on day 5, but 0 on day 3.
    return today() >= day && GG.actorModel.level < lv ? lv : 0;
  }

  private _progressOf({ condes, recondition }: FreeGiftRow): string {
    const progress = GG.ZeroPurchaseModel.m_GifList.get(this._gift);
    // Two days of three turn %s into "2 / 3". Without an entry for the gift, the text is shown
    // with its %s still in it.
    return progress ? condes.replace('%s', `${progress.m_Day} / ${recondition.value}`) : condes;
  }

  private _act(): void {
    const { _gift: gift, _state: state, _row: row } = this;
    // Running, Claimed and unknown states fall through both branches, so a tap then sends nothing.
    if (state === RefundState.Claimable) GG.ZeroPurchaseModel._SendGifReward(gift);
    else if (row && state === RefundState.Offered) this._buy(gift, row);
  }

  /**
   * The day is checked first, then the ingots. The level is not checked again here: `_show` hides
   * the button while it is missing.
   */
  private _buy(gift: number, { buycondition, cost: [price] }: FreeGiftRow): void {
    // Sold from day 5, on day 3: 2 days are left. From day 5 on the result is 0 or less, and the
    // price decides.
    const days = buycondition.day - today();
    if (days > 0) GG.UserTips.InfoTip(`${days}天之后可购买礼包`);
    else if (price && GG.actorModel.yb >= price.count) GG.ZeroPurchaseModel._SendBuy(gift);
    else if (price) Checker.YunbaoTip(undefined, this.CloseSelf, this);
  }
}
