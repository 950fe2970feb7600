import type { Cost } from '../../core/checks/Checker';
import { Util } from '../../core/helpers/Util';
import type { Sproto } from '../../net/schema';
import type { EquipmentTables, ProgressRow } from './tables';

/** What a rebirth returns. Client and server follow the same rules. */

/** A piece of the bag: its item, the slot for which it was made, and how it has grown. */
export interface GrownPiece {
  id: number;
  slot: number;
  growth: Sproto['equip_attr'];
}

type Tables = Partial<EquipmentTables>;
type Costs = readonly Cost[];

const times = (costs: Costs = [], count: number): Cost[] =>
  costs.map((cost) => ({ ...cost, count: cost.count * count }));

/** Strengthening from the first level on. */
function strengthenMaterial(tables: Tables, { slot, growth }: GrownPiece): Costs {
  const levels = tables.herostrengthenConfig?.[slot];
  const paid = Array.from({ length: growth.strengthen ?? 0 }, (_, level) => level).slice(1);
  return paid.flatMap((level) => levels?.[level]?.strengthencost ?? []);
}

/** The steps of the levels that are complete, and those that were taken since. */
function stepsOf(rows: readonly (readonly [level: number, row: ProgressRow])[], level: number, progress = 0): Costs {
  const reached = rows.filter(([at]) => at <= level);
  return reached.flatMap(([at, { starexp, singleclick, refinecost }]) =>
    times(refinecost, singleclick ? Math.floor((at === level ? progress : starexp) / singleclick) : 0),
  );
}

function refineMaterial(tables: Tables, { slot, growth }: GrownPiece): Costs {
  const rows = tables.heroequiprefineConfig?.[slot] ?? [];
  return stepsOf(
    rows.map((row) => [row.refinelevel, row]),
    growth.refine ?? 0,
    growth.refinexp,
  );
}

function starMaterial(tables: Tables, { id, growth }: GrownPiece): Costs {
  const rows = Object.entries(tables.heroequipstarConfig?.[id] ?? {});
  return stepsOf(
    rows.flatMap(([star, row]) => (row ? [[Number(star), row]] : [])),
    growth.star ?? 0,
    growth.starexp,
  );
}

/** Each kind of goods once. */
export function rebirthReturns(tables: Tables, piece: GrownPiece): Cost[] {
  const returns = [
    ...(tables.heroConfig?.[piece.id]?.reborn ?? []),
    ...strengthenMaterial(tables, piece),
    ...refineMaterial(tables, piece),
    ...starMaterial(tables, piece),
  ];
  return returns.reduce<Cost[]>((sums, entry) => Util.AddRewardList(sums, entry), []);
}

/** Strengthened pieces come first, the best of them before the others. */
export const rebirthOrder = ({ id, growth }: Omit<GrownPiece, 'slot'>): number =>
  id - 10_000_000 * (growth.strengthen ?? 0);

/** Levels as they are shown of pieces that have not grown yet. */
export const shownLevels = ({ strengthen, refine, star }: Sproto['equip_attr'] = {}) => ({
  strengthen: strengthen || 1,
  refine: refine || 1,
  star: star ?? 0,
});
