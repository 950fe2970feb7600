import { rowsOf } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { MathUtils } from '../../core/helpers/MathUtils';
import { ofSteps, sum, times } from '../../shared/growth/attributeSums';
import type { BaguaStageRow, BaguaTables } from './tables';

/** How bagua cards grow. Client and server follow the same rules. */

type List = readonly Attribute[];
type Tables = Partial<BaguaTables>;

export interface BaguaCard {
  readonly type: number;
  strengthLv: number;
  /** Parts that are awakened, with their levels. */
  awakeData: readonly { readonly id: number; readonly level: number }[];
  fuYinLv: number;
  specialLv: number;
  /** Refinements within the level. */
  specialExp: number;
}

export const parts = 8;
const levelsOfStage = 10;
const runesOfStage = 8;

/** Parts go by their place on the ring, from 0 on. */
export const partId = (type: number, place: number): number => 1000 * type + place + 1;

export const strengthStage = ({ strengthLv }: BaguaCard): number => Math.floor(strengthLv / levelsOfStage);
export const runeStage = ({ fuYinLv }: BaguaCard): number => Math.floor(fuYinLv / runesOfStage);
export const isComplete = ({ awakeData }: BaguaCard): boolean => awakeData.length === parts;

/** The level that all parts have reached. */
export const awakeLevel = (card: BaguaCard): number =>
  isComplete(card) ? Math.min(...card.awakeData.map(({ level }) => level)) : 0;

/** The last level, and the last stage. All types share those of the first one. */
export const maxStrength = ({ baguapaiLevelupConfig }: Tables): number =>
  Math.max(0, rowsOf(rowsOf(baguapaiLevelupConfig)[0]).length - 1);
export const maxStage = ({ baguapaiAddtionConfig }: Tables): number => rowsOf(rowsOf(baguapaiAddtionConfig)[0]).length;

/** How far the card can be strengthened with the levels of its parts. */
export function strengthLimit(tables: Tables, card: BaguaCard): number {
  const { addlevel = 0, initiallevel = 0 } = tables.baguapaiBaseConfig ?? {};
  return Math.min(maxStrength(tables), awakeLevel(card) * addlevel + initiallevel);
}

/** 0 for none. */
export function skillOf(tables: Tables, type: number, level: number): number {
  const known = rowsOf(tables.baguapaiSkillConfig?.[type]).filter((row) => row.level <= level);
  const last = known.at(-1);
  return (last ? last.skill?.[0] : tables.baguapaiTypeConfig?.[type]?.skill) ?? 0;
}

// What a card gives

export const ofPart = (tables: Tables, { type, awakeData }: BaguaCard, id: number): Attribute[] =>
  times(tables.baguapaiPartConfig?.[type]?.[id]?.attrs, awakeData.find((part) => part.id === id)?.level ?? 0);

export const ofParts = (tables: Tables, card: BaguaCard): Attribute[] =>
  sum(...card.awakeData.map(({ id }) => ofPart(tables, card, id)));

export const ofStrength = (tables: Tables, { type, strengthLv }: BaguaCard): List =>
  tables.baguapaiLevelupConfig?.[type]?.[strengthLv]?.attrs ?? [];

export const stagesOf = (tables: Tables, type: number): BaguaStageRow[] => rowsOf(tables.baguapaiAddtionConfig?.[type]);

export function ofStages(tables: Tables, card: BaguaCard): Attribute[] {
  const stage = Math.min(strengthStage(card), maxStage(tables));
  return sum(...stagesOf(tables, card.type).flatMap(({ addlevel, attrs }) => (addlevel <= stage ? [attrs] : [])));
}

export const ofRunes = (tables: Tables, { type, fuYinLv }: BaguaCard): List =>
  tables.baguapaiFuyinConfig?.[type]?.[fuYinLv]?.attrs1 ?? [];

/** What each stage of the runes adds, from the first on. */
export const runeGifts = (tables: Tables, type: number): List[] =>
  rowsOf(tables.baguapaiFuyinConfig?.[type])
    .map(({ attrs2 }) => attrs2)
    .filter((gift) => gift !== undefined);

export const ofRuneStages = (tables: Tables, card: BaguaCard): Attribute[] =>
  sum(...runeGifts(tables, card.type).slice(0, runeStage(card)));

export const ofGates = (tables: Tables, { type, specialLv, specialExp }: BaguaCard): Attribute[] =>
  ofSteps(tables.baguapaiQimenConfig?.[type]?.[specialLv], specialExp);

export function ofGateRate(tables: Tables, card: BaguaCard): Attribute[] {
  const rate = tables.baguapaiQimenConfig?.[card.type]?.[card.specialLv]?.attrpower3 ?? 0;
  const raise = ({ type, value }: Attribute) => ({ type, value: MathUtils.Floor((value * rate) / 100) });
  return rate ? ofGates(tables, card).map(raise) : [];
}

const gifts = [ofParts, ofStrength, ofStages, ofRunes, ofRuneStages, ofGates, ofGateRate];

/** One list for each way in which it grows. */
export const attributesOfCard = (tables: Tables, card: BaguaCard): List[] => gifts.map((of) => of(tables, card));
