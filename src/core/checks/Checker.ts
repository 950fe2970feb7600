import type { RewardEntry } from '../helpers/Util';
import { LocationProperty } from '../host/LocationProperty';
import { isMoney, MoneyConst } from '../money/MoneyConst';
import { ask, buyGoods, openRecharge } from '../registry/dialogs';
import { GG } from '../registry/GG';
import { GameServer } from '../time/GameServer';

/** What something costs: an amount of a currency (type 0) or of an item. */
export type Cost = RewardEntry;

/** Whether to tell what is missing; `YUNBAO_FRAME` offers a recharge when it is ingots. */
export type TipMode = boolean | number;

/** Whether the player has what a request needs. Unless they are to be silent, the checks say what is missing. */
export class Checker {
  static readonly YUNBAO_FRAME = 2;

  static Level(level?: number | null, hasTip = true): boolean {
    return Checker._reaches(level, GG.actorModel.level, hasTip && '等级不足');
  }

  static VipLevel(level?: number | null, hasTip = true): boolean {
    return Checker._reaches(level, GG.actorModel.vipLv, hasTip && 'vip等级不足');
  }

  /** `action` runs when there is enough. */
  static Money(
    currency: number,
    amount: number,
    mode: TipMode = true,
    text?: string,
    action?: () => void,
    hasTip = true,
  ): boolean {
    if (GG.actorModel.GetNum(currency) >= amount) {
      action?.();
      return true;
    }
    if (!mode) return false;
    if (mode === Checker.YUNBAO_FRAME && currency === MoneyConst.yuanbao) Checker.YunbaoTip(text);
    else if (hasTip) GG.UserTips.showTips(`${GG.GetItem(currency)?.name ?? ''}不足`);
    return false;
  }

  /** Ingots are missing: asks whether to buy some. */
  static YunbaoTip(text?: string, action?: () => void, owner?: unknown): void {
    if (LocationProperty.UnRecharge()) {
      GG.UserTips.showTips('元宝不足');
      return;
    }
    ask({
      text: text || '所需元宝不足，是否前往充值？',
      style: 'sure',
      title: '温馨提示',
      confirmLabel: GG.RechargeModel.IsFinishFirstRecharged() ? '充值' : '首充',
      onConfirm: () => {
        action?.call(owner);
        openRecharge();
      },
    });
  }

  static Data(cost: Cost | null | undefined, mode: TipMode = true, offersToBuy = false, action?: () => void): boolean {
    if (!cost) return false;
    if (isMoney(cost.type, cost.id)) return Checker.Money(cost.id, cost.count, mode, undefined, action);
    const missing = cost.count - GG.UserBag.GetCount(cost.id);
    if (missing <= 0) return true;
    if (mode) GG.UserTips.InfoTip(`${GG.GetItem(cost.id)?.name ?? ''}数量不足`);
    if (offersToBuy) buyGoods(cost.id, missing);
    return false;
  }

  /** Whether all costs are met. Tells of the first that is not. Without any cost there is nothing to buy: false. */
  static Datas(costs: readonly Cost[] | null | undefined, mode: TipMode = true, offersToBuy = false): boolean {
    return Boolean(costs?.length) && costs!.every((cost) => Checker.Data(cost, mode, offersToBuy));
  }

  /** Whether the server has been open for so many days. */
  static OpenDay(day: number, hasTip = true): boolean {
    if ((GameServer.serverOpenDay ?? 0) >= day) return true;
    if (hasTip) GG.UserTips.ErrorTip(`开服第${day}天开启`);
    return false;
  }

  private static _reaches(needed: number | null | undefined, level: number, tip: string | false): boolean {
    if (!needed || needed <= level) return true;
    if (tip) GG.UserTips.showTips(tip);
    return false;
  }
}
