import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MoneyConst } from '../../core/money/MoneyConst';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { BAG_ENOUGH } from '../../items/constants/BagType';
import { ShopType } from '../../shop/constants/shopTypes';
import { classNamed } from '../framework/windowClasses';
import type { CommonWarnOptions, WarnCallback, WarnContent, WarnOptions, WarnState, WarnText } from './warnOptions';

/** The only item whose ways are shown while buying what is missing is still locked. */
const breachPill = 1001002;

/** Opens the shared dialogs: those that ask, those that explain, and the one that offers what is missing. */
export class UserWarn extends BaseSystem {
  private readonly _next: (() => void)[] = [];

  setWarnLabel(
    text: WarnText,
    confirm?: WarnCallback,
    cancel?: WarnCallback,
    state: WarnState = 'normal',
    options?: WarnOptions,
    _unused?: unknown,
    hasCross = true,
  ): void {
    this._openNext(() => GG.ViewManager.open('WarnWin')?.showLabel(text, hasCross, confirm, cancel, state, options));
  }

  setWarnLabelDaily(
    text: WarnText,
    confirm?: WarnCallback,
    cancel?: WarnCallback,
    state: WarnState = 'Daily',
    options?: WarnOptions,
    _unused?: unknown,
    hasCross = true,
  ): void {
    this.setWarnLabel(text, confirm, cancel, state, options, undefined, hasCross);
  }

  setCommonWarnLabel(
    text: WarnText,
    confirm?: WarnCallback,
    cancel?: WarnCallback,
    state = 'normal',
    options?: CommonWarnOptions,
  ): void {
    this._openNext(() => GG.ViewManager.open('CommonWarnPanel')?.fill(text, confirm, cancel, state, options));
  }

  setWarnLabel1(
    text: WarnText,
    _confirm?: WarnCallback,
    _cancel?: WarnCallback,
    _state?: string,
    options?: { title?: string },
  ): void {
    this._openNext(() => GG.ViewManager.open('TipView')?.fill(text, options));
  }

  setWarnContent(
    content: WarnContent,
    confirm?: WarnCallback,
    cancel?: WarnCallback,
    state: WarnState = 'normal',
    options?: WarnOptions,
  ): void {
    GG.ViewManager.open('WarnWin')?.showContent(content, confirm, cancel, state, options);
  }

  setshowReward(
    text: WarnText,
    confirm?: WarnCallback,
    cancel?: WarnCallback,
    state: WarnState = 'reward',
    options?: WarnOptions,
  ): void {
    GG.ViewManager.open('WarnWin')?.showReward(text, confirm, cancel, state, options);
  }

  /** Too little of a currency or item: offers more of it, or says what is missing. */
  setBuyGoodsWarn(id: number, amount = 1): void {
    const isGold = id === MoneyConst.gold;
    if (isGold && Deblocking.Check(DeblockingType.TYPE_2134, true)) GG.ViewManager.open('MoneyTreePanel');
    else if (!isGold && Deblocking.Check(DeblockingType.TYPE_96, true))
      GG.ViewManager.open('ShopGoodsWarn')?.setData(id, amount);
    else if (id === breachPill) UserWarn.handleItemGetWay(id);
    else {
      const name = GG.GetItem(id)?.name;
      GG.UserTips.InfoTip(name ? `${name}不足` : '材料不足');
    }
  }

  BuyGoodsWarn(id: number, amount = 1): void {
    if (id === MoneyConst.gold) openShop(ShopType.EN_SHOP_YUANBAO);
    else GG.ViewManager.open('ShopGoodsWarn')?.setData(id, amount);
  }

  /** Whether there is room for what monsters drop. */
  static CheckBagCapacity(): boolean {
    if (GG.UserBag.getSurplusCount() >= BAG_ENOUGH) return true;
    const goSmelting = () => GG.ViewManager.open('SmeltEquipPanel');
    const text = `背包空间不足${BAG_ENOUGH}，请先清理背包，以免不能获取怪物掉落物品`;
    UserWarn.ins().setWarnLabel(text, { func: goSmelting }, undefined, 'sure');
    return false;
  }

  /** Leads to where an item can be had. */
  static handleItemGetWay(itemId: number, amount = 1): void {
    const way = GG.Config.GainItemConfig?.[itemId];
    if (way?.typeId === 1) {
      const [shop = 0, functionId = 0] = way.gotoindex ?? [];
      if (functionId <= 0 || Deblocking.Check(functionId)) openShop(shop);
    } else if (way?.typeId === 2) GG.ViewManager.open('ShopGoodsWarn')?.setData(itemId, amount);
    else GG.UserTips.InfoTip('暂无获取途径');
  }

  /**
   * A dialog asked for by the callback of another opens after that one has closed. Of several that are asked for at
   * once the last one stays, and the others are told that nobody will answer.
   */
  private _openNext(open: () => void): void {
    this._next.push(open);
    TimerManager.ins().doNext(this._openWaiting, this);
  }

  private _openWaiting(): void {
    for (const show of this._next.splice(0)) show();
  }
}

function openShop(shop: number): void {
  classNamed('ShopLayer').open([shop]);
}
