/*
 * Runs a weekly contest for cities. Players join, march over roads, hold an inner city, fight its
 * occupants and collect produce; this brings points, and the place of an earlier week is rewarded
 * by mail. Where each stands is kept in standing.ts, while forces, grain and orders are money of
 * the actor. Most requests first pass check, then change the standing, then tell the player
 * himself and, where a city has changed, everybody who has joined. The tick moves the computer's
 * rivals and announces produce that has become ready.
 */
import { conquest as place } from '../../../sample/dungeons/conquest';
import {
  PlunderBaseConfig,
  PlunderCityConfig,
  PlunderCityNameConfig,
  PlunderRankRewardConfig,
  PlunderTaskConfig,
} from '../../../sample/tables/conquest';
import { FightType } from '../../../src/battle/constants/FightType';
import { RoleShowType } from '../../../src/battle/constants/things';
import { rowsOf } from '../../../src/config/tables';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Sproto } from '../../../src/net/schema';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import { stake } from '../../battle/spoils';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer, pushToAll, slice } from '../../game/Player';
import type { Owner } from '../../game/terms';
import type { Actor } from '../../game/World';
import { exchange, give, pay } from '../../goods/trade';
import { amountOf, setMoney } from '../actor';
import { isOpen, refuseLocked } from '../functions';
import { guildOf } from '../guild/own';
import { deliver } from '../mail/deliver';
import { worthOf } from '../rankRewards';
import { powerSeen } from '../strength';
import { lookOf } from '../wardrobe';
import { freeInner, marchOn, raiseRivals } from './rivals';
import { base, join, occupants, participants, produceTime, ranked, standing } from './standing';
import { isConquestOpen } from './week';

const { FORCES, GRAIN, ARMYORDER } = MoneyConst;
const { bingliLimt, bingliCost, liangcaiCost, liangcaoLimt, liangcaoPrice, unionMark } = PlunderBaseConfig;
const { junlingLimt, junlingPrice, neddBingli = 1 } = PlunderBaseConfig;
const [march, occupy, challenge] = [1, 2, 3];
const shownPlaces = 100;
const keptRecords = 30;
const countsChallenges = 1;
/** What a battle brings and takes. */
const points = { victory: 20, defeat: 5, produce: 10 };
const losses = { victory: 10, defeat: 30 };

const grain = (count: number): RewardEntry => ({ type: 0, id: GRAIN, count });
const records = slice('conquestRecords', (): Sproto['plunderCity_challenge_data'][] => []);
const cities = Object.keys(PlunderCityConfig).map(Number);

/**
 * The base has no buff. Elsewhere it shifts by one with each day, and 0 stands for none: with
 * three rows, city 5 has (5 + 3) % 4 = 0 on day 3 and 1 on day 4.
 */
const buffOf = ({ openDay }: GameServer, city: number): number =>
  city === base ? 0 : (city + openDay) % (rowsOf(PlunderCityNameConfig).length + 1);

function describeOccupant(actor: Actor, game: GameServer): Sproto['plunderCity_occupant'] {
  const { id: guildID, name: guildName } = guildOf({ actor });
  const { id, name, serverId: server } = actor;
  const { sex, shows } = lookOf(actor);
  const forces = amountOf({ actor }, FORCES);
  return { id, name, server, guildID, guildName, power: powerSeen(actor, game), forces, sex, shows };
}

function describeCity(server: GameServer, id: number): Sproto['plunderCity_city'] {
  const innerList = occupants(server, id).map(({ inner, actor }) => ({
    id: inner,
    data: describeOccupant(actor, server),
  }));
  return { id, buff: buffOf(server, id), innerList };
}

function describeOwn(player: Player): Sproto['plunderCity_person'] {
  const { score, challenges, tasks, takenAt } = standing(player);
  return {
    grain: amountOf(player, GRAIN),
    forces: amountOf(player, FORCES),
    order: amountOf(player, ARMYORDER),
    scoreCum: score,
    challenNum: challenges,
    produce: player.server.time - takenAt >= produceTime ? 1 : 0,
    tasks,
  };
}

const isIn = ({ server, actor }: Player): boolean => participants(server).has(actor);

/**
 * Without a list of cities this refreshes only the player's own part.
 */
function tellStart(player: Player, citylist?: Sproto['plunderCity_city'][]): void {
  player.push('sc_plunderCity_init', { status: 1, id: standing(player).city, person: describeOwn(player), citylist });
}

function tellAll(player: Player): void {
  tellStart(
    player,
    cities.map((city) => describeCity(player.server, city)),
  );
}

const toldUntil = perServer(({ time }) => ({ time }));

/**
 * Tells those whose city has just brought in something: they cannot know since when it gathers. On a new day other cities
 * are rich.
 */
function tellProduce(server: GameServer): void {
  // The old time must be read before the next line overwrites it: the two are the ends of the span
  // that this tick covers.
  const { time: before } = toldUntil(server);
  toldUntil(server).time = server.time;
  for (const player of server.playing.filter(isIn)) {
    const at = standing(player).takenAt + produceTime;
    // The span is open at its start and closed at its end, so a moment falls into one tick only.
    // Produce ready at 1200 is told by the tick at 1210 if the one before was at 1190, and not by
    // the next.
    if (before < at && at <= server.time) tellStart(player);
  }
  // The buffs depend on the day, so the cities are sent again although nobody has moved.
  if (server.daysSince(before) > 1) tellCities(server, cities);
}

function tellOwn(player: Player): void {
  player.push('sc_plunderCity_updatePerson', { person: describeOwn(player), id: standing(player).city });
}

function tellCities(server: GameServer, changed: Iterable<number>): void {
  const watching = server.playing.filter(isIn);
  // The set lets callers name a city twice, as decide does when the rival stays where he was.
  for (const id of new Set(changed)) {
    pushToAll(watching, 'sc_plunderCity_updateCity', { city: describeCity(server, id) });
  }
}

/** Refuses a player who has not joined, or comes outside of the opening hours. */
function check(player: Player): void {
  // The order settles which answer a player gets: a locked function first, then the hours, then
  // that he has not joined.
  refuseLocked(player, place.function);
  if (!isConquestOpen(player.server.time)) player.refuse('活动未开启');
  if (!isIn(player)) player.refuse('请先进入攻城略地');
}

/** The reward for an earlier week waits until he comes back. */
function rewardEarlier(player: Player): void {
  const own = standing(player);
  const rewards = worthOf(own.earlierPlace, PlunderRankRewardConfig);
  const text = `您在攻城略地中名列第${own.earlierPlace}名，奖励请查收。`;
  if (rewards.length) deliver(player.server, player.actor, { title: '攻城略地奖励', text, rewards });
  // Set back to 0 so that the next entry or new day does not deliver the same reward again.
  own.earlierPlace = 0;
}

function buy(player: Player, id: number, limit: number, price: RewardEntry, count: number) {
  check(player);
  // The limit holds for what he would own afterwards: with 200 allowed and 100 held, 100 more are
  // sold and 101 are refused.
  if (amountOf(player, id) + count > limit) player.refuse('超出上限');
  exchange(player, [price], [{ type: 0, id, count: 1 }], count);
  tellOwn(player);
  return { ret: true };
}

/**
 * Without an inner city a player gets only what the base brings in. Members of his guild in the same city raise the
 * income.
 */
function produceOf({ server, actor }: Player): RewardEntry[] {
  const { city, inner } = standing({ actor });
  // Standing in a city is not enough to live off it. Until he holds a place there, the base is the
  // source.
  const source = inner ? city : base;
  const { id } = guildOf({ actor });
  // The guild's id is tested as well, or players without a guild would count each other as
  // fellows.
  const fellows = occupants(server, source).filter((one) => one.actor !== actor && id && guildOf(one).id === id).length;
  // In percent: two fellows at a mark of 5 and a buff of 10 make 20, so 50 of something become 60.
  // The base gives no bonus at all.
  const bonus = source === base ? 0 : fellows * unionMark + (PlunderCityNameConfig[buffOf(server, source)]?.res ?? 0);
  return PlunderCityConfig[source]!.produce.map((one) => ({
    ...one,
    count: Math.floor(one.count * (1 + bonus / 100)),
  }));
}

function takeProduce(player: Player) {
  check(player);
  const own = standing(player);
  const { time } = player.server;
  if (time - own.takenAt < produceTime) player.refuse('暂无产出');
  // Not below 0, in case he already holds more than the limit; the grain given would be negative
  // otherwise.
  const room = Math.max(0, liangcaoLimt - amountOf(player, GRAIN));
  give(
    player,
    produceOf(player).map((one) => (one.id === GRAIN ? grain(Math.min(one.count, room)) : one)),
  );
  // The wait starts anew from now. Who comes after an hour gets one yield, not three.
  own.takenAt = time;
  own.score += points.produce;
  tellOwn(player);
  return { ret: true, time };
}

function takeTask(player: Player, id: number) {
  check(player);
  const own = standing(player);
  const task = PlunderTaskConfig[id] ?? player.refuse('没有这个任务');
  if (own.tasks.includes(id)) player.refuse('奖励已领取');
  // Tasks count either fights or points; both start again with the week.
  const progress = task.type === countsChallenges ? own.challenges : own.score;
  if (progress < task.condition) player.refuse('任务未完成');
  give(player, task.Reward);
  own.tasks.push(id);
  return { ret: true };
}

/** From city to city over roads that are there. */
function goTo(player: Player, [from, ...way]: readonly number[]): void {
  const own = standing(player);
  // The first step is checked from the city where he stands, each later one from the step before.
  // For 1, 2, 5 that is 1 to 2, then 2 to 5.
  const isRoad = way.every((to, step) => PlunderCityConfig[step ? way[step - 1]! : own.city]?.nearby.includes(to));
  const to = way.at(-1);
  // An empty way would pass as a road, so the missing goal is tested too. A round trip back to the
  // start is refused.
  if (from !== own.city || to === undefined || to === from || !isRoad) player.refuse('道路不通');
  const needed = neddBingli || 1;
  // The base is exempt, so a player without forces can still go home to raise new ones.
  if (to !== base && amountOf(player, FORCES) < needed) player.refuse(`兵力需大于等于${needed}才可迁城`);
  pay(player, [grain(liangcaiCost * way.length)]);
  // Leaving a city gives up the place held there, which is why the city he left is told as well.
  Object.assign(own, { city: to, inner: 0 });
  tellOwn(player);
  tellCities(player.server, [from, to]);
}

function hold(player: Player, inner: number): void {
  const own = standing(player);
  // The base has no places to hold and shares its answer with the player who already has one.
  if (own.city === base || own.inner) player.refuse('已经占领一座内城，不可占领新的内城');
  if (!freeInner(player.server, own.city).includes(inner)) player.refuse('内城已被占领');
  own.inner = inner;
  tellOwn(player);
  tellCities(player.server, [own.city]);
}

function note(actor: Actor, record: Sproto['plunderCity_challenge_data']): void {
  const all = records({ actor });
  all.unshift(record);
  // The newest record stands first, so cutting from index 30 drops the oldest.
  all.splice(keptRecords);
}

/**
 * Forces stop at 0: who has 20 and loses 30 is left with none.
 */
const lose = (owner: Owner, forces: number): void =>
  setMoney(owner, FORCES, Math.max(0, amountOf(owner, FORCES) - forces));

/** The loser is thrown out of the city, and the winner takes his place if he has none. */
function decide(player: Player, rival: Actor, { city, inner }: { city: number; inner: number }, isWin: boolean): void {
  // Only the attacker gets points and a counted challenge. If he wins, he gains 20 points and
  // loses 10 forces, the rival loses 30; if he loses, he gains 5 and loses 30, the rival 10.
  const [own, theirs] = [standing(player), standing({ actor: rival })];
  const { server, actor } = player;
  own.challenges++;
  own.score += isWin ? points.victory : points.defeat;
  lose(player, isWin ? losses.victory : losses.defeat);
  lose({ server, actor: rival }, isWin ? losses.defeat : losses.victory);
  const record = { iswin: isWin, time: server.time };
  note(actor, { ...record, name: rival.name, initiative: true });
  note(rival, { ...record, name: actor.name, initiative: false });
  // The place is the one from the start of the battle. A rival who has moved since then is not
  // thrown out of where he stands now.
  if (isWin && theirs.city === city && theirs.inner === inner) Object.assign(theirs, { city: base, inner: 0 });
  // This has to follow the line above, which empties the place. It stays taken if someone else
  // holds it by now, and the winner then gets nothing.
  const isFree = freeInner(server, city).includes(inner);
  if (isWin && isFree && own.city === city && !own.inner) own.inner = inner;
  tellOwn(player);
  const other = server.playerOf(rival);
  if (other) tellOwn(other);
  // A loser who was thrown out stands at the base now, so both cities are told.
  tellCities(server, [city, theirs.city]);
}

function attack(player: Player, id: number): void {
  const { server, actor } = player;
  const { city } = standing(player);
  const others = occupants(server, city).filter((one) => one.actor !== actor);
  const target = others.find((one) => one.actor.id === id) ?? player.refuse('对方已离开');
  if (city === base) player.refuse('据点属于中立区域，不可战斗');
  const guild = guildOf(player).id;
  // An id of 0 means no guild: two players without one may fight.
  if (guild && guild === guildOf(target).id) player.refuse('同联盟要和气生财');
  if (!amountOf(player, FORCES)) player.refuse('兵力不足');
  const order = { type: 0, id: ARMYORDER, count: 1 };
  stake(player, [order]);
  tellOwn(player);
  // Kept from before the battle, because standing may belong to a new week once it ends.
  const { week } = standing(player);
  enterDungeon(player, {
    type: FightType.Gcld,
    instance: place.instance,
    foes: [target.actor],
    // The target's inner city comes from the moment of the attack, and decide compares it with
    // where the rival is then.
    end(_, isWin) {
      // A battle that ends after midnight belongs to a week that is over.
      if (isIn(player) && standing(player).week === week) decide(player, target.actor, { city, ...target }, isWin);
      return {};
    },
  });
}

/** Eleven cities, for which everybody fights for a week. */
export const conquest: Feature = {
  requests: {
    cs_plunderCity_enter(player) {
      // Entering answers with ret false where the other requests refuse with a message.
      if (!isOpen(player, place.function) || !isConquestOpen(player.server.time)) return { ret: false };
      raiseRivals(player.server);
      // Asked before join, after which he is in either way. Someone who only opens the map again
      // does not cause news for the others.
      const isNew = !isIn(player);
      join(player.server, player.actor);
      if (isNew) tellCities(player.server, [base]);
      tellAll(player);
      return { ret: true };
    },
    cs_plunderCity_getProduce: takeProduce,
    cs_plunderCity_getTask: (player, { id = 0 }) => takeTask(player, id),
    cs_plunderCity_getForces(player, { count = 0 }) {
      check(player);
      // The place is tested before the price, so elsewhere the answer is about the base even when
      // he lacks grain.
      if (standing(player).city !== base) player.refuse('只有在据点城中，才可补充兵力');
      return buy(player, FORCES, bingliLimt, grain(bingliCost), count);
    },
    cs_plunderCity_getGrain: (player, { count = 0 }) => buy(player, GRAIN, liangcaoLimt, liangcaoPrice[0]!, count),
    cs_plunderCity_getOrder: (player, { count = 0 }) => buy(player, ARMYORDER, junlingLimt, junlingPrice[0]!, count),
    cs_plunderCity_operator(player, { type, id = [] }) {
      check(player);
      // During a battle nothing may change where he stands, since its end decides over the city
      // and the place.
      refuseFighters(player);
      if (type === march) goTo(player, id);
      else if (type === occupy) hold(player, id[0] ?? 0);
      else if (type === challenge) attack(player, id[0] ?? 0);
      else player.refuse('没有这个操作');
      return { result: true };
    },
    cs_plunderCity_getrecord: (player) => ({ record: records(player) }),
    cs_plunderCity_getrank(player) {
      // The whole ranking is kept for his own place at the end: someone in place 130 learns it
      // although the list stops at 100.
      const all = ranked(player.server);
      const ranklist = all.slice(0, shownPlaces).map((actor, index) => {
        const { id, name, serverId: server } = actor;
        const { sex, shows } = lookOf(actor);
        const looks = {
          skin: shows[RoleShowType.Fashion],
          outride: shows[RoleShowType.Ride],
          outtiannv: shows[RoleShowType.God],
        };
        const { score } = standing({ actor });
        return { id, name, rank: index + 1, sex, ...looks, power: powerSeen(actor, player.server), server, score };
      });
      // Who has not joined is not found, and -1 + 1 gives rank 0.
      return { ranklist, rank: all.indexOf(player.actor) + 1 };
    },
  },

  enter(player) {
    if (!isIn(player)) return;
    rewardEarlier(player);
    // Whoever looks at the map sees himself ride home.
    tellOwn(player);
    tellAll(player);
  },

  /** On a Monday everybody begins anew. */
  newDay(player) {
    if (!isIn(player)) return;
    rewardEarlier(player);
    // Whoever looks at the map sees himself ride home.
    tellOwn(player);
    // Sent without the cities: tellProduce sends those on a new day.
    tellStart(player);
  },

  tick(server) {
    // marchOn moves the rivals and answers the cities that this has changed, so a quiet tick
    // pushes no city here.
    tellCities(server, marchOn(server));
    tellProduce(server);
  },

  /** He has fought for some days and stands in a rich city. */
  veteran(player) {
    const { server, actor } = player;
    // The rivals must be there before a place is chosen, and join must come before standing is
    // filled.
    raiseRivals(server);
    join(server, actor);
    const city = 5;
    // With no place free he stands in the city without holding one.
    const inner = freeInner(server, city)[0] ?? 0;
    Object.assign(standing(player), { city, inner, score: 230, challenges: 7, tasks: [1] });
    // Emptied in place, so that a second run does not add six more records to the first.
    records(player).splice(0);
    const others = ranked(server).filter((one) => one !== actor);
    for (const [index, { name }] of others.slice(0, 6).entries()) {
      // From the oldest to the newest, since note puts each in front: the first lies 28,000 back,
      // the sixth 8,000. The first and fourth are defeats, the others victories.
      note(actor, { iswin: index % 3 > 0, time: server.time - 4000 * (7 - index), name, initiative: index % 2 === 0 });
    }
  },
};
