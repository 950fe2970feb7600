/*
 * Runs a timed siege in which waves of troops wear down buildings while players and bots beat them
 * back. The tick drives it: it opens a scheduled event, warns of each wave and releases it,
 * applies the damage of both sides, and finishes when the last wave is beaten, the home building
 * has fallen or time is up. Requests come in between and work on the same event state, so a troop
 * weakened by a player is weaker for the next tick too. Finishing rewards the ranking by damage,
 * in which bots have places as well.
 */
import { invasion as place } from '../../../sample/dungeons/invasion';
import { nanmanBaseConfig, nanmanMonConfig, nanmanRankRewardConfig } from '../../../sample/tables/invasion';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { FightType } from '../../../src/battle/constants/FightType';
import { bandsAround } from '../../../src/shared/ranks/rankBands';
import { battleOf, refuseFighters } from '../../battle/hall';
import { leaderLife } from '../../battle/lineup';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { anyOf } from '../../goods/luck';
import { canPay, pay } from '../../goods/trade';
import { enterActivityMap } from '../activityMaps';
import { deliver } from '../mail/deliver';
import { firstRegular, isRegular, letStroll, regulars } from '../regulars';
import { endEvent, runningEvent } from '../schedule';
import { strongestSeen } from '../strength';
import { challenge } from './challenge';
import { tellInfo, tellRanking, tellSiege } from './news';
import {
  byDamage,
  cities,
  defenderOf,
  fullLife,
  home,
  invasionOf,
  isFighting,
  newDefender,
  visitors,
  weaken,
} from './state';

const { pretime, worldmoncnt: lastWave, guwuCost, guwuCount } = nanmanBaseConfig;
const weakest = 5000;
/** Damage of a troop to a building at each tick: in the first wave, and what each further wave adds. */
const [bite, growth] = [10, 2];
/** Part of a troop that a bot's hit removes. It is also what the hit counts in the ranking. */
const blow = 0.2;
/**
 * Effects of props: the part of the besiegers that is removed, the part of the building that is repaired, and seconds
 * of protection.
 */
const [sally, repair, shieldTime] = [0.3, 0.3, 60];
/** Seconds between a beaten wave and the next one. */
const breath = 6;

function begin(server: GameServer, { starttime: start, endtime: end }: { starttime: number; endtime: number }): void {
  // The bots are entered as defenders from the start, so the ranking has names and `defend` has
  // somebody to choose.
  const people = regulars.map(([name], at) => newDefender(firstRegular + at, name, at % 2));
  // Replaces what the last event left, except `lastTroop`, which goes on counting so that a handle
  // from an earlier event does not fit a new troop. `life` is a copy because the siege writes into
  // it; otherwise `fullLife` itself would be worn down.
  Object.assign(invasionOf(server), {
    isOn: true,
    start,
    end,
    wave: 0,
    isBreaking: false,
    nextWaveAt: start + pretime,
    life: [...fullLife],
    shielded: fullLife.map(() => 0),
    troops: [],
    defenders: Object.fromEntries(people.map((one) => [one.id, one])),
  });
  letStroll(server, place.map);
  for (const player of server.playing) tellInfo(player);
}

/** Troops for each building that stands, and one more for the large one. */
function breakOut(server: GameServer): void {
  const event = invasionOf(server);
  const wave = ++event.wave;
  // Home needs no check of its life, as the tick finishes the event before a wave can come to a
  // fallen home. Building ids start at 1, hence the `- 1` for the arrays.
  const targets = [home, ...cities.map(({ id }) => id).filter((id) => event.life[id - 1]! > 0)];
  for (const cityid of targets) {
    event.troops.push({ handler: ++event.lastTroop, cityid, wave, hp: nanmanMonConfig[wave]!.hp });
  }
  event.isBreaking = false;
  // Spreads the waves evenly over the time that remains after `pretime`. The tick may bring the
  // next one forward.
  event.nextWaveAt = server.time + (event.end - event.start - pretime) / lastWave;
  for (const player of visitors(server)) tellInfo(player);
}

function besiege(server: GameServer): void {
  const { troops, life, shielded } = invasionOf(server);
  for (const troop of troops) {
    // When a building has fallen, its besiegers turn to home. This is checked for each troop, so
    // the second of two can move on in the same tick in which the first brought the building down.
    if (life[troop.cityid - 1]! <= 0) troop.cityid = home;
    const at = troop.cityid - 1;
    // A troop of wave 1 takes 12 at each tick, one of wave 5 takes 20. A shield only holds this
    // back; the troop stays where it is.
    if (shielded[at]! <= server.time) life[at] = Math.max(0, life[at]! - bite - growth * troop.wave);
  }
}

/** Lets one of the bots strike. */
function defend(server: GameServer): void {
  const { troops, defenders } = invasionOf(server);
  if (!troops.length) return;
  const troop = anyOf(troops);
  const one = anyOf(Object.values(defenders).filter(isRegular));
  const strongest = strongestSeen(server, weakest);
  // The damage noted for the bot varies between half and one and a half times the blow, measured
  // by the strongest player's leader, while the troop loses the same part each time.
  one.damage += Math.round(blow * leaderLife(strongest) * (0.5 + Math.random()));
  weaken(server, troop, blow);
}

/** Places in the ranking are rewarded, whether the city was held or not. */
function finish(server: GameServer): void {
  const event = invasionOf(server);
  // `start` is kept, because the tick knows by it that this event has already been held. An early
  // finish moves `end` to now.
  Object.assign(event, { isOn: false, troops: [], end: Math.min(event.end, server.time) });
  for (const [at, { id }] of byDamage(server).entries()) {
    const actor = server.world.findActor(id);
    const { own } = bandsAround(at + 1, nanmanRankRewardConfig);
    const text = `南蛮入侵已结束，您的伤害排名为第${at + 1}名，奖励请查收。`;
    // A place outside the reward bands, or one whose id belongs to no actor, gets no letter.
    if (actor && own) deliver(server, actor, { title: '南蛮入侵排名奖励', text, rewards: own.rankReward });
  }
  tellSiege(server);
  for (const player of server.playing) tellInfo(player);
  endEvent(server, ActNoticeType.nmrq);
}

function inspire(player: Player): { ret: boolean; times: number } {
  const own = defenderOf(player);
  // Can be bought as soon as the event is on, even before the first wave. A battle reads the
  // number when it begins, so a purchase during a fight counts from the next one.
  const ret = invasionOf(player.server).isOn && own.inspired < guwuCount && canPay(player, [...guwuCost]);
  if (ret) {
    pay(player, guwuCost);
    own.inspired++;
  }
  return { ret, times: own.inspired };
}

function applyProp(player: Player, kind: number, building: number): { ret: boolean } {
  const { server } = player;
  const event = invasionOf(server);
  const own = defenderOf(player);
  const at = building - 1;
  // Written as `!(… > 0)` so that an unknown building, whose life is undefined, is refused like a
  // fallen one; `<= 0` would let it through. An unknown kind has no prop and fails too.
  if (!isFighting(server) || !own.props[kind - 1] || !(event.life[at]! > 0)) return { ret: false };
  own.props[kind - 1]!--;
  if (kind === 1) for (const troop of event.troops) if (troop.cityid === building) weaken(server, troop, sally);
  // Repairs a part of the full life, not of what is left: with 8000 in full, 1000 becomes 3400.
  if (kind === 2) event.life[at] = Math.min(fullLife[at]!, event.life[at]! + repair * fullLife[at]!);
  // Sets the end of the protection anew, so a second shield does not add its time to the first.
  if (kind === 3) event.shielded[at] = server.time + shieldTime;
  player.afterReply(() => tellSiege(server));
  return { ret: true };
}

/** Invaders come in waves, and whoever is on the server defends the city. */
export const invasion: Feature = {
  requests: {
    cs_nanminvade_can_involve(player) {
      refuseFighters(player);
      if (!invasionOf(player.server).isOn) player.refuse('活动暂未开启');
      // The reply goes out first, then the state, the map and the siege on it.
      player.afterReply(() => {
        tellInfo(player);
        enterActivityMap(player, place.map);
        tellSiege(player.server);
      });
      return { ret: 1 };
    },
    cs_nanminvade_join_fight: (player, { handle = 0 }) => challenge(player, handle),
    cs_nanminvade_inspire: inspire,
    cs_nanminvade_use_prop: (player, { index = 0, buidingId = 0 }) => applyProp(player, index, buidingId),
    cs_nanminvade_get_rank: tellRanking,
  },

  enter: tellInfo,

  tick(server) {
    const event = invasionOf(server);
    const next = runningEvent(server, ActNoticeType.nmrq);
    if (!event.isOn) {
      // The schedule may still name an event that has finished early; the same start time keeps it
      // from beginning again.
      if (next && next.starttime !== event.start) begin(server, next);
      return;
    }
    letStroll(server, place.map);
    if (!isFighting(server)) return;
    // Runs at each tick while no troops are left, and the minimum keeps the first result: beaten
    // at 100, the wave is set to 106, and at 102 it stays 106 instead of becoming 108. Before the
    // first wave `wave` is 0, so `pretime` is not cut short.
    if (!event.troops.length && event.wave) event.nextWaveAt = Math.min(event.nextWaveAt, server.time + breath);
    const isBeaten = event.wave === lastWave && !event.troops.length;
    if (isBeaten || event.life[home - 1]! <= 0 || event.end <= server.time) {
      finish(server);
      return;
    }
    // A wave takes two ticks: one sends the warning and sets the flag, the next brings the troops.
    if (event.isBreaking) breakOut(server);
    else if (event.wave < lastWave && event.nextWaveAt <= server.time) {
      event.isBreaking = true;
      for (const player of visitors(server)) player.push('sc_nanminvade_refresh');
    }
    besiege(server);
    defend(server);
    // Comes after both sides have struck, so that clients see the result of the whole tick.
    tellSiege(server);
    for (const player of visitors(server)) {
      // Visitors who are not in a battle of this kind, or whose battle is over, get no round.
      const { kind, isOver } = battleOf(player) ?? {};
      if (kind?.type !== FightType.Nmrq || isOver) continue;
      player.push('sc_nanminvade_fight_info', { curRound: defenderOf(player).round, maxRound: place.rounds });
    }
  },
};
