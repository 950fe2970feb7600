/*
 * Runs an arena whose opponents are generated from a place number and the player's level, not read
 * from other players. Info and challenge requests both go through the daily refresh, which renews
 * the counters kept in the player's slice. A challenge is checked and counted first, then the
 * battle is built, and its end moves the player, holds the rewards and reports the result.
 */
import { FightType } from '../../src/fight/model/constants/FightType';
import { ThingCamp } from '../../src/scene/things/constants/things';
import { Battle } from '../battle/Battle';
import { battlefield, enterBattle, holdRewards, refuseFighters, takeRewards } from '../battle/hall';
import { resultOf, team } from '../battle/lineup';
import { companions, stranger } from '../battle/strangers';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { places } from '../game/places';
import type { Actor } from '../game/World';
import { coins, item } from '../goods/trade';
import { levelOf } from './character';

const instance = 1601;
const battleTime = 120;
const lastPlace = 500;
const daily = 10;

const standing = slice('arena', () => ({ place: lastPlace, best: lastPlace, left: daily, week: 0, day: 0 }));

/**
 * Days 1 to 7 give week 1 and day 8 gives week 2. A new record has day 0, thus week 0.
 */
const weekOf = (day: number) => Math.ceil(day / 7);

function today(player: Player) {
  const own = standing(player);
  const { openDay } = player.server;
  // Both comparisons need the old day, so own.day may be overwritten only after them.
  if (weekOf(own.day) !== weekOf(openDay)) own.week = 0;
  if (own.day !== openDay) own.left = daily;
  own.day = openDay;
  return own;
}

/** Kinds of generals, others at each place; the better ones further up. */
const followers = (place: number): number[] => companions(place, 3 + Math.floor((lastPlace - place) / 125));

/** Whoever holds a place: the higher, the stronger. */
function holderOf(place: number, level: number): Actor {
  // Place 500 adds 0 and place 1 adds 4, so a player of level 40 meets levels 39 to 43.
  const stronger = Math.floor((lastPlace - place) / 100);
  return stranger(place, Math.max(1, level - 1 + stronger), followers(place));
}

/** The first three, and some before the player. */
function placesBefore(place: number): number[] {
  const step = Math.max(1, Math.floor(place / 20));
  // From place 500 the step is 25, which gives 375, 400, 425, 450 and 475. Near the top the steps
  // reach zero or less and repeat the first three; the set and the filter remove those.
  const near = [5, 4, 3, 2, 1].map((steps) => place - steps * step);
  return [...new Set([1, 2, 3, ...near])].filter((other) => other > 0 && other !== place);
}

function challenge(player: Player, place: number): void {
  const own = today(player);
  refuseFighters(player);
  if (own.left < 1) player.refuse('挑战次数不足');
  // The list depends on the place alone, so it is computed again here instead of being remembered
  // from the info request.
  if (!placesBefore(own.place).includes(place)) player.refuse('对手已变更');
  own.left--;
  own.week++;
  const enemy = holderOf(place, levelOf(player.actor));
  const battle = new Battle(player.server, {
    type: FightType.Arena,
    instance,
    scene: battlefield,
    seconds: battleTime,
    isDuel: true,
    // The callback uses battle, which is assigned only when the constructor has returned, so it
    // must not run before that.
    onEnd: (_, isWin) => end(player, battle, enemy, place, isWin),
  });
  battle.add(team(enemy, ThingCamp.Red, places(battlefield, 2), player.server.milliseconds));
  player.afterReply(() => enterBattle(player, battle, 1));
}

function end(player: Player, battle: Battle, enemy: Actor, place: number, isWin: boolean): void {
  const own = standing(player);
  const before = { lastrank: own.place, lastmaxrank: own.best };
  if (isWin) own.place = place;
  own.best = Math.min(own.best, own.place);
  const rewards = isWin ? [coins(1000), item(200001, 10)] : [];
  holdRewards(player, rewards);
  player.push('sc_arena_pk_result', {
    result: isWin ? 1 : 0,
    rewards,
    ...before,
    rank: own.place,
    maxrank: own.best,
    weekpkcount: own.week,
    owner: resultOf(battle, player.actor),
    enemy: resultOf(battle, enemy),
  });
}

export const arena: Feature = {
  requests: {
    cs_arena_info(player) {
      const own = today(player);
      const targets = placesBefore(own.place).map((place) => {
        const { id, name, sex } = holderOf(place, levelOf(player.actor));
        return { id, rank: place, name, sex, job: 1, power: 1000 * (lastPlace - place), petid: followers(place)[0] };
      });
      return { targets, rank: own.place, maxrank: own.best, pkcount: own.left, weekpkcount: own.week };
    },
    // A missing rank becomes 0, which placesBefore filters out, so it is refused.
    cs_arena_pk(player, { rank = 0 }) {
      challenge(player, rank);
      const { left: pkcount, week: weekpkcount } = standing(player);
      return { pkcount, weekpkcount };
    },
    cs_arena_get_reward: takeRewards,
  },
};
