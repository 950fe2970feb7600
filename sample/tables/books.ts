/*
 * Makes the tables of the skill books. What differs from book to book, such as skills, stars and
 * injection, is keyed by book id through `byBook`; page levels and the ranges for rerolling depend
 * on quality alone and go through `byQuality`. In both, quality multiplies the attributes.
 */
import {
  bookInk,
  bookNotes,
  bookPage,
  bookSkill,
  bookSpirit,
  bookStars,
  copyOf,
  type SkillBook,
  skillBooks,
} from '../books';
import { ingots, item } from '../entries';
import { levelRows, strength } from '../growths';
import { pictureOf } from '../items/row';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
const [strengthLevels, injectLevels] = [60, 10];
/**
 * A book of a quality that is not listed here would have no row in the tables keyed by quality.
 */
const qualities = [3, 4, 5, 6];

/**
 * Ten to one to one: 80 gives 800, 80 and 80.
 */
const attributes = (value: number) => strength(10 * value, value, value);

const byBook = <Row>(row: (book: SkillBook) => Row) =>
  Object.fromEntries(skillBooks.map((book) => [book.id, row(book)]));
const byQuality = <Row>(row: (quality: number) => Row) =>
  Object.fromEntries(qualities.map((quality) => [quality, row(quality)]));

/**
 * `xlnum` has zeros at places 0 to 2 and numbers at 3 to 6, the same span as `qualities`.
 */
export const newdunshuBaseConfig: Sample<'newdunshuBaseConfig'> = {
  openId: 0,
  castCD: [10, 20, 30],
  castCD1: 5,
  xlnum: [0, 0, 0, 3, 3, 4, 5],
  xlcost1: [item(bookInk, 1)],
  xlcost2: [ingots(50)],
  freshMoney: [[ingots(20)], [ingots(50)], [ingots(100)], [ingots(200)]],
  xlcolor: [20, 40, 60, 80, 100],
};

/**
 * The skill is the one of level 0, from which the star table goes on.
 */
export const newdunshuListConfig: Sample<'newdunshuListConfig'> = byBook((book) => ({
  id: book.id,
  name: book.name,
  quality: book.quality,
  sort: book.id,
  icon: pictureOf(book.thing, book.quality),
  pic: `eff_ui_pinzhi${book.quality}`,
  atter: attributes(20 * book.quality),
  skill: bookSkill(book, 0),
  actreward: [item(copyOf(book), 1)],
}));

/**
 * Level 12 at quality 5 is worth `attributes(120)` and takes 1 + 2 = 3 pages.
 */
export const newdunshuLvupConfig: Sample<'newdunshuLvupConfig'> = byQuality((quality) =>
  levelRows(
    strengthLevels,
    (level) => ({ attrs: attributes(2 * quality * level) }),
    (level) => item(bookPage, 1 + Math.floor(level / 5)),
  ),
);

/**
 * Each level has its own skill. `proexp` rises by 10 a level without a cap, and the notes by one.
 */
export const newdunshuLvproConfig: Sample<'newdunshuLvproConfig'> = byBook((book) =>
  levelRows(
    bookStars,
    (level) => ({
      level,
      skill: bookSkill(book, level),
      exp: 10,
      proexp: 50 + 10 * level,
      attrpower1: attributes(2 * book.quality),
      attrpower2: attributes(15 * book.quality * level),
    }),
    (level) => item(bookNotes, 1 + level),
  ),
);

/**
 * Here `proexp` stops at 100 from level 6 on, and a further spirit is needed only at each second
 * level.
 */
export const newdunshuZhulingConfig: Sample<'newdunshuZhulingConfig'> = byBook((book) =>
  levelRows(
    injectLevels,
    (level) => ({
      exp: 10,
      proexp: 40 + 10 * Math.min(level, 6),
      attrpower1: attributes(3 * book.quality),
      attrpower2: attributes(25 * book.quality * level),
      attrpower3: 2 * level,
    }),
    (level) => item(bookSpirit, 1 + Math.floor(level / 2)),
  ),
);

/** What a rerolled attribute can be worth, in five ranges. */
const ranges = (most: number) =>
  Array.from({ length: 5 }, (_, range) => ({ min: (most * range) / 5 + 1, max: (most * (range + 1)) / 5 }));

/**
 * Life at quality 4 goes up to 2000, in the ranges 1 to 400, 401 to 800 and so on to 2000. Each
 * top must divide by 5, or the borders become fractions.
 */
export const newdunshuxiliannumConfig: Sample<'newdunshuxiliannumConfig'> = byQuality((quality) => ({
  [Life]: ranges(500 * quality),
  [Attack]: ranges(50 * quality),
  [Defence]: ranges(50 * quality),
  6: ranges(20 * quality),
  7: ranges(20 * quality),
}));
