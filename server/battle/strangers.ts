import { kinds, lastStar } from '../../sample/generals/list';
import { HandBookEvolutionConfig, petLvproConfig } from '../../sample/tables/generals';
import { levelOf } from '../features/character';
import { army, raiseArmy } from '../features/generals/army';
import { qualityOf } from '../features/generals/strength';
import { powerOf } from '../features/strength';
import { setVigour, vigourOf } from '../features/vigour';
import type { Actor } from '../game/World';
import { honoursOf } from './honours';

/** Ids of bots begin here. */
export const firstId = 5_000_000;
const names = ['夏侯惇', '太史慈', '甘兴霸', '张文远', '马孟起', '黄汉升', '庞令明', '徐公明'];
const qualities = [1, 2, 3, 4, 5, 6];
const highestLevel = 300;
/** Generals have fewer levels than players. */
const lastLevelOfGenerals = Object.keys(petLvproConfig[1] ?? {}).length;

/** A bot for battles between players. The same number always gives the same one. */
export function stranger(number: number, level: number, generals: readonly number[]): Actor {
  const { vip, nobility, headFrames } = honoursOf(level, number);
  const character = { level, vip, nobility, money: {} };
  const slices = { character, headFrames, generals: raiseArmy(generals, Math.min(level, lastLevelOfGenerals)) };
  const name = names[number % names.length]!;
  return { id: firstId + number, account: '', serverId: 1, name, sex: number % 2, job: 1, createdAt: 0, slices };
}

/** Generals of at most that quality, others for each number. */
export function companions(number: number, most: number, count = 3, least = 1): number[] {
  const fitting = kinds.filter(({ quality }) => quality >= least && quality <= most);
  const step = Math.max(1, Math.floor(fitting.length / count));
  return Array.from({ length: count }, (_, at) => fitting[(7 * number + step * at) % fitting.length]!.id);
}

/** Gives the generals of a bot stars and stages that fit its level. */
function season(actor: Actor): Actor {
  for (const [place, general] of army({ actor }).owned.entries()) {
    const steps = Math.floor((levelOf(actor) + 2 * place) / 10);
    const quality = qualityOf(general);
    general.star = Math.min(lastStar(quality), general.star + steps);
    general.steps = Math.min(Object.keys(HandBookEvolutionConfig[quality] ?? {}).length - 1, steps);
  }
  return actor;
}

/** Gives a bot that power, whatever its level and its generals bring. */
export function raiseTo(power: number, actor: Actor): void {
  setVigour(actor, Math.floor((vigourOf(actor) * power) / powerOf(actor)));
}

/** A bot of this level with about that power. */
export function strangerWith(power: number, level: number, number: number): Actor {
  const make = (quality: number, at: number, least = 1) =>
    season(stranger(number, at, companions(number, quality, 5, least)));
  const quality = qualities.find((one) => powerOf(make(one, level)) >= power) ?? qualities.at(-1)!;
  // The strongest lead nobody but good generals.
  const least =
    qualities.find((one) => one <= quality && powerOf(make(quality, highestLevel, one)) >= power) ?? quality;
  const actor = make(quality, level, least);
  raiseTo(power, actor);
  return actor;
}
