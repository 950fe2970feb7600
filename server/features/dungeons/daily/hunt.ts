/*
 * Offers three opponents scaled to the player's power and keeps a stock of tries that refills with
 * time. No timer runs for the refill: whatever needs the number of tries first goes through one
 * function that credits those due. Opponents are stored as a few numbers and built again when they
 * are shown or fought. After each fight the record is written, new opponents are chosen and the
 * client is told everything.
 */
import { hunt as place } from '../../../../sample/dungeons/daily';
import { WildBaseConfig, WildLevelConfig, WildRewardConfig } from '../../../../sample/tables/dailyDungeons';
import { FightType } from '../../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import { strangerWith } from '../../../battle/strangers';
import type { Feature } from '../../../game/feature';
import { type Player, slice } from '../../../game/Player';
import { dailySlice, nothingOwed } from '../../../game/terms';
import { pay } from '../../../goods/trade';
import { levelOf } from '../../character';
import { refuseLocked } from '../../functions';
import { powerOf } from '../../strength';

const theFunction = 1000;
const mostTries = 10;
/** Seconds after which a try comes back. */
const recovery = 1800;
const mostRecords = 20;
/** Shares of the player's power, by grade of the opponent. */
const shares = [0.7, 0.85, 1];

interface Target {
  /** The number from which the bot is made again. */
  number: number;
  grade: number;
  /**
   * The power aimed at, fixed when the target was chosen; later growth of the player does not
   * change it.
   */
  wanted: number;
  level: number;
}

interface Fight {
  win: number;
  name: string;
  time: number;
  rewards: RewardEntry[];
}

/**
 * A since of 0 does no harm, because nothing is credited while all tries are there.
 */
const hunting = slice('hunt', () => ({
  left: mostTries,
  /** When the next try began to recover. */
  since: 0,
  targets: [] as Target[],
  fights: [] as Fight[],
}));

const bought = dailySlice('huntTries', () => ({ count: 0 }), nothingOwed);

const opponentOf = ({ wanted, level, number }: Target) => strangerWith(wanted, level, number);

/** With all tries that have come back by now. */
function today(player: Player) {
  const own = hunting(player);
  const { time } = player.server;
  // With 7 left, since 1000 and time 5000, two tries are due: left becomes 9 and since 4600. The
  // other 400 seconds go on counting towards the next try, which would be lost if since were set
  // to the present.
  const back = Math.min(mostTries - own.left, Math.floor((time - own.since) / recovery));
  if (back > 0) Object.assign(own, { left: own.left + back, since: own.since + back * recovery });
  return own;
}

function findTargets(player: Player): void {
  const level = levelOf(player.actor);
  const power = powerOf(player.actor);
  // Three numbers in a row, so that the opponents of one list differ in theirs.
  const first = Math.floor(Math.random() * 1000);
  hunting(player).targets = shares.map((share, at) => ({
    number: first + at,
    grade: at + 1,
    wanted: Math.round(power * share),
    level,
  }));
}

function counts(player: Player) {
  const { left, since } = today(player);
  // cooltime is the moment when the next try comes back, not a duration, and 0 when none is
  // missing.
  return { buycount: bought(player).count, cooltime: left < mostTries ? since + recovery : 0, leftcount: left };
}

function targets(player: Player) {
  return hunting(player).targets.map((target) => {
    const actor = opponentOf(target);
    return { name: actor.name, power: powerOf(actor), level: levelOf(actor), sex: actor.sex, type: target.grade };
  });
}

const tellCounts = (player: Player) => player.push('sc_wild_update_count', counts(player));
const tellTargets = (player: Player) => player.push('sc_wild_update_target', { targetlist: targets(player) });

function tellAll(player: Player): void {
  // Existing targets are kept, so asking again or coming back does not replace them.
  if (!hunting(player).targets.length) findTargets(player);
  player.push('sc_wild_init_info', {
    ...counts(player),
    targetlist: targets(player),
    recordlist: hunting(player).fights,
  });
}

function fight(player: Player, target: Target): void {
  const opponent = opponentOf(target);
  const { reward } = WildRewardConfig[levelOf(player.actor)] ?? { reward: [] };
  const factor = WildLevelConfig[target.grade]?.rewardrate ?? 1;
  enterDungeon(player, {
    type: FightType.Wild,
    instance: place.instance,
    scene: place.ground,
    foes: [opponent],
    end(_, isWin) {
      // Credits the tries due before one is taken, so that the test for a full stock sees the true
      // number.
      const own = today(player);
      // Recovery starts with the first missing try. If some were missing already, the running one
      // goes on undisturbed.
      if (own.left >= mostTries) own.since = player.server.time;
      own.left--;
      // Each count is rounded down: 5 at a rate of 1.5 gives 7. A defeat brings nothing but still
      // costs the try.
      const rewards = isWin ? reward.map((one) => ({ ...one, count: Math.floor(one.count * factor) })) : [];
      own.fights.unshift({ win: Number(isWin), name: opponent.name, time: player.server.time, rewards });
      // The newest fight stands first, so cutting the list here drops the oldest.
      own.fights.splice(mostRecords);
      findTargets(player);
      tellAll(player);
      return { rewards };
    },
  });
}

/** Opponents who guard treasures. Tries come back by themselves. */
export const hunt: Feature = {
  requests: {
    cs_wild_get_info: tellAll,
    // Changing opponents costs neither money nor a try.
    cs_wild_change_target(player) {
      findTargets(player);
      tellTargets(player);
    },
    cs_wild_challenge(player, { index = 0 }) {
      refuseLocked(player, theFunction);
      refuseFighters(player);
      // index counts from 1; the default 0 finds no target and is refused below.
      const target = hunting(player).targets[index - 1];
      if (!target) player.refuse('对手已变更');
      if (today(player).left < 1) player.refuse('挑战次数不足');
      fight(player, target);
    },
    cs_wild_buy_challenge_count(player) {
      const own = today(player);
      if (bought(player).count >= WildBaseConfig.maxcount) player.refuse('购买次数已达上限');
      if (own.left >= mostTries) player.refuse('挑战次数已达上限');
      pay(player, WildBaseConfig.cost);
      bought(player).count++;
      // since stays as it is, so a purchase does not delay the try that is recovering.
      own.left++;
      tellCounts(player);
    },
  },

  enter: tellAll,
  newDay: tellCounts,

  veteran(player) {
    const { time } = player.server;
    const rewards = [...WildRewardConfig[80]!.reward];
    // Victory, defeat, victory, from the newest to the oldest; the defeat has no rewards.
    const fights = ['太史慈', '夏侯惇', '名字很长的对手'].map((name, at) => ({
      name,
      win: (at + 1) % 2,
      time: time - 5000 * (at + 1),
      rewards: at % 2 ? [] : rewards,
    }));
    Object.assign(hunting(player), { left: 4, since: time, fights });
  },
};
