/*
 * Raises a general by levels, stages and potential, and takes all three back on a reset. Each deed
 * finds the general by his dbid, refuses what the tables don't allow, pays, and only then changes
 * him, so a refusal leaves him as he was. Levels and stages alternate: a stage caps the level, and
 * the next stage asks for that cap to be reached. Potential is kept apart from the general, in the
 * player's army by dbid, and therefore has messages of its own.
 */
import {
  HandBookEvolutionConfig,
  HandBookStarConfig,
  PotentialConfig,
  petbaseConfig,
  petLvproConfig,
} from '../../../sample/tables/generals';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { exchange, pay } from '../../goods/trade';
import { amountOf } from '../actor';
import { tellStrength } from '../strength';
import { army, findGeneral, type General, isPlaced, tellGeneral } from './army';
import { spentOn, startAnew } from './returns';
import { qualityOf } from './strength';

const atOnce = 5;
/** The currency that raises them. */
export const training = 9;

const stageOf = (general: General, next = 0) => HandBookEvolutionConfig[qualityOf(general)]?.[general.steps + next];

function raise(player: Player, dbid: number, count: number) {
  const general = findGeneral(player, dbid);
  const { level, petid, star } = general;
  // The stage limits the level only while another stage follows. At the last one the limit is
  // Infinity, and his star alone decides.
  const due = stageOf(general, 1) ? (stageOf(general)?.levelmax ?? Infinity) : Infinity;
  if (level >= due) player.refuse('请先进阶');
  // A step that goes too far is refused whole, not shortened: at level 6 with a limit of 10, five
  // more are refused. Without a row for his star the limit is 0.
  if (level + count > Math.min(due, HandBookStarConfig[petid]?.[star]?.levelmax ?? 0))
    player.refuse('武将等级已达上限');
  // Row n - 1 holds the cost of leaving level n. Five levels from level 1 take rows 0 to 4, the
  // same rows that `spentOn` counts at level 6.
  const steps = (petLvproConfig[qualityOf(general)] ?? []).slice(level - 1, level - 1 + count);
  pay(
    player,
    steps.flatMap(({ cost }) => cost ?? []),
  );
  general.level += count;
  tellStrength(player);
  return { ret: true, exp: amountOf(player, training), level: general.level };
}

function advance(player: Player, dbid: number) {
  const general = findGeneral(player, dbid);
  const row = stageOf(general);
  if (!row || !stageOf(general, 1)) player.refuse('已达最高阶');
  if (general.level < (row.levelmax ?? 0)) player.refuse(`武将达到${row.levelmax}级才能进阶`);
  pay(player, row.stageitem ?? []);
  general.steps++;
  tellStrength(player);
  return { result: true, steps: general.steps, stepNum: 0 };
}

function reset(player: Player, dbid: number) {
  const general = findGeneral(player, dbid);
  if (isPlaced(player, general)) player.refuse('已上阵武将不能重置');
  if (general.level === 1 && !general.steps && !army(player).potential[dbid]) player.refuse('武将无需重置');
  // What was spent is worked out from his level, steps and potential, so this must come before
  // `startAnew` clears them.
  exchange(player, petbaseConfig.wujiangReset ?? [], spentOn(player, general));
  startAnew(player, general);
  tellGeneral(player, general);
  // The entry has been deleted by now, so clients are told 0.
  tellPotential(player, dbid);
  return { ret: true };
}

function awaken(player: Player, dbid: number) {
  const general = findGeneral(player, dbid);
  const { potential } = army(player);
  const level = potential[dbid] ?? 0;
  // The present potential is the index of the next cost: from 0 the first row is paid and he
  // reaches 1. No row means that he is at the top.
  const cost = PotentialConfig[qualityOf(general)]?.[level]?.itemid;
  if (!cost) player.refuse('潜能已达上限');
  pay(player, cost);
  potential[dbid] = level + 1;
  tellStrength(player);
  return { result: true, level: level + 1 };
}

export const tellPotential = (player: Player, dbid: number): void =>
  player.push('sc_herocard_potential_init', { list: [{ dbid, lv: army(player).potential[dbid] ?? 0 }] });

/** A general's levels, stages and potential, and what the player decides about him. */
export const growth: Feature = {
  requests: {
    cs_pet_addexp: (player, { id = 0, type = 0 }) => raise(player, id, type === 1 ? atOnce : 1),
    cs_pet_UpSteps: (player, { id = 0 }) => advance(player, id),
    cs_pet_reborn_hero: (player, { heroid = 0 }) => reset(player, heroid),
    cs_herocard_uppotential: (player, { dbid = 0 }) => awaken(player, dbid),
    cs_pet_setLock(player, { id = 0, lock = false }) {
      findGeneral(player, id).lock = lock;
      return { result: true };
    },
    cs_pet_setDraw(player, { id = 0, draw = false }) {
      findGeneral(player, id).draw = draw;
      return { result: true };
    },
  },

  enter(player) {
    // Object keys are strings, while the message carries dbids as numbers.
    const list = Object.entries(army(player).potential).map(([dbid, lv]) => ({ dbid: Number(dbid), lv }));
    player.push('sc_herocard_potential_init', { list });
  },
};
