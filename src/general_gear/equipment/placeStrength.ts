import type { Attribute } from '../../core/attr/AttributeData';
import type { Sproto } from '../../net/schema';
import { sum } from '../../shared/growth/attributeSums';
import type { EquipmentTables } from './tables';

/** The attributes that equipment gives a place of the formation. Client and server follow the same rules. */

/** What is worn in a slot; the item is 0 in an empty one. */
export type WornPiece = Sproto['station_equip_data'];
type Tables = Partial<EquipmentTables>;

export const idOf = (piece: WornPiece | undefined): number => piece?.item?.id ?? 0;

/** How many pieces of a suit are worn together. */
export const countOfSuit = (tables: Tables, pieces: readonly WornPiece[], suit: number): number =>
  tables.heroeSuitConfig?.[suit]
    ? pieces.filter((piece) => tables.heroConfig?.[idOf(piece)]?.suitid === suit).length
    : 0;

function suitsOf(tables: Tables, pieces: readonly WornPiece[]): { suit: number; count: number }[] {
  const suits = new Set(pieces.flatMap((piece) => tables.heroConfig?.[idOf(piece)]?.suitid || []));
  return [...suits].map((suit) => ({ suit, count: countOfSuit(tables, pieces, suit) }));
}

/** What a piece gives by itself, by its strengthening and by its awakening. Its slot is that for which it was made. */
function attributesOfPiece(tables: Tables, piece: WornPiece, slot: number): Attribute[] {
  const id = idOf(piece);
  const { strengthen = 0, shengjie = 0 } = piece.item?.attrs ?? {};
  return sum(
    tables.heroConfig?.[id]?.heroattrs,
    tables.herostrengthenConfig?.[slot]?.[strengthen]?.strengthenpro,
    tables.herostrengShengjieConfig?.[id]?.[shengjie]?.strengthenpro,
  );
}

export const attributesOfPlace = (tables: Tables, pieces: readonly WornPiece[]): Attribute[] =>
  sum(...pieces.map((piece, slot) => (idOf(piece) ? attributesOfPiece(tables, piece, slot) : [])));

/** Only the tier of exactly so many pieces counts, not those below it. */
export const attributesOfSuits = (tables: Tables, pieces: readonly WornPiece[]): Attribute[] =>
  sum(...suitsOf(tables, pieces).map(({ suit, count }) => tables.heroSuitConfig?.[suit]?.[count]?.Attributes));

/** Beside their attributes suits have a power of their own, for which all tiers up to the reached one count. */
export function powerOfSuits(tables: Tables, pieces: readonly WornPiece[]): number {
  const tiers = suitsOf(tables, pieces).flatMap(({ suit, count }) =>
    Array.from({ length: count }, (_, below) => tables.heroSuitConfig?.[suit]?.[below + 1]?.power ?? 0),
  );
  return tiers.reduce((total, power) => total + power, 0);
}
