/*
 * Picks the message for a player who is short of a currency, by the currency's number, and falls
 * back to a general text for numbers without an entry.
 */
import { MoneyConst } from '../../core/money/MoneyConst';
import { SHOP_MONEY } from '../../shop/constants/shopMoney';

/**
 * Keys from SHOP_MONEY and MoneyConst share this one table, so a new entry needs a number that
 * neither set already uses here.
 */
const texts: Readonly<Record<number, string>> = {
  [SHOP_MONEY.bangyuan]: '绑元不足,无法兑换',
  [SHOP_MONEY.yinbi]: '银币不足,无法兑换',
  [SHOP_MONEY.banggong]: '盟贡不足,无法兑换',
  [SHOP_MONEY.gongxun]: '功勋不足,无法兑换',
  [SHOP_MONEY.pingfu]: '皮肤碎片不足,无法兑换',
  [SHOP_MONEY.huanshou]: '幻兽令不足,无法兑换',
  [SHOP_MONEY.xianlv]: '仙侣令不足,无法兑换',
  [SHOP_MONEY.jinzhuang]: '橙装碎片不足,无法兑换',
  [SHOP_MONEY.youqing]: '友情币不足',
  [SHOP_MONEY.weiwang]: '威望值不足,无法兑换',
  [SHOP_MONEY.Soldier]: '星辰数量不足，无法兑换',
  [SHOP_MONEY.grad]: '您的战功值不足',
  [SHOP_MONEY.vlwsBi]: '您的武林币不足',
  [MoneyConst.GeneralThroneHero]: '普通名将令不足，无法兑换',
  [MoneyConst.TaleThroneHero]: '传奇名将令不足，无法兑换',
};

/** What a player hears who has too little of a shop's currency. */
export const shortageOf = (money: number): string => texts[money] ?? '货币不足';
