/*
 * Keeps a player's day at the red cliff: strongholds are fought or swept, the floor's chest is
 * taken, and then the next floor begins. Strongholds are not part of the saved state;
 * `strongholdAt` derives them from floor, lane and position, while `cliff` holds the progress of
 * the lanes and the life that differs from 100 percent. Battles and sweeps both end in `conquer`
 * or `wound`, which write to that record. The way up needs one lane conquered to its last position
 * and then the free chest. `tell` sends the whole state, while `wound` and `takeChest` send just
 * what changed.
 */
import { soldiersOf } from '../../../../sample/campaign';
import {
  defenderOf,
  demandOf,
  floors,
  groundOf,
  instanceOf,
  lanes,
  redCliff as place,
  positions,
} from '../../../../sample/dungeons/redCliff';
import { bossAs } from '../../../../sample/generals/list';
import { HundredBattleConfig, HundredChestConfig, HundredPowerConfig } from '../../../../sample/tables/redCliff';
import { FightType } from '../../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { MoneyConst } from '../../../../src/core/money/MoneyConst';
import { isSeen } from '../../../../src/fb/pass/fog';
import { enterDungeon, type Foes } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import { lifeLeft } from '../../../battle/lineup';
import { strangerWith } from '../../../battle/strangers';
import type { Feature } from '../../../game/feature';
import type { Player } from '../../../game/Player';
import type { Actor } from '../../../game/World';
import { give, pay } from '../../../goods/trade';
import { currency, levelOf } from '../../character';
import { isOpen, refuseLocked } from '../../functions';
import { powerOf } from '../../strength';
import { cliff, mostSouls } from './progress';

const taken = 2;
const lastPosition = positions.length;
/**
 * Bonuses in the tables are parts of ten thousand, so 2500 adds a quarter.
 */
const inTenThousand = 10_000;

/**
 * Either `id` or `rival` is set: `foesOf` takes the rival if there is one and otherwise counts on
 * the `id`.
 */
interface Stronghold {
  x: number;
  y: number;
  name: string;
  power: number;
  lv: number;
  /** Of a general. */
  id?: number;
  /** A bot that looks like a player. */
  rival?: Actor;
}

/**
 * Shared by all players. The key does not contain the power, so the first request for a number
 * decides how strong its bot stays.
 */
const rivals = new Map<number, Actor>();

/** A cached bot of a certain strength: making one takes a while. */
function likenessWith(power: number, number: number): Actor {
  if (!rivals.has(number)) rivals.set(number, strangerWith(power, Math.round(power / 400), number));
  return rivals.get(number)!;
}

/** Generals and likenesses of players hold them by turns, some of them stronger than others. */
function strongholdAt(floor: number, x: number, y: number): Stronghold {
  // Floor 2, lane 3, position 4 gives 234, and 234 % 5 = 4 makes the factor 1.06. Since 100 and 10
  // are multiples of 5, the factor follows from the position alone and lies between 0.94 and 1.06.
  const number = 100 * floor + 10 * x + y;
  const power = Math.round(demandOf(floor, y) * (0.94 + 0.03 * (number % 5)));
  if ((x + y) % 2 === 0) {
    const { id, name } = defenderOf(floor, x, y);
    return { x, y, id, name, power, lv: Math.round(power / 400) };
  }
  // Power and level are read from the finished bot, not from the demand, so the player sees what
  // he will really fight.
  const rival = likenessWith(power, place.instance + number);
  return { x, y, name: rival.name, power: powerOf(rival), lv: levelOf(rival), rival };
}

/**
 * An absent entry means full life and a stored 0 means conquered. This needs `??`: with `||` a
 * conquered stronghold would count as 100 again.
 */
const lifeOf = (player: Player, { x, y }: Stronghold): number => cliff(player).life[`${x}.${y}`] ?? 100;

/**
 * The rival is taken out before the rest is spread, so that his whole actor does not go into the
 * message; only his sex does.
 */
function describe(player: Player, hold: Stronghold) {
  const { rival, ...shown } = hold;
  const blood = lifeOf(player, hold);
  return { ...shown, ...(rival && { sex: rival.sex }), blood, maxBlood: 100, status: blood ? 1 : taken };
}

const progressOf = (player: Player) => cliff(player).progress.map((y, lane) => ({ x: lane + 1, y }));

/**
 * Returns without a refusal where the function is locked, because it also runs when a player
 * enters and when a day begins.
 */
function tell(player: Player): void {
  if (!isOpen(player, place.function)) return;
  const { floor, challenges, resets, isChestTaken, chests, souls } = cliff(player);
  const all = lanes.flatMap((x) => positions.map((y) => strongholdAt(floor, x, y)));
  player.push('sc_chibibattle_init', {
    level: floor,
    currentstronghold: progressOf(player),
    challengetimes: challenges,
    resetcount: resets,
    freeRewardTimes: isChestTaken ? 0 : 1,
    payrewardtimes: chests,
    maxmonstersoul: mostSouls(player).count,
    currentmonstersoul: souls,
    stronghold: all.map((hold) => describe(player, hold)),
  });
}

/** Souls of a victory, with the bonus of a strong defender and of the floor. */
function soulsFor(floor: number, { y, power }: Stronghold): number {
  // Positions count from 1 and table rows from 0. With a base of 100, a bonus of 5000 and a
  // floor's addition of 1000, it is 100 * 1.5 * 1.1 = 165 souls, rounded down once at the end.
  const { basereward, maxpowersec, rewardadd1, rewardadd2 } = HundredPowerConfig[floor]![y - 1]!;
  const bonus = power > maxpowersec[0]! ? rewardadd1 : rewardadd2;
  const own = basereward[0]!.count * (1 + bonus / inTenThousand);
  return Math.floor(own * (1 + HundredChestConfig[floor]!.rewardadd / inTenThousand));
}

const soulsAsReward = (count: number): RewardEntry => ({ type: 0, id: MoneyConst.wildSoul, count });

/** One that stands, and to which the player has found his way. */
function findStanding(player: Player, x: number, y: number): Stronghold {
  const { floor, progress } = cliff(player);
  if (!lanes.includes(x) || !positions.includes(y)) player.refuse('没有这个据点');
  // Lanes count from 1, but `progress` is an array from 0, hence the shift.
  if (!isSeen(x, y, (lane) => progress[lane - 1]!)) player.refuse('需先攻下前一据点');
  const hold = strongholdAt(floor, x, y);
  if (!lifeOf(player, hold)) player.refuse('据点已攻下');
  return hold;
}

const hasChallenges = (player: Player): boolean => cliff(player).challenges < HundredBattleConfig.challengetime;

function refuseTired(player: Player): void {
  if (!hasChallenges(player)) player.refuse('挑战次数不足');
}

/**
 * Records the victory but does not hand out the souls. The caller does so: a battle returns them
 * as its rewards, a sweep gives them itself.
 */
function conquer(player: Player, hold: Stronghold): RewardEntry {
  const { x, y } = hold;
  const own = cliff(player);
  own.life[`${x}.${y}`] = 0;
  // Progress never falls here: if position 2 is conquered when the lane already stands at 3, it
  // stays 3.
  own.progress[x - 1] = Math.max(own.progress[x - 1]!, y);
  const souls = soulsFor(own.floor, hold);
  own.souls += souls;
  const most = mostSouls(player);
  // The record is compared with the sum since the last reset, not with the souls of this one
  // victory.
  most.count = Math.max(most.count, own.souls);
  return soulsAsReward(souls);
}

/** His wounds stay until somebody defeats him. */
function wound(player: Player, hold: Stronghold, life: number): void {
  const { x, y } = hold;
  const own = cliff(player);
  // At least 1 percent stays, because 0 would mark the stronghold as conquered without a victory.
  own.life[`${x}.${y}`] = Math.max(1, Math.round(life));
  // This message carries the number of challenges, too, so callers must count the challenge before
  // they call `wound`.
  player.push('sc_chibibattle_updateStronghold', {
    challengetimes: own.challenges,
    strongholdnode: describe(player, hold),
  });
}

const foesOf = ({ id, power, lv: level, rival, x, y }: Stronghold): Foes =>
  rival ?? { monsters: [bossAs(id!), ...soldiersOf(3 * x + y).slice(0, 2)], power, level };

function challenge(player: Player, x: number, y: number): void {
  refuseLocked(player, place.function);
  refuseFighters(player);
  const own = cliff(player);
  const hold = findStanding(player, x, y);
  refuseTired(player);
  enterDungeon(player, {
    type: FightType.RedCliff,
    instance: instanceOf(own.floor),
    scene: groundOf(own.floor),
    foes: [foesOf(hold)],
    life: lifeOf(player, hold),
    // The challenge is counted when the battle ends, not when it begins. A victory sends
    // everything anew, since progress and souls change with it; after a defeat `wound` sends the
    // one stronghold. A general's troop is looked up under 0, a rival's under his own id.
    end(_, isWin, battle) {
      own.challenges++;
      const rewards = isWin ? [conquer(player, hold)] : [];
      if (isWin) tell(player);
      else wound(player, hold, lifeLeft(battle.lineupOf(hold.rival?.id ?? 0)));
      return { rewards };
    },
  });
}

/** A battle that is not fought: whoever is stronger wins, and a wounded defender is weaker. */
function sweep(player: Player, hold: Stronghold): number {
  refuseTired(player);
  cliff(player).challenges++;
  const life = lifeOf(player, hold);
  // A defender counts with his full power at 100 percent life and with little more than half of it
  // near 0. With 60,000 against 100,000, the advantage is 0.6 and his life falls by 36 to 64. The
  // next sweep has 60,000 / 82,000 = 0.73 and leaves 20, and the third reaches 60,000 / 60,000 = 1
  // and wins.
  const advantage = powerOf(player.actor) / (hold.power * (0.5 + life / 200));
  if (advantage < 1) {
    wound(player, hold, life - 60 * advantage);
    return 0;
  }
  const souls = conquer(player, hold);
  give(player, [souls]);
  return souls.count;
}

/** Up the lane, until the player has no challenges left or wants to stop. */
function sweepOn(player: Player, first: Stronghold, stopsAtStronger: boolean, stopsAtDefeat: boolean) {
  const points: { playerName: string; monsterSoul: number }[] = [];
  const { floor } = cliff(player);
  const own = powerOf(player.actor);
  // The loop has no step of its own: `y` rises after a victory or past a conquered position, and
  // stays after a defeat, so that the same weakened defender is tried again. It ends because each
  // sweep uses up a challenge.
  for (let { x, y } = first; y <= lastPosition && hasChallenges(player); ) {
    const hold = strongholdAt(floor, x, y);
    if (!lifeOf(player, hold)) {
      y++;
      continue;
    }
    // This compares with the defender's full power, so even one who is badly wounded stops the
    // player here if he is stronger when healthy.
    if (stopsAtStronger && hold.power > own) break;
    const monsterSoul = sweep(player, hold);
    points.push({ playerName: hold.name, monsterSoul });
    if (monsterSoul) y++;
    else if (stopsAtDefeat) break;
  }
  return points;
}

/** The way to the chest is open. */
const isThrough = (player: Player): boolean => cliff(player).progress.some((y) => y >= lastPosition);

/** One chest comes with the floor; the others cost more and more. */
function takeChest(player: Player): void {
  const own = cliff(player);
  if (!isThrough(player)) player.refuse('宝箱尚未开启');
  const { show } = HundredChestConfig[own.floor]!;
  if (own.isChestTaken) {
    // The number of chests already bought picks the price, so the first purchase costs entry 0.
    // Past the end of the list there is no price and the request is refused.
    const price = HundredBattleConfig.chestbuyprice[own.chests] ?? player.refuse('已领完!');
    pay(player, [{ type: 0, id: currency.yuanbao, count: price }]);
    own.chests++;
  }
  own.isChestTaken = true;
  give(player, show);
  player.push('sc_chibibattle_updateStronghold', { freeerewardtimes: 0, payrewardtimes: own.chests });
}

/** Strongholds with fresh defenders. */
function beginFloor(player: Player, floor: number): void {
  // `life` must be emptied, because its keys name lane and position but not the floor: a 0 at
  // '1.1' would otherwise count as conquered on the new floor, too. Challenges, resets and souls
  // are kept.
  Object.assign(cliff(player), { floor, isChestTaken: false, chests: 0, progress: lanes.map(() => 0), life: {} });
  tell(player);
}

/** Four floors at the red cliff, with three lanes of strongholds each. */
export const redCliff: Feature = {
  requests: {
    cs_chibibattle_getinfo: tell,
    cs_chibibattle_challenge: (player, { x = 0, y = 0 }) => challenge(player, x, y),
    cs_chibibattle_sweep(player, { x = 0, y = 0 }) {
      refuseLocked(player, place.function);
      refuseFighters(player);
      // After a defeat nothing more is sent, since `wound` has already told the player.
      if (sweep(player, findStanding(player, x, y))) tell(player);
    },
    cs_chibibattle_autoSweep(player, { x = 0, y = 0, stopByHighPower = false, stopByDefeated = false }) {
      refuseLocked(player, place.function);
      refuseFighters(player);
      const first = findStanding(player, x, y);
      // Without this check, a player with no challenges left would get an empty list instead of a
      // refusal.
      refuseTired(player);
      const points = sweepOn(player, first, stopByHighPower, stopByDefeated);
      tell(player);
      return { points };
    },
    cs_chibibattle_getReward(player, { level }) {
      if (level !== cliff(player).floor) player.refuse('宝箱尚未开启');
      takeChest(player);
    },
    cs_chibibattle_enterNextStage(player) {
      refuseFighters(player);
      const { floor, isChestTaken } = cliff(player);
      if (!isThrough(player) || !isChestTaken) player.refuse('尚未通关');
      if (!floors.includes(floor + 1)) player.refuse('已通关');
      beginFloor(player, floor + 1);
    },
    cs_chibibattle_reset(player) {
      refuseFighters(player);
      const own = cliff(player);
      if (own.resets >= HundredBattleConfig.freeresettime) player.refuse('重置次数不足');
      // The count of resets goes on, while `mostSouls` keeps the record of earlier attempts.
      // `beginFloor` clears the rest and tells the player.
      Object.assign(own, { resets: own.resets + 1, challenges: 0, souls: 0 });
      beginFloor(player, 1);
    },
  },

  enter: tell,
  newDay: tell,

  /** On the second floor, with some wounded defenders; those around him were there, too. */
  veteran(player) {
    const { server, serverId } = player;
    const life = { '1.1': 0, '2.1': 0, '2.2': 0, '3.1': 0, '1.2': 64, '2.3': 35 };
    // Progress and life have to agree: the lanes stand at 1, 2 and 1, which are the positions with
    // life 0, and the wounded ones at '1.2' and '2.3' come right after them.
    Object.assign(cliff(player), { floor: 2, challenges: 9, souls: 420, progress: [1, 2, 1], life });
    mostSouls(player).count = 640;
    give(player, [soulsAsReward(860)]);
    const others = server.world.saved.actors.filter((actor) => actor.serverId === serverId && !actor.account);
    others.forEach((actor, at) => {
      // The others get 980, 890, 800 and so on; from the twelfth on it would be negative and
      // becomes 0.
      mostSouls({ actor }).count = Math.max(0, 980 - 90 * at);
    });
  },
};
