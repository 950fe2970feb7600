import { MysterystoreBaseConfig, MysterystoreListConfig } from '../../sample/tables/stores';
import type { Feature } from '../game/feature';
import { dailySlice, type Player, slice } from '../game/Player';
import { someOf } from '../goods/luck';
import { exchange, pay } from '../goods/trade';

const shownMysteries = 9;
const refill = 4 * 3600;
/** What he is offered, how often he bought it since, and when it changes by itself. */
const mysteries = slice('mysteryShop', () => ({ ids: [] as number[], bought: {} as Record<number, number>, until: 0 }));
const changes = dailySlice('mysteryChanges', () => ({ free: 0 }));

function changeMysteries(player: Player): void {
  const ids = someOf(Object.keys(MysterystoreListConfig).map(Number), shownMysteries);
  Object.assign(mysteries(player), { ids: ids.sort((one, other) => one - other), bought: {} });
}

/** Its goods change by themselves every few hours. */
function currentMysteries(player: Player) {
  const own = mysteries(player);
  if (own.until <= player.server.time) {
    changeMysteries(player);
    own.until = (Math.floor(player.server.time / refill) + 1) * refill;
  }
  return own;
}

function tellMysteries(player: Player): void {
  const { ids: idList, bought, until: refreshTime } = currentMysteries(player);
  const buyRecord = Object.entries(bought).map(([id, times]) => ({ id: Number(id), times }));
  player.push('sc_shop_mysterious_info', { freeTimes: changes(player).free, refreshTime, idList, buyRecord });
}

function buyMystery(player: Player, index: number): void {
  const { ids, bought } = currentMysteries(player);
  const row = (ids.includes(index) && MysterystoreListConfig[index]) || player.refuse('商品不存在');
  const times = bought[index] ?? 0;
  if (times >= row.frequency) player.refuse('购买次数已达上限');
  exchange(player, [{ type: 0, ...row.gold }], [{ ...row.id, count: row.count }]);
  bought[index] = times + 1;
  tellMysteries(player);
}

function refreshMysteries(player: Player): void {
  const own = changes(player);
  if (own.free < MysterystoreBaseConfig.refresh1) own.free++;
  else pay(player, MysterystoreBaseConfig.refresh2);
  currentMysteries(player);
  changeMysteries(player);
  tellMysteries(player);
}

/** A shop with a few of its goods at a time. */
export const mysteryShop: Feature = {
  requests: {
    cs_shop_mysterious_buy: (player, { index = 0 }) => buyMystery(player, index),
    cs_shop_mysterious_refresh: refreshMysteries,
  },

  enter: tellMysteries,
  newDay: tellMysteries,

  tick(server) {
    for (const player of server.playing) if (mysteries(player).until <= server.time) tellMysteries(player);
  },
};
