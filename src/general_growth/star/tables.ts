import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { RewardEntry } from '../../core/helpers/Util';

type Attributes = readonly Attribute[];
type Costs = readonly RewardEntry[];

export interface StarRow {
  /** The item that is the star. */
  item?: number;
  /** Its type: at each place of the formation there is room for one of each. */
  sort: number;
  /** Quality, 1 to 5. */
  type: number;
  attars?: Attributes;
}

interface StarBase {
  /** By slot: the stars that the general on a place needs to wear a star there. */
  NeedStars: readonly number[];
  /** How many stars the bag holds. */
  Bag: number;
  /** Up to this quality stars are decomposed as they come, if the player likes. */
  Fenjie: number;
  /** What a gaze costs, by tier. */
  cost1: readonly Costs[];
  /** What leads to the highest tier at once: ingots, or an item in their place. */
  moneycost: Costs;
  itemcost: Costs;
  /** The function that opens the souls of stars. */
  starsoulopen: number;
  /** What such a soul costs, as do other talents for it. */
  reset: RewardEntry;
  /** What its rebirth costs, and other kinds of stars for its next star. */
  starsoulreborn: RewardEntry;
  starsoulreset: RewardEntry;
}

/** Stars of the generals: what they are, how they grow, and the souls that strengthen them. */
export interface StarTables {
  NewStarBaseConfig: StarBase;
  /** By item, then by level. */
  NewStarAttrsConfig: Table<Table<StarRow>>;
  /** By quality, then by level: what the next level costs, and what becomes of a star that is decomposed. */
  NewStarLvupConfig: Table<Table<{ promotestar?: Costs; decompose1?: Costs }>>;
  /** By item, then by its stars: what they add, and how many others of the item the next one takes. */
  NewStarStrengthenConfig: Table<Table<{ attrs?: Attributes; cost?: Costs }>>;
  /** By level of growth: what the attributes of stars gain, in hundredths of a percent. */
  NewStarLvGrowConfig: Table<{ attr: number; cost?: RewardEntry }>;
  /** By level of resonance: what red stars gain on top, and how many of them the next level takes. */
  NewStarResonanceGrowConfig: Table<{ attr: number; cost?: number }>;
  /** By stars of a soul: how many stars of each kind the next one takes. */
  NewStarNumGrowConfig: Table<{ numneed: number }>;
  /** By skill, then by level; the first row describes the soul. */
  NewStarSoulConfig: Table<Table<{ icon: string; name: string; text1: string; text2: string }>>;
}

declare module '../../config/tables' {
  interface ConfigTables extends StarTables {}
}
