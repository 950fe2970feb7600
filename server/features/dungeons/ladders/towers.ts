/*
 * Runs two towers with the same code: floors held by fixed rivals, milestone rewards, and a
 * ranking that is paid each week. What differs between them is kept in the `Tower` constants
 * `book` and `job`, which the request handlers pass to the shared functions. Progress comes from
 * the slice `towers`. The book tower also reads the daily slice `trial`, from which a borrowed
 * book strengthens the player's side for a battle.
 */
import {
  bookTower,
  bookTrial,
  demandOf,
  groundOf,
  jobTower,
  type Ladder,
  lastFloor,
  skipPowerOf,
  specialOf,
} from '../../../../sample/dungeons/ladders';
import {
  activity8Config,
  tttLevelConfig,
  tttRankTargetConfig,
  zztLevelConfig,
  zztRankTargetConfig,
} from '../../../../sample/tables/ladders';
import { FightType } from '../../../../src/battle/constants/FightType';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import { rivalWith } from '../../../battle/rivals';
import type { Feature } from '../../../game/feature';
import type { GameServer } from '../../../game/GameServer';
import { type Player, perWorld } from '../../../game/Player';
import { weekOf } from '../../../game/times';
import type { Actor } from '../../../game/World';
import { isRunning } from '../../activities';
import { refuseLocked } from '../../functions';
import { lineOf } from '../../generals/army';
import { rankBy } from '../../people';
import { rewardPlaces } from '../../rankRewards';
import { powerOf } from '../../strength';
import { claim } from './claim';
import { milestones, towers, trial } from './progress';

/**
 * The shared functions take everything that differs from here: `key` picks the progress in the
 * slice, `info` and `ranks` the messages. What only the book tower has is decided by comparing
 * with the constant `book`, so a copy of it would not do.
 */
interface Tower {
  key: 'book' | 'job';
  ladder: Ladder;
  type: FightType;
  levels: typeof tttLevelConfig;
  name: string;
  /** What places in its ranking are worth. */
  places: typeof tttRankTargetConfig;
  info: 'sc_dunshutower_info' | 'sc_transfertower_info';
  ranks: 'sc_dunshutower_rank' | 'sc_transfertower_rank';
}

const book: Tower = {
  key: 'book',
  ladder: bookTower,
  type: FightType.BookTower,
  levels: tttLevelConfig,
  name: '遁书塔排行',
  places: tttRankTargetConfig,
  info: 'sc_dunshutower_info',
  ranks: 'sc_dunshutower_rank',
};
const job: Tower = {
  key: 'job',
  ladder: jobTower,
  type: FightType.ZhuanZhiTower,
  levels: zztLevelConfig,
  name: '转职塔排行',
  places: zztRankTargetConfig,
  info: 'sc_transfertower_info',
  ranks: 'sc_transfertower_rank',
};

/**
 * Rows of a ranking sent to the client; a player's own rank is found beyond them too.
 */
const places = 50;
/** How much more a player's side deals for each star of the book that he tries out. */
const bonusOfStar = 0.05;

/** Who holds a floor. He is always the same. */
const holderOf = ({ ladder }: Tower, floor: number): Actor =>
  rivalWith(demandOf(ladder, floor), ladder.instance + floor);

function tell(player: Player, tower: Tower): void {
  const { top, claimed } = towers(player)[tower.key];
  // At the last floor there is no next holder, and the client gets no enemy.
  const holder = top < lastFloor ? holderOf(tower, top + 1) : undefined;
  const { book: dunshuid, left: times } = trial(player);
  player.push(tower.info, {
    id: top + 1,
    maxlayer: top,
    stagerwards: milestones.map((floor) => Number(claimed.includes(floor))),
    enemy: holder && {
      power: powerOf(holder),
      entitylist: lineOf(holder).map(({ petid }) => petid),
    },
    ...(tower === book && { dunshuid, times }),
  });
}

function fight(player: Player, tower: Tower): void {
  const { ladder, type, levels } = tower;
  refuseLocked(player, ladder.function);
  refuseFighters(player);
  const own = towers(player)[tower.key];
  const floor = own.top + 1;
  if (floor > lastFloor) player.refuse('已通关全部层数');
  // The callback below keeps this same object, so the try is charged where the book was lent.
  const day = trial(player);
  const lent = tower === book ? lentBook(player) : undefined;
  const battle = enterDungeon(player, {
    type,
    instance: ladder.instance + floor,
    scene: groundOf(ladder, floor),
    skipPower: skipPowerOf(ladder, floor),
    foes: [holderOf(tower, floor)],
    special: specialOf(ladder, floor),
    end(_, isWin) {
      // A try is used up by a defeat as well. From 5 left, the fifth battle reaches 0 and puts the
      // book back. Without a borrowed book the count is not touched.
      if (lent && !--day.left) day.book = 0;
      if (isWin) own.top = floor;
      tell(player, tower);
      return { rewards: isWin ? [...levels[floor]!.Award1] : [] };
    },
  });
  // The bonus needs the battle that `enterDungeon` returns, so it is set afterwards. A book with 3
  // stars adds 0.15.
  if (lent) battle.bonus.set(player.actor.id, bonusOfStar * lent.star);
}

/** A borrowed book helps in one battle after the other, until the day's tries are used up. */
function lentBook(player: Player) {
  const { book: lent } = trial(player);
  // Once the activity is over the chosen book stays recorded but lends nothing, and so costs no
  // tries.
  return isRunning(player.server, bookTrial)
    ? Object.values(activity8Config).find((row) => row?.id === lent)
    : undefined;
}

function borrow(player: Player, id: number): void {
  const own = trial(player);
  // Id 0 gives the book back. That skips the checks, so it works after the activity has closed or
  // with no tries left.
  if (id) {
    if (!isRunning(player.server, bookTrial)) player.refuse('活动已关闭');
    if (!Object.values(activity8Config).some((row) => row?.id === id)) player.refuse('没有这本遁书');
    if (!own.left) player.refuse('遁书体验次数不足');
  }
  own.book = id;
  tell(player, book);
}

function claimMilestone(player: Player, { key, levels }: Tower, floor: number): { ret: boolean } {
  // A floor without `Award3` reaches `claim` as undefined and is refused there.
  claim(player, towers(player)[key], floor, levels[floor]?.Award3);
  return { ret: true };
}

/**
 * Asks for no more than a server and its id, so that the weekly payment can rank without a player.
 */
const ranked = (home: Pick<Player, 'server' | 'serverId'>, { key, ranks }: Tower) =>
  rankBy(home, ranks, (actor) => towers({ actor })[key].top);

/**
 * It starts with the current week, so a new record pays nothing until the week changes.
 */
const rewarded = perWorld('towersRewarded', (server) => ({ week: weekOf(server) }));

/** Each Monday places in the rankings are rewarded. */
function rewardWeek(server: GameServer): void {
  const last = rewarded(server);
  const week = weekOf(server);
  if (last.week === week) return;
  // The week is noted before anything is paid. Since this runs on every tick, an error halfway
  // through would otherwise pay the same places again.
  last.week = week;
  // Several actors share a server id; the set makes each server's ranking be paid once.
  for (const serverId of new Set(server.world.saved.actors.map((actor) => actor.serverId))) {
    for (const tower of [book, job]) {
      const best = ranked({ server, serverId }, tower).map(({ actor }) => actor);
      rewardPlaces(server, best, tower.places, tower.name);
    }
  }
}

function tellRanks(player: Player, tower: Tower): void {
  const all = ranked(player, tower);
  const ranks = all.slice(0, places).map(({ actor, value }, at) => ({
    rank: at + 1,
    name: actor.name,
    layer: value,
    power: powerOf(actor),
  }));
  // A player who is not in the ranking gives -1 + 1 = 0, which stands for no rank. The search runs
  // over the whole list, so place 73 is reported though its row is not sent.
  player.push(tower.ranks, { ranks, myrank: all.findIndex(({ actor }) => actor === player.actor) + 1 });
}

/** Two towers of the same kind. In one of them books can be tried out. */
export const towerFloors: Feature = {
  requests: {
    cs_dunshutower_info: (player) => tell(player, book),
    cs_dunshutower_fight: (player) => fight(player, book),
    cs_dunshutower_targetAward: (player, { id = 0 }) => claimMilestone(player, book, id),
    cs_dunshutower_rank: (player) => tellRanks(player, book),
    cs_dunshutower_experience: (player, { id = 0 }) => borrow(player, id),

    cs_transfertower_info: (player) => tell(player, job),
    cs_transfertower_fight: (player) => fight(player, job),
    cs_transfertower_get_reward: (player, { id = 0 }) => claimMilestone(player, job, id),
    cs_transfertower_rank: (player) => tellRanks(player, job),
  },

  enter(player) {
    tell(player, book);
    tell(player, job);
  },
  // Only the book tower shows something that is counted by the day.
  newDay: (player) => tell(player, book),
  tick: rewardWeek,

  veteran(player) {
    Object.assign(towers(player), { book: { top: 17, claimed: [5, 10] }, job: { top: 6, claimed: [] } });
  },
};
