import { worldArena as place } from '../../sample/dungeons/worldArena';
import { txwhBaseConfig, txwhRankReward2Config } from '../../sample/tables/worldArena';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { FightType } from '../../src/battle/constants/FightType';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { escapeMarkup } from '../../src/core/text/escapeMarkup';
import type { Sproto } from '../../src/net/schema';
import { enterDungeon } from '../battle/dungeon';
import { refuseFighters } from '../battle/hall';
import { resultOf } from '../battle/lineup';
import { rivalSeen } from '../battle/rivals';
import { briefly } from '../game/briefly';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perServer, slice } from '../game/Player';
import { renewing } from '../game/terms';
import { lastSecondOf } from '../game/times';
import type { Actor } from '../game/World';
import { coins, give, pay } from '../goods/trade';
import { nobilityOf } from './character';
import { refuseLocked } from './functions';
import { sendMail } from './mail/box';
import { collect, eachOf } from './mail/rest';
import { findOpponent, serverOf, sidesOf } from './matches';
import { frameOf } from './ownFrames';
import { worthOf } from './rankRewards';
import { callOnly, runningEvent } from './schedule';
import { powerOf } from './strength';
import { lookOf } from './wardrobe';

const battleTime = 120;
/** Matches a day that cost nothing, and those from one box to the next. */
const [freeMatches, matchesOfBox] = [10, 5];
const shownPlaces = 50;
const podium = 3;
const keptRecords = 10;
/** Whoever has no more than that is not ranked. */
const leastScore = 100;
/** A victory brings more after others; a defeat costs something. */
const [gain, bonus, mostBonus, loss] = [24, 4, 5, 8];

const merit = (count: number): RewardEntry => ({ type: 0, id: MoneyConst.ArenaKing, count });
const spoils = { won: [merit(40), coins(5000)], lost: [merit(15)] };

const kept = slice('worldArena', () => ({
  day: 0,
  score: 0,
  winsInRow: 0,
  fought: 0,
  bought: 0,
  boxes: 0,
  records: [] as string[],
}));

/** Places are rewarded at midnight, when everybody begins anew. Matches that were bought stay. */
const standing = renewing(kept, {
  isOver: ({ day }, { server }) => day !== server.openDay,
  begin(own, { server }) {
    const bought = own.bought - Math.max(0, own.fought - freeMatches);
    Object.assign(own, { day: server.openDay, score: 0, winsInRow: 0, fought: 0, bought, boxes: 0 });
  },
  owed({ server, actor }, { score }, day, isAgain) {
    const isRanked = score > leastScore && !isAgain;
    const ranking = () => rankingOf(server, day);
    const place = isRanked ? placeIn(briefly(server, `world arena ${day}`, ranking), actor) : 0;
    const boxes = collect({ server, actor }, lastSecondOf(server, day), {
      cs_arenaworld_stage_reward: eachOf(txwhBaseConfig.case, (matches) => ({ index: matches / matchesOfBox })),
    });
    const rewards = [...worthOf(place, txwhRankReward2Config), ...boxes];
    const text = place ? `您在天下武会名列第${place}名，奖励请查收。` : '您在天下武会的宝箱尚未领取，请查收。';
    if (place || boxes.length) sendMail(server, actor, { title: '天下武会奖励', text, rewards });
  },
});

/** Opponents who were found and not fought yet. */
const matched = new WeakMap<Actor, Actor>();

const matchesLeft = (player: Player): number => freeMatches + standing(player).bought - standing(player).fought;
callOnly(ActNoticeType.txwh, (player) => matchesLeft(player) > 0);

// The ranking

interface Ranked {
  actor: Actor;
  score: number;
  power: number;
  serverid: number;
}

/** Number of bots among the best of each day, and their first id. */
const [masters, firstMaster] = [40, 800_000];

function mastersOf(day: number): Ranked[] {
  return Array.from({ length: masters }, (_, at) => {
    const power = 1000 * Math.round(380 * 0.94 ** at);
    const actor = rivalSeen(power, firstMaster + (day % 97) + 11 * at);
    return { actor, power, score: leastScore + 7 * (masters - at), serverid: serverOf(actor) };
  });
}

const playersOf = ({ world }: GameServer): Actor[] =>
  world.saved.actors.filter((actor) => kept.isMade(actor) && kept({ actor }).score > leastScore);

function rankingOf(server: GameServer, day = server.openDay): Ranked[] {
  const players = playersOf(server).map((actor) => ({
    actor,
    score: kept({ actor }).score,
    serverid: actor.serverId,
    // Takes long to find out, and only the best are shown with it.
    get power() {
      return powerOf(actor);
    },
  }));
  return [...players, ...mastersOf(day)].sort((one, other) => other.score - one.score);
}

const placeIn = (ranking: readonly Ranked[], actor: Actor): number =>
  1 + ranking.findIndex((ranked) => ranked.actor === actor);

// What players are told

function tellInfo(player: Player): void {
  const event = runningEvent(player.server, ActNoticeType.txwh);
  const { winsInRow: win, score, bought: buycount } = standing(player);
  const ranking = rankingOf(player.server);
  const targets = ranking.slice(0, podium).map(({ actor, power }, at) => {
    const { id, name, job, sex } = actor;
    return { id, rank: at + 1, power, name, job, sex, shows: lookOf(actor).shows };
  });
  player.push('sc_arenaworld_info', {
    open: event !== undefined,
    endtime: event?.endtime ?? 0,
    win,
    challenge: matchesLeft(player),
    rank: placeIn(ranking, player.actor),
    score,
    targets,
    buycount,
  });
}

function tellBoxes(player: Player): void {
  const { fought: challenge, boxes: reward } = standing(player);
  player.push('sc_arenaworld_stage_rewards', { challenge, reward });
}

function tell(player: Player): void {
  tellInfo(player);
  tellBoxes(player);
}

function tellRanking(player: Player): void {
  const ranking = rankingOf(player.server);
  const list: Sproto['arenaking_rank_data'][] = ranking.slice(0, shownPlaces).map((ranked, at) => {
    const { actor, ...rest } = ranked;
    const { id: dbid, name, sex, job } = actor;
    return { ...rest, dbid, name, sex, job, avatarid: frameOf(actor), stage: at + 1 };
  });
  player.push('sc_arenaworld_rank_list', { list, rank: placeIn(ranking, player.actor) });
}

const inGold = (text: string): string => `|C:0xebc892&T:${text}|`;

function note(player: Player, enemy: Actor, isWin: boolean, change: number): void {
  const { records } = standing(player);
  const name = inGold(escapeMarkup(`${enemy.name}.S${serverOf(enemy)}`));
  const outcome = isWin
    ? `战胜了${name}，获得${inGold(String(change))}积分`
    : `不敌${name}，失去${inGold(String(-change))}积分`;
  records.push(`您${outcome}`);
  if (records.length > keptRecords) records.shift();
  player.push('sc_arenaworld_records', { record: records.at(-1)! });
}

// Matches

function refuseMatch(player: Player): void {
  refuseLocked(player, place.function);
  refuseFighters(player);
  if (!runningEvent(player.server, ActNoticeType.txwh)) player.refuse('活动已结束');
  if (matchesLeft(player) <= 0) player.refuse('匹配次数不足');
}

function match(player: Player): void {
  refuseMatch(player);
  // Whoever has won much meets stronger ones.
  const share = 0.75 + Math.min(0.3, standing(player).score / 1000);
  // Asking again does not bring another opponent.
  const enemy = matched.get(player.actor) ?? findOpponent(player, share, 750_000);
  matched.set(player.actor, enemy);
  player.push('sc_arenaworld_match_back', { success: true, ...sidesOf(player, enemy) });
}

/** Changes the score, and answers by how much. */
function settle(player: Player, isWin: boolean): number {
  const own = standing(player);
  own.fought++;
  own.winsInRow = isWin ? own.winsInRow + 1 : 0;
  const change = isWin ? gain + bonus * Math.min(mostBonus, own.winsInRow - 1) : -Math.min(loss, own.score);
  own.score += change;
  return change;
}

function fight(player: Player): void {
  refuseMatch(player);
  const enemy = matched.get(player.actor) ?? player.refuse('请先匹配对手');
  const battle = enterDungeon(player, {
    type: FightType.ArenaWorld,
    instance: place.instance,
    seconds: battleTime,
    foes: [enemy],
    end(_, isWin) {
      matched.delete(player.actor);
      const change = settle(player, isWin);
      const rewards = isWin ? spoils.won : spoils.lost;
      note(player, enemy, isWin, change);
      return {
        rewards,
        tell() {
          player.push('sc_arenaworld_pk_result', {
            result: Number(isWin),
            score: standing(player).score,
            rewards,
            owner: resultOf(battle, player.actor),
            enemy: resultOf(battle, enemy),
          });
          tell(player);
        },
      };
    },
  });
}

function buy(player: Player): void {
  refuseLocked(player, place.function);
  if (!runningEvent(player.server, ActNoticeType.txwh)) player.refuse('活动已结束');
  const own = standing(player);
  if (own.bought >= (txwhBaseConfig.buytime[nobilityOf(player.actor)] ?? 0)) player.refuse('您的购买次数不足');
  const { id, count } = txwhBaseConfig.price.find(({ num }) => num >= own.bought) ?? player.refuse('您的购买次数不足');
  pay(player, [{ type: 0, id, count }]);
  own.bought++;
  tellInfo(player);
}

/** Those before it that were left are opened with it. */
function openBox(player: Player, box: number): void {
  const own = standing(player);
  if (!txwhBaseConfig.case[matchesOfBox * box]) player.refuse('没有奖励了');
  if (box <= own.boxes) player.refuse('已领取');
  if (own.fought < matchesOfBox * box) player.refuse('未达到条件');
  const opened = Array.from({ length: box - own.boxes }, (_, at) => own.boxes + 1 + at);
  give(
    player,
    opened.flatMap((one) => txwhBaseConfig.case[matchesOfBox * one] ?? []),
  );
  own.boxes = box;
  tellBoxes(player);
}

const wasOpen = perServer(() => ({ isOpen: false }));

/** Everybody learns at once that the arena has opened or closed. */
function followEvent(server: GameServer): void {
  const isOpen = runningEvent(server, ActNoticeType.txwh) !== undefined;
  if (wasOpen(server).isOpen === isOpen) return;
  wasOpen(server).isOpen = isOpen;
  server.playing.forEach(tellInfo);
}

/** The arena of all servers, which opens for some time again and again. */
export const worldArena: Feature = {
  requests: {
    cs_arenaworld_info: tell,
    cs_arenaworld_rank: tellRanking,
    cs_arenaworld_match: match,
    cs_arenaworld_fight: fight,
    cs_arenaworld_buyCnt: buy,
    cs_arenaworld_stage_reward: (player, { index = 0 }) => openBox(player, index),
  },

  enter(player) {
    for (const record of standing(player).records) player.push('sc_arenaworld_records', { record });
  },

  newDay: tell,
  tick: followEvent,

  veteran(player) {
    const enemies = ['马踏匈奴', '江东小霸王孙伯符', '阿斗', '北地枪王'];
    Object.assign(standing(player), { score: 236, winsInRow: 3, fought: 9, bought: 2, boxes: 1, records: [] });
    for (const [at, name] of enemies.entries()) {
      const isWin = at !== 0;
      note(player, { ...rivalSeen(9000, 750_000 + at), name }, isWin, isWin ? gain + bonus * at : -loss);
    }
  },
};
