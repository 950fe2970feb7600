import { PlunderTaskConfig } from '../../../sample/tables/conquest';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { GameServer } from '../../game/GameServer';
import { perServer, slice } from '../../game/Player';
import { weekOf } from '../../game/times';
import type { Actor } from '../../game/World';
import { amountOf, setMoney } from '../actor';
import { collect, eachOf, sendRest } from '../mail/rest';
import { lastOpenSecond } from './week';

export const base = 1;
/** Seconds in which a city brings in something. */
export const produceTime = 1200;

/** What everybody begins a week with. */
const supplies = { [MoneyConst.FORCES]: 100, [MoneyConst.GRAIN]: 300, [MoneyConst.ARMYORDER]: 10 };

const beginning = () => ({
  city: base,
  /** The inner city that he holds there, 0 for none. */
  inner: 0,
  score: 0,
  challenges: 0,
  /** Tasks whose reward he took. */
  tasks: [] as number[],
  /** Since when his city gathers what it brings in; from the beginning something waits. */
  takenAt: 0,
});

/** How somebody stands in the conquest this week, and the place of an earlier one that was not rewarded yet. */
export const standing = slice('conquest', () => ({ ...beginning(), week: 0, earlierPlace: 0 }));

const fields = perServer(() => ({ week: 0, actors: new Set<Actor>() }));

const byScore = (actors: Iterable<Actor>): Actor[] =>
  [...actors]
    .filter((actor) => standing({ actor }).score > 0)
    .sort((one, other) => standing({ actor: other }).score - standing({ actor: one }).score);

/** Supplies are filled up. Whoever has more keeps it. */
function begin(server: GameServer, actor: Actor, week: number): void {
  Object.assign(standing({ actor }), beginning(), { week });
  for (const [id, supply] of Object.entries(supplies)) {
    const type = Number(id);
    setMoney({ server, actor }, type, Math.max(amountOf({ actor }, type), supply));
  }
}

const tasks = { cs_plunderCity_getTask: eachOf(PlunderTaskConfig, (id) => ({ id })) };

/** Tasks of a week that is over, whose reward nobody took. */
function sendTasks(server: GameServer, actor: Actor): void {
  const { week } = standing({ actor });
  if (actor.account && week)
    sendRest({ server, actor }, '攻城略地任务奖励', [
      { reward: collect({ server, actor }, lastOpenSecond(week), tasks) },
    ]);
}

/** Everybody who takes part. With a new week all of them begin again. */
export function participants(server: GameServer): ReadonlySet<Actor> {
  const field = fields(server);
  const week = weekOf(server);
  if (field.week === week || server !== server.present) return field.actors;
  if (!field.week) field.actors = new Set(server.world.saved.actors.filter(({ slices }) => 'conquest' in slices));
  field.week = week;
  const late = [...field.actors].filter((actor) => standing({ actor }).week !== week);
  for (const [index, actor] of byScore(late).entries()) standing({ actor }).earlierPlace = index + 1;
  for (const actor of late) {
    sendTasks(server, actor);
    begin(server, actor, week);
  }
  return field.actors;
}

export function join(server: GameServer, actor: Actor): void {
  const all = participants(server) as Set<Actor>;
  if (all.has(actor)) return;
  begin(server, actor, weekOf(server));
  all.add(actor);
}

export const ranked = (server: GameServer): Actor[] => byScore(participants(server));

/** Those who hold something in a city; at the base that is everybody who stands there. */
export function occupants(server: GameServer, city: number): { inner: number; actor: Actor }[] {
  const there = [...participants(server)].filter((actor) => standing({ actor }).city === city);
  if (city === base) return there.map((actor, index) => ({ inner: index + 1, actor }));
  const holding = there.map((actor) => ({ inner: standing({ actor }).inner, actor })).filter(({ inner }) => inner > 0);
  return holding.sort((one, other) => one.inner - other.inner);
}
