/*
 * Offers nine random goods that change at fixed times and whenever the player asks for it. Reads
 * for tell and buy go through current, which draws a new offer once the old one has run out. The
 * tick looks for such offers among those who play and tells them, which renews the offer on the
 * way.
 */
import { MysterystoreBaseConfig, MysterystoreListConfig } from '../../../sample/tables/stores';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { someOf } from '../../goods/luck';
import { exchange, pay } from '../../goods/trade';

const shown = 9;
const refill = 4 * 3600;
/** What the player is offered, how often he bought it since, and when it changes by itself. */
const mysteries = slice('mysteryShop', () => ({ ids: [] as number[], bought: {} as Record<number, number>, until: 0 }));
const changes = dailySlice('mysteryChanges', () => ({ free: 0 }), nothingOwed);

function change(player: Player): void {
  const ids = someOf(Object.keys(MysterystoreListConfig).map(Number), shown);
  // Purchases belong to an offer and are forgotten with it, so the limits begin anew.
  Object.assign(mysteries(player), { ids: ids.sort((one, other) => one - other), bought: {} });
}

/** Its goods change by themselves every few hours. */
function current(player: Player) {
  const own = mysteries(player);
  if (own.until <= player.server.time) {
    change(player);
    // Rounds up to the next multiple of 14400 seconds, the same moment for all players: at 50000
    // it is 57600. On an exact multiple it is the one after.
    own.until = (Math.floor(player.server.time / refill) + 1) * refill;
  }
  return own;
}

function tell(player: Player): void {
  const { ids: idList, bought, until: refreshTime } = current(player);
  const buyRecord = Object.entries(bought).map(([id, times]) => ({ id: Number(id), times }));
  player.push('sc_shop_mysterious_info', { freeTimes: changes(player).free, refreshTime, idList, buyRecord });
}

function buy(player: Player, index: number): void {
  const { ids, bought } = current(player);
  const row = (ids.includes(index) && MysterystoreListConfig[index]) || player.refuse('商品不存在');
  const times = bought[index] ?? 0;
  if (times >= row.frequency) player.refuse('购买次数已达上限');
  exchange(player, [{ type: 0, ...row.gold }], [{ ...row.id, count: row.count }]);
  bought[index] = times + 1;
  tell(player);
}

function refresh(player: Player): void {
  const own = changes(player);
  // Counts free changes used, not those left; beyond refresh1 each change is paid.
  if (own.free < MysterystoreBaseConfig.refresh1) own.free++;
  else pay(player, MysterystoreBaseConfig.refresh2);
  // Settles a change that is due first. Otherwise the call in tell would find the offer run out
  // and replace the goods just drawn.
  current(player);
  change(player);
  tell(player);
}

/** A shop with a few of its goods at a time. */
export const mysteryShop: Feature = {
  requests: {
    cs_shop_mysterious_buy: (player, { index = 0 }) => buy(player, index),
    cs_shop_mysterious_refresh: refresh,
  },

  enter: tell,
  newDay: tell,

  tick(server) {
    // The call of tell moves until forward, so a player is told once per change and not on each
    // tick.
    for (const player of server.playing) if (mysteries(player).until <= server.time) tell(player);
  },
};
