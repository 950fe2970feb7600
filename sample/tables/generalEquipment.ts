/*
 * Computes the tables for the generals' gear from the list of pieces. Some go by slot, as for
 * strengthening and refining, others by piece, as for awakening, starring and gilding, which begin
 * at a certain quality. Helpers build the keys and take a callback for the row. In the upgrade
 * tables that table builds, a row holds what its level gives and the price of the next, so the
 * highest has no price.
 */
import { coins, item } from '../entries';
import { generalsGear as pieces } from '../items/gear';
import { pictureOf } from '../items/row';
import type { Sample } from '../types';

const [Life, Attack, Defence, Crit] = [1, 2, 3, 6];
const [strengthening, refining, starring, awakening, recasting] = [200001, 1002021, 1002022, 1002023, 1002024];

const slots = [0, 1, 2, 3];
const upTo = (highest: number) => Array.from({ length: highest + 1 }, (_, level) => level);
/**
 * Counts from 0 to highest inclusive, so table(80, row) has 81 rows.
 */
const table = <Row>(highest: number, row: (level: number) => Row) =>
  Object.fromEntries(upTo(highest).map((level) => [level, row(level)]));
const bySlot = <Row>(row: (slot: number) => Row) => Object.fromEntries(slots.map((slot) => [slot, row(slot)]));

type Piece = (typeof pieces)[number];
/**
 * Pieces below the given quality get no row at all, so readers must be ready to find none.
 */
const byPiece = <Row>(from: number, row: (piece: Piece) => Row) =>
  Object.fromEntries(pieces.filter(({ quality }) => quality >= from).map((piece) => [piece.id, row(piece)]));
/**
 * Taken from the pieces, so a new top quality moves the gilding to itself and makes the former
 * best composable.
 */
const best = Math.max(...pieces.map(({ quality }) => quality));

/** What a slot is best at: weapons and boots attack, the others protect. */
const strongest = (slot: number): number => (slot % 2 ? Defence : Attack);
/**
 * At strength 10, slot 0 gets 30 attack and 200 life, slot 1 gets 30 defence and the same life.
 * Strength 0 gives entries with value 0, not an empty list.
 */
const growth = (slot: number, strength: number) => [
  { type: strongest(slot), value: 3 * strength },
  { type: Life, value: 20 * strength },
];
/**
 * Unlike growth, it does not look at the slot.
 */
const everything = (strength: number) => [
  { type: Life, value: 40 * strength },
  { type: Attack, value: 4 * strength },
  { type: Defence, value: 3 * strength },
  { type: Crit, value: 2 * strength },
];

/** Pieces of one quality make a suit. */
export const heroConfig: Sample<'heroConfig'> = byPiece(0, ({ quality, attrs, name, thing }) => ({
  heroattrs: attrs,
  suitid: quality,
  Qualification: quality,
  compose: quality < best ? 1 : 0,
  reborn: [coins(1000 * quality ** 2), item(strengthening, 2 * quality)],
  model: pictureOf(thing, quality),
  dec: `${name}，名匠所铸，随主将征战四方。`,
}));

/**
 * Keys are qualities, the same numbers that heroConfig writes to suitid.
 */
export const heroeSuitConfig: Sample<'heroeSuitConfig'> = Object.fromEntries(
  upTo(best).flatMap((suit) => {
    const Partid = pieces.filter(({ quality }) => quality === suit).map(({ id }) => id);
    // flatMap removes one layer of brackets, hence the double ones around a pair; a quality
    // without pieces adds nothing.
    return Partid.length ? [[suit, { Partid }]] : [];
  }),
);

/** Each tier contains those below it. */
export const heroSuitConfig: Sample<'heroSuitConfig'> = Object.fromEntries(
  pieces
    .filter(({ slot }) => slot === 0)
    .map(({ quality, name }) => [
      quality,
      Object.fromEntries(
        [2, 3, 4].map((activation) => [
          activation,
          {
            name: `${name.slice(0, 2)}套装`,
            activation,
            Attributes: [
              { type: Attack, value: 20 * quality * activation },
              { type: Life, value: 50 * quality * (8 * activation - 5) },
            ],
          },
        ]),
      ),
    ]),
);

/**
 * The highest level; its row has no price. Below it, the stones rise by one after four levels: one
 * for levels 1 to 4, 20 for level 79.
 */
const strengthened = 80;

/** The first level costs only coins, which a rebirth does not return. */
export const herostrengthenConfig: Sample<'herostrengthenConfig'> = bySlot((slot) =>
  table(strengthened, (level) => ({
    strengthenpro: growth(slot, level),
    ...(level < strengthened && {
      strengthencost: [coins(200 * (level + 1) ** 1.4), ...(level ? [item(strengthening, Math.ceil(level / 4))] : [])],
    }),
  })),
);

/**
 * The highest stage, so rows are 0, 1 and 2.
 */
const awakened = 2;

/**
 * From quality 4 on. A piece of that quality pays 20 for the first stage and 40 for the second,
 * which then has a strength of 96.
 */
export const herostrengShengjieConfig: Sample<'herostrengShengjieConfig'> = byPiece(4, ({ quality, slot }) =>
  table(awakened, (stage) => ({
    strengthenpro: growth(slot, 12 * quality * stage),
    ...(stage < awakened && { strengthencost: [item(awakening, 5 * quality * (stage + 1))] }),
  })),
);

/**
 * The last level. The table is a list without level 0, so level 1 stands at index 0 and
 * refinelevel, not the position, tells the level.
 */
const refined = 30;

/** Pieces come with the first level, which gives nothing yet. Ten steps lead to the next. */
export const heroequiprefineConfig: Sample<'heroequiprefineConfig'> = bySlot((slot) =>
  upTo(refined)
    .slice(1)
    .map((refinelevel) => ({
      refinelevel,
      refinepro: [{ type: strongest(slot), value: 8 * (refinelevel - 1) }],
      refinecost: [item(refining, Math.ceil(refinelevel / 5))],
      starexp: 100,
      singleclick: 10,
    })),
);

const starred = 5;

/**
 * From quality 5 on. Five clicks of 20 fill the 100 points of a star. Quality 5 pays 5 for the
 * first star and 9 for the fifth.
 */
export const heroequipstarConfig: Sample<'heroequipstarConfig'> = byPiece(5, ({ quality }) =>
  table(starred, (star) => ({
    refinepro: everything(quality * star),
    starexp: 100,
    singleclick: 20,
    ...(star < starred && { refinecost: [item(starring, quality + star)] }),
  })),
);

/**
 * The text and the gift state the same bonus and must be changed together. Shares count in
 * hundredths of a percent, so 500 is 5%, while type 21 is a plain number. The ranks are compared
 * with the stage in giftsOfGilding: stage 3 brings the first two gifts.
 */
const gildSkills = [
  { rank: 1, skinname: '金光', describe: '武将命中提升60。', gift: { type: 21, value: 60 } },
  { rank: 3, skinname: '金甲', describe: '武将受到的伤害降低1%。', gift: { type: 13, value: 100 } },
  { rank: 5, skinname: '金身', describe: '武将防御提升5%。', gift: { type: 10, value: 500 } },
];

/**
 * The gift is taken out of the rows, as it serves giftsOfGilding alone. Keys count from 1, and
 * pieces of the best quality have equal rows.
 */
export const TreasureEquipGildSkillConfig: Sample<'TreasureEquipGildSkillConfig'> = byPiece(best, () =>
  Object.fromEntries(gildSkills.map(({ gift: _, ...row }, index) => [index + 1, row])),
);

/** What the skills of a piece give that is gilded up to this stage. */
export const giftsOfGilding = (stage: number) => gildSkills.flatMap(({ rank, gift }) => (rank <= stage ? gift : []));

export const workoutBaseConfig: Sample<'workoutBaseConfig'> = {
  zhenyingAtter: 15,
  zhenyingCost: [item(recasting, 5)],
  berborn: 50,
};
