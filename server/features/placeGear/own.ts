import * as tables from '../../../sample/tables/generalEquipment';
import { ItemConfig } from '../../../sample/tables/items';
import * as treasureTables from '../../../sample/tables/treasures';
import { campSkills, treasureSkills } from '../../../sample/treasures';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { refining, starring } from '../../../src/general_gear/equipment/pieceSteps';
import type { WornPiece } from '../../../src/general_gear/equipment/placeStrength';
import * as strength from '../../../src/general_gear/equipment/placeStrength';
import { campOf } from '../../../src/general_gear/treasure/treasureRules';
import type { Sproto } from '../../../src/net/schema';
import { readAttributes } from '../../../src/shared/growth/attributeSums';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import type { Held } from '../../goods/bag';

type TreasureRecord = Sproto['station_treasure_data'];

const places = 10;

/** What the skills of treasures do in battle. */
const effects = new Map([...treasureSkills, ...campSkills].map(({ id, gives }) => [id, gives]));

/** What belongs to a place of the formation, whoever stands there. */
export interface Place {
  equipment: (Held | null)[];
  treasures: (Held | null)[];
}

/** First the places of the battle line, then those of the assistants. */
export const placeGear = slice('placeGear', () =>
  Array.from({ length: places }, (): Place => ({ equipment: [null, null, null, null], treasures: [null, null] })),
);

export const placeOf = (player: Player, id: number): Place => placeGear(player)[id] ?? player.refuse('阵位不存在');

export const pieceRecord = (piece: Held | null | undefined): WornPiece => ({
  item: { id: piece?.id ?? 0, attrs: piece?.attrs ?? {} },
});

export function treasureRecord(treasure: Held | null | undefined): Sproto['station_treasure_data'] {
  const { quality: _, ...rolled } = treasure?.otherdatas?.type02 ?? {};
  return { ...rolled, id: treasure?.id ?? 0 };
}

const piecesOn = (actor: Actor, place: number): WornPiece[] =>
  (placeGear({ actor })[place]?.equipment ?? []).map(pieceRecord);

const treasuresOn = (actor: Actor, place: number) =>
  (placeGear({ actor })[place]?.treasures ?? []).flatMap((treasure) => (treasure ? treasureRecord(treasure) : []));

/** The best quality of the treasures on a place; 0 without any. */
export const treasureQualityOn = (actor: Actor, place: number): number =>
  Math.max(0, ...treasuresOn(actor, place).map(({ id = 0 }) => ItemConfig[id]?.quality ?? 0));

/** Skills belong to everybody, those of a camp to its own generals. */
function attributesOfTreasure({ id = 0, attrs, skillIds = [], campId = 0 }: TreasureRecord, camp: number): Attribute[] {
  const own = campOf(treasureTables, ItemConfig[id]?.quality ?? 0, campId);
  const skills = [...skillIds, ...(own?.probability1 === camp ? [own.skill] : [])];
  return [...readAttributes(attrs), ...skills.flatMap((skill) => effects.get(skill) ?? [])];
}

/** By refining, stars and gilding. */
const growthOf = (piece: WornPiece, slot: number): Attribute[] => [
  ...[refining, starring].flatMap((track) => track.row(tables, piece, slot)?.refinepro ?? []),
  ...tables.giftsOfGilding(piece.item?.attrs?.goldenInfo?.level ?? 0),
];

/** What a piece of his own camp gives to a general beyond its power. */
function bonusOfCamp(pieces: readonly WornPiece[], camp: number): Attribute[] {
  const rate = tables.workoutBaseConfig.zhenyingAtter / 100;
  return pieces
    .filter(({ item }) => item?.attrs?.zhenying === camp)
    .flatMap((piece) => tables.heroConfig[strength.idOf(piece)]?.heroattrs ?? [])
    .map(({ type, value }) => ({ type, value: Math.floor(value * rate) }));
}

/** What a general of a camp gains on a place. */
export function attributesOfPlaceGear(actor: Actor, place: number, camp: number): Attribute[] {
  const pieces = piecesOn(actor, place);
  return [
    ...strength.attributesOfPlace(tables, pieces),
    ...strength.attributesOfSuits(tables, pieces),
    ...pieces.flatMap(growthOf),
    ...bonusOfCamp(pieces, camp),
    ...treasuresOn(actor, place).flatMap((treasure) => attributesOfTreasure(treasure, camp)),
  ];
}
