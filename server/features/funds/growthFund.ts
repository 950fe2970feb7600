/*
 * Sells a fund once and then pays its rewards on request: rows by level to the buyer only, rows by
 * number of purchases to everybody. The slice behind growthFund holds the purchase and the indexes
 * already taken; claim and paid change it in place and then call tell, which sends the whole state
 * to the client. The purchase that paid counts is part of the number that claim later compares.
 */
import { Fund198Config } from '../../../sample/tables/funds';
import { WelfareBaseConfig } from '../../../sample/tables/welfare';
import { AllPeopleFund } from '../../../src/recharge/constants/AllPeopleFund';
import { FundKind } from '../../../src/recharge/welfare/funds/fundRewards';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { give } from '../../goods/trade';
import { levelOf } from '../character';
import { countPurchase, purchasesOf } from './groupBuys';
import { growthFund } from './ownFund';

function tell(player: Player): void {
  const { isBought, byLevel, byBuyers } = growthFund(player);
  player.push('sc_welfare_grow_fund_info', {
    growfund: { active: Number(isBought), lvreward: byLevel, ctreward: byBuyers },
  });
}

function claim(player: Player, kind: FundKind, index: number): void {
  const own = growthFund(player);
  const isByLevel = kind === FundKind.ByLevel;
  const row = Fund198Config[kind]?.[index] ?? player.refuse('奖励不存在');
  const taken = isByLevel ? own.byLevel : own.byBuyers;
  if (isByLevel && !own.isBought) player.refuse('未购买基金');
  if (taken.includes(index)) player.refuse('已领取过');
  // The column level is a player level for one kind and a number of purchases for the other. With
  // 50 in the row, 49 is refused and 50 is paid.
  const reached = isByLevel ? levelOf(player.actor) : purchasesOf(player, AllPeopleFund.WELFAREFUND);
  if (reached < row.level) player.refuse('未达成条件');
  give(player, row.reward);
  // This list is the one in the slice, so the push is what makes a second claim of the same index
  // fail.
  taken.push(index);
  tell(player);
}

/** Bought once, it pays at the levels that its buyer reaches, and a little to everybody. */
export const growthFunds: Feature = {
  requests: {
    cs_welfare_rec_grow_fund_reward: (player, { index = 0, rectype = 0 }) => claim(player, rectype, index),
  },

  paid(player, payId) {
    const own = growthFund(player);
    // A payment for something else, or a second one for this fund, changes nothing and is answered
    // with false.
    if (payId !== WelfareBaseConfig.payid || own.isBought) return false;
    own.isBought = true;
    tell(player);
    countPurchase(player, AllPeopleFund.WELFAREFUND);
    return true;
  },

  enter: tell,

  veteran(player) {
    Object.assign(growthFund(player), { isBought: true, byLevel: [1, 2, 3], byBuyers: [1] });
    tell(player);
  },
};
