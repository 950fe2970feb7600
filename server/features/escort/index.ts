import { escort } from '../../../sample/dungeons/escort';
import { EscortBaseConfig } from '../../../sample/tables/escort';
import { isWithin } from '../../../src/core/time/daySpan';
import { EscortState } from '../../../src/pvp/escort/EscortBaseInfo';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { give, pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { avenge, intercept, riskAttack } from './attacks';
import { arriveInTime, convoy, noteRobbery, send, tellConvoy, tellGoods, unload } from './own';
import { convoysInSight, findTarget } from './road';

const best = 5;
const [withOrder, withMoney] = [1, 2];
/** Chances of a better convoy, and of one that is better still, each time the player pays for another one. */
const chance = 0.5;
const greatChance = 0.12;

/** Another quality, never a lower one. */
function refresh(player: Player, type: number): void {
  refuseLocked(player, escort.function);
  const own = convoy(player);
  if (own.state !== EscortState.Free) player.refuse('护送中...');
  if (own.quality >= best) player.refuse('当前已是最高品质');
  const { aotuitem, aotucost, refreshcost } = EscortBaseConfig;
  const isBest = type === withOrder || type === withMoney;
  pay(player, [type === withOrder ? aotuitem : type === withMoney ? aotucost : refreshcost]);
  const luck = Math.random();
  const gain = luck < greatChance ? 2 : luck < chance ? 1 : 0;
  own.quality = isBest ? best : Math.min(best, own.quality + gain);
  tellConvoy(player);
}

function arrive(player: Player): void {
  if (!arriveInTime(player, player.server.time)) return;
  tellConvoy(player);
  tellGoods(player);
}

/** Convoys that players send, and attack on their way. */
export const escorts: Feature = {
  requests: {
    cs_escort_enter: tellConvoy,
    cs_escort_refresh_quality: (player, { type = 0 }) => refresh(player, type),
    cs_escort_perform(player) {
      refuseLocked(player, escort.function);
      const now = player.server.milliseconds;
      send(
        player,
        EscortBaseConfig.doubletime.some((span) => isWithin(span, now)),
      );
      tellConvoy(player);
    },
    cs_escort_quick_complete(player) {
      const own = convoy(player);
      if (own.state !== EscortState.Doing) player.refuse('没有正在护送的粮队');
      pay(player, [EscortBaseConfig.completecostb]);
      own.arrival = player.server.time;
      arrive(player);
    },
    cs_escort_get_reward(player) {
      unload(player, (goods) => give(player, goods));
      tellConvoy(player);
    },
    cs_escort_rob_list: (player) => ({ escortList: convoysInSight(player).map(({ info }) => info) }),
    cs_escort_catch_info: (player, { playerId = 0, robotId = 0 }) => ({
      escortInfo: findTarget(player, playerId, robotId)?.info,
    }),
    cs_escort_rob_perform: (player, { playerId = 0, robotId = 0 }) => intercept(player, playerId, robotId),
    cs_escort_avenge: (player, { recordId = 0 }) => avenge(player, recordId),
  },

  enter(player) {
    player.push('sc_escort_record_data', { records: convoy(player).robberies });
    arriveInTime(player, player.server.time);
    tellConvoy(player);
    if (convoy(player).state === EscortState.Done) tellGoods(player);
  },
  newDay: tellConvoy,

  tick(server) {
    for (const player of server.playing) {
      if (!('convoy' in player.actor.slices) || convoy(player).state !== EscortState.Doing) continue;
      riskAttack(player);
      arrive(player);
    }
  },

  veteran(player) {
    const own = convoy(player);
    Object.assign(own, { quality: 3, total: 41, robberies: [] });
    const robbers = [
      { id: 5_000_007, name: '江东小霸王孙伯符', sex: 0, power: 38_600 },
      { id: 5_000_012, name: '貂蝉', sex: 1, power: 21_400 },
      { id: 5_000_031, name: '马踏匈奴', sex: 0, power: 45_900 },
    ];
    for (const robber of robbers) noteRobbery(player.server, player.actor, robber, own.quality);
    Object.assign(own.robberies[0]!, { operate: true, isWin: true, quality: 5 });
  },
};
