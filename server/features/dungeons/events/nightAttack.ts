import { functions, guard, robbery } from '../../../../sample/dungeons/nightAttack';
import {
  attackwuchaoBaseConfig,
  attackwuchaoLeagueRankConfig,
  attackwuchaoPersonalRankConfig,
} from '../../../../sample/tables/nightAttack';
import { FightType } from '../../../../src/battle/constants/FightType';
import { NightEnum, phaseAt, type Span } from '../../../../src/fb/event/nightPhases';
import type { Sproto } from '../../../../src/net/schema';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import { strangerWith } from '../../../battle/strangers';
import type { Feature } from '../../../game/feature';
import type { GameServer } from '../../../game/GameServer';
import { type Player, slice } from '../../../game/Player';
import { renewing } from '../../../game/terms';
import { lastSecondOf, todayAt } from '../../../game/times';
import type { Actor } from '../../../game/World';
import { coins } from '../../../goods/trade';
import { levelOf } from '../../character';
import { refuseLocked } from '../../functions';
import { guildOf } from '../../guild/own';
import { sendMail } from '../../mail/box';
import { rankBy } from '../../people';
import { worthOf } from '../../rankRewards';
import { powerOf } from '../../strength';

const { challengenum, attacknum, opentime1, opentime2 } = attackwuchaoBaseConfig;
const mostTargets = 8;
const mostRecords = 30;
const shownPlaces = 50;
const [byPlayer, byGuild] = [1, 2];
/** So much damage is a point, and this part of his points a player loses with each robbery. */
const damageOfPoint = 200;
const share = 0.08;
const least = 10;

/** The points of a night, and what the player has used up of it. */
export const nights = slice('night', () => ({ day: 0, points: 0, challenges: 0, robs: 0 }));
const robberies = slice('robberies', (): Sproto['nightattackwc_rob'][] => []);
/** The targets that the player was shown last: players by their role, bots by a number. */
const targets = slice('nightTargets', (): { id?: number; number: number; power: number; level: number }[] => []);

/** At midnight places are rewarded: his own, and that of his guild. */
const tonight = renewing(nights, {
  isOver: ({ day }, { server }) => day !== server.openDay,
  begin: (own, { server }) => Object.assign(own, { day: server.openDay, points: 0, challenges: 0, robs: 0 }),
  owed({ server, actor }, { points }, day, isAgain) {
    if (!points || isAgain) return;
    const home = { server: server.at(lastSecondOf(server, day)), serverId: actor.serverId };
    const place = playersByPoints(home).findIndex((one) => one.actor === actor) + 1;
    const guildPlace = guildsByPoints(home).findIndex(({ id }) => id === guildOf({ actor }).id) + 1;
    const rewards = [
      ...worthOf(place, attackwuchaoPersonalRankConfig),
      ...worthOf(guildPlace, attackwuchaoLeagueRankConfig),
    ];
    const ofGuild = guildPlace ? `，您的联盟名列第${guildPlace}名` : '';
    const text = `您在夜袭乌巢中名列第${place}名${ofGuild}，奖励请查收。`;
    if (rewards.length) sendMail(server, actor, { title: '夜袭乌巢奖励', text, rewards });
  },
});

function phaseNow(server: GameServer): NightEnum {
  const span = ([start, end]: readonly [string, string]): Span => [todayAt(server, start), todayAt(server, end)];
  return phaseAt(server.time, span(opentime1), span(opentime2)).type;
}

/** Refuses a player without a guild, in the wrong phase, or without tries left. */
function check(player: Player, phase: NightEnum): void {
  for (const id of functions) refuseLocked(player, id);
  refuseFighters(player);
  if (!guildOf(player).id) player.refuse('请先加入联盟');
  if (phaseNow(player.server) !== phase) player.refuse('活动未开启');
  const { challenges, robs } = tonight(player);
  if (phase === NightEnum.Boss && challenges >= challengenum) player.refuse('挑战次数不足');
  if (phase === NightEnum.Rob && robs >= attacknum) player.refuse('抢夺次数不足');
}

function tell(player: Player): void {
  const { challenges, robs } = tonight(player);
  player.push('sc_nightattackwc_info', { challenge_time: challenges, rob_time: robs });
}

function challenge(player: Player): void {
  check(player, NightEnum.Boss);
  const own = tonight(player);
  const { instance, ground, seconds, boss, life } = guard;
  enterDungeon(player, {
    type: FightType.NightBoss,
    instance,
    scene: ground,
    seconds,
    foes: [{ monsters: [boss], power: Math.min(12_000, powerOf(player.actor)) }],
    special: [
      { type: 0, value: life },
      { type: 1, value: life },
    ],
    end(_, _isWin, battle) {
      const count = Math.ceil(battle.damageOf(player.actor.id) / damageOfPoint);
      own.challenges++;
      own.points += count;
      tell(player);
      return { count };
    },
  });
}

/** Guilds for bots, which are never the player's own. */
const guilds = ['青龙会', '虎贲营', '汉室复兴同盟会', '江东'];

function join(actor: Actor, number: number): void {
  const place = number % guilds.length;
  Object.assign(guildOf({ actor }), { id: 2 + place, name: guilds[place] });
}

function actorOf({ server }: Player, { id, power, level, number }: ReturnType<typeof targets>[number]): Actor {
  const known = id && server.world.findActor(id);
  if (known) return known;
  const stranger = strangerWith(power, level, number);
  join(stranger, number);
  return stranger;
}

/** The points of a bot are always the same. */
const pointsOf = ({ server }: Player, actor: Actor): number =>
  server.world.findActor(actor.id) ? tonight({ server, actor }).points : 200 + 7 * (actor.id % 90);

/** The best of the others, and strangers about as strong as the player. */
function findTargets(player: Player): void {
  const { actor, server } = player;
  const others = playersByPoints(player).filter((one) => one.actor !== actor && guildOf(one).id !== guildOf(player).id);
  const [power, level] = [powerOf(actor), levelOf(actor)];
  const known = others.slice(0, mostTargets / 2).map((one) => ({ id: one.actor.id, number: 0, power, level }));
  const strangers = Array.from({ length: mostTargets - known.length }, (_, at) => ({
    number: (server.openDay * 31 + 7 * at + actor.id) % 1000,
    power: Math.round(power * (0.65 + 0.06 * at)),
    level,
  }));
  targets(player).splice(0, mostTargets, ...known, ...strangers);
}

function tellTargets(player: Player): void {
  findTargets(player);
  const target = targets(player).map((one) => {
    const actor = actorOf(player, one);
    return {
      name: actor.name,
      allyname: guildOf({ actor }).name,
      power: powerOf(actor),
      score: pointsOf(player, actor),
    };
  });
  player.push('sc_nightattackwc_target_info', { target });
}

function note(actor: Actor, robbed: Sproto['nightattackwc_rob']): void {
  const list = robberies({ actor });
  list.push(robbed);
  list.splice(0, list.length - mostRecords);
}

function rob(player: Player, index: number): void {
  check(player, NightEnum.Rob);
  const target = targets(player)[index - 1] ?? player.refuse('对手已变更');
  const { actor, server } = player;
  const victim = actorOf(player, target);
  const own = tonight({ server, actor });
  enterDungeon(player, {
    type: FightType.NightPk,
    instance: robbery.instance,
    scene: robbery.ground,
    foes: [victim],
    end(_, iswin) {
      own.robs++;
      const rank = iswin ? Math.max(least, Math.floor(share * pointsOf(player, victim))) : 0;
      const time = server.time;
      own.points += rank;
      note(actor, { time, initiative: true, iswin, name: victim.name, rank });
      if (server.world.findActor(victim.id)) {
        const theirs = tonight({ server, actor: victim });
        theirs.points = Math.max(0, theirs.points - rank);
        note(victim, { time, initiative: false, iswin: !iswin, name: actor.name, rank });
      }
      tell(player);
      return { rewards: iswin ? [coins(20 * rank)] : [] };
    },
  });
}

type Home = Pick<Player, 'server' | 'serverId'>;

const playersByPoints = (home: Home) => rankBy(home, 'night', (actor, server) => tonight({ server, actor }).points);

function guildsByPoints(home: Home) {
  const sums = new Map<number, { id: number; name: string; count: number }>();
  for (const { actor, value } of playersByPoints(home)) {
    const { id, name } = guildOf({ actor });
    if (!id) continue;
    const sum = sums.get(id) ?? { id, name, count: 0 };
    sum.count += value;
    sums.set(id, sum);
  }
  return [...sums.values()].sort((one, other) => other.count - one.count);
}

function tellPlayers(player: Player): void {
  const all = playersByPoints(player).map(({ actor: { id, name }, value: count }, at) => ({
    pos: at + 1,
    id,
    name,
    count,
  }));
  const selfdata = all.find(({ id }) => id === player.actor.id);
  player.push('sc_nightattackwc_person_rank', {
    selfdata,
    selfRank: selfdata?.pos ?? 0,
    datas: all.slice(0, shownPlaces),
  });
}

function tellGuilds(player: Player): void {
  const all = guildsByPoints(player).map((sum, at) => ({ pos: at + 1, ...sum }));
  const selfdata = all.find(({ id }) => id === guildOf(player).id);
  player.push('sc_nightattackwc_ally_rank', {
    selfdata,
    selfRank: selfdata?.pos ?? 0,
    datas: all.slice(0, shownPlaces),
  });
}

/** At night guilds attack the enemy's store together, and then rob each other. */
export const nightAttack: Feature = {
  requests: {
    cs_nightattackwc_challenge: challenge,
    cs_nightattackwc_target_list: tellTargets,
    cs_nightattackwc_rob_target: (player, { index = 0 }) => rob(player, index),
    cs_nightattackwc_rob_record(player) {
      player.push('sc_nightattackwc_record', { rob_record: robberies(player) });
    },
    cs_nightattackwc_rank(player, { ranktype }) {
      if (ranktype === byPlayer) tellPlayers(player);
      if (ranktype === byGuild) tellGuilds(player);
    },
  },

  enter: tell,
  newDay: tell,

  /** Those around a veteran belong to several guilds, and have fought, too. */
  veteran(player) {
    const { server, actor, serverId } = player;
    const others = server.world.saved.actors.filter((one) => one.serverId === serverId && !one.account);
    for (const [at, one] of others.slice(0, 12).entries()) {
      if (!guildOf({ actor: one }).id) join(one, at);
      tonight({ server, actor: one }).points = 14_000 - 1100 * at;
    }
    Object.assign(tonight({ server, actor }), { points: 5200, challenges: 1, robs: 2 });
    const names = ['云中鹤', '江东小霸王孙伯符', '貂蝉', '一剑霜寒十四州'];
    for (const [at, name] of names.entries()) {
      note(actor, {
        time: server.time - 3000 * (names.length - at),
        initiative: at % 2 > 0,
        iswin: at > 1,
        name,
        rank: 120 * at + 85,
      });
    }
  },
};
