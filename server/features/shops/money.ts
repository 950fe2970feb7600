/*
 * Answers two exchange requests: a ticket for gold, limited by the day and the VIP level, and
 * ingots for bound ones in an amount that the player names. Only the gold exchange keeps a count
 * of its own.
 */
import { ChaptersConfig } from '../../../sample/tables/fighting';
import { VipPrivilegeConfig } from '../../../sample/tables/guildMap';
import { ChaptersCommonConfig } from '../../../sample/tables/income';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Feature } from '../../game/feature';
import { dailySlice, nothingOwed } from '../../game/terms';
import { coins, exchange, ingots, item } from '../../goods/trade';
import { vipOf } from '../character';
import { campaign } from '../stage';

const today = dailySlice('exchanges', () => ({ gold: 0 }), nothingOwed);

/** Tickets for gold, as much as some hours at the player's stage bring, and ingots for bound ones. */
export const moneyExchange: Feature = {
  requests: {
    cs_exchange_gold_info: (player) => ({ exchangeCount: today(player).gold }),
    cs_exchange_gold_perform(player) {
      const { itemid, time, rat } = ChaptersCommonConfig;
      const own = today(player);
      // A VIP level without a row allows no exchange at all.
      if (own.gold >= (VipPrivilegeConfig[vipOf(player.actor)]?.silvertime ?? 0)) player.refuse('剩余兑换次数不足');
      const { goldEff = 0 } = ChaptersConfig[campaign(player).stage] ?? {};
      // For instance, time 2, rat 60 and goldEff 10 give 1200 coins. A refusal here leaves the
      // day's count alone.
      exchange(player, [item(itemid)], [coins(time * rat * goldEff)]);
      own.gold++;
      return { ret: true, exchangeCount: own.gold };
    },
    cs_exchange_byb(player, { yuanbao = 0 }) {
      // The pair is one for one and is multiplied by yuanbao, so exchange has to refuse zero and
      // negative amounts.
      exchange(player, [ingots(1)], [{ type: 0, id: MoneyConst.byb, count: 1 }], yuanbao);
      return { ret: true, byb: yuanbao };
    },
  },
};
