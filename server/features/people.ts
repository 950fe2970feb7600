import { DeblockingType } from '../../src/core/deblocking/DeblockingType';
import { honoursOf } from '../battle/honours';
import { rivalSeen } from '../battle/rivals';
import { briefly } from '../game/briefly';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { dailySlice, nothingOwed } from '../game/terms';
import type { Actor } from '../game/World';
import { coins, give, ingots } from '../goods/trade';
import { character } from './character';
import { meetCitizen } from './city';
import { refuseLocked } from './functions';
import { growths } from './growths/own';
import { generalSeen, profileOf } from './profiles';
import { byPower, measures, rowOf } from './rankMeasures';
import { campaign } from './stage';

const places = 100;

type Ranking = { actor: Actor; value: number }[];

/** Everyone on the player's server who has reached anything, the best first. */
export function rankBy(
  { server, serverId }: Pick<Player, 'server' | 'serverId'>,
  name: string,
  measure: (actor: Actor, server: Player['server']) => number,
): Ranking {
  return briefly(server, `ranking ${serverId} ${name}`, () => {
    const actors = server.world.saved.actors.filter((actor) => actor.serverId === serverId);
    const all = actors.map((actor) => ({ actor, value: measure(actor, server) })).filter(({ value }) => value > 0);
    return all.sort((one, other) => other.value - one.value);
  });
}

export const ranking = (player: Player, type = byPower): Ranking => rankBy(player, String(type), measures[type]!.of);

export const placeOf = (player: Player, type = byPower): number =>
  ranking(player, type).findIndex(({ actor }) => actor === player.actor) + 1;

/** Short names and long ones. */
const neighbours =
  '云中鹤 赵子龙的小迷弟 阿斗 江东小霸王孙伯符 醉卧沙场 卧龙 一剑霜寒十四州 貂蝉 马踏匈奴 北伐 青梅煮酒论英雄 关二爷'.split(
    ' ',
  );

/** Creates bots for the server of a `veteran`, each a little behind the one before. */
function settleNeighbours({ server, serverId }: Player): void {
  const { world } = server;
  const { actors } = world.saved;
  if (actors.some(({ name }) => name === neighbours[0])) return;
  for (const [index, name] of neighbours.entries()) {
    const actor: Actor = {
      id: world.nextId(),
      account: '',
      serverId,
      name,
      sex: index % 2,
      job: 1,
      createdAt: server.time,
      slices: rivalSeen(60_000 - 4000 * index, index + 1).slices,
    };
    actors.push(actor);
    const level = 62 - 4 * index;
    const { vip, nobility } = honoursOf(level, index + 1);
    Object.assign(character({ actor }), { level, vip, nobility });
    campaign({ actor }).stage = 55 - 4 * index;
    for (const own of Object.values(growths({ actor }))) own.stage = 14 - index;
  }
}

/** Once a day, for whoever honours the first of the ranking. */
const worship = dailySlice('worship', () => ({ isDone: false }), nothingOwed);
const blessing = [coins(20_000), ingots(10)];

function tellWorship(player: Player): void {
  player.push('sc_rank_worship', { status: Number(worship(player).isDone) });
}

/** What players may know of each other. */
export const people: Feature = {
  enter: tellWorship,
  newDay: tellWorship,
  veteran: settleNeighbours,

  requests: {
    cs_rank_req(player, { type = 0 }) {
      if (!measures[type]) return;
      const all = ranking(player, type);
      const selfRank = placeOf(player, type);
      // The cached list may lack a player who has just come.
      const own = all[selfRank - 1] ?? { actor: player.actor, value: measures[type].of(player.actor, player.server) };
      const datas = all.slice(0, places).map((one, index) => rowOf(one, index + 1, type));
      player.push('sc_rank_data', { type, datas, selfRank, value: own.value, selfdata: rowOf(own, selfRank, type) });
    },

    cs_rank_worship(player) {
      refuseLocked(player, DeblockingType.TYPE_86);
      if (worship(player).isDone) player.refuse('今日已膜拜');
      give(player, blessing);
      worship(player).isDone = true;
      tellWorship(player);
    },

    cs_get_other_actor_info(player, { otherid = 0 }) {
      const known = player.server.world.findActor(otherid) ?? meetCitizen(player, otherid);
      const actor = known ?? player.refuse('玩家不存在');
      player.push('sc_show_other_player', profileOf(actor));
    },
    cs_get_other_hero_info(player, { otherid, pos = 0 }) {
      const actor = player.server.world.findActor(otherid) ?? player.refuse('玩家不存在');
      player.push('sc_show_other_hero', generalSeen(actor, pos) ?? player.refuse('武将已下阵'));
    },
  },
};
