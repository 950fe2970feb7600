/*
 * Keeps the books that a player has activated and takes them through strengthening, refining,
 * infusing and rerolling. The plain steps share one wrapper, grow, which finds the book, runs the
 * step and tells the result. Each step makes its checks and pays before it changes the book, so a
 * refusal leaves the book untouched. The books for battle are a separate list of ids, which is
 * replaced as a whole.
 */
import * as tables from '../../../sample/tables/books';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import * as rules from '../../../src/role_growth/dunshu/bookRules';
import type { BookStepRow } from '../../../src/role_growth/dunshu/tables';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { itemCount } from '../../goods/bag';
import { anyOf } from '../../goods/luck';
import { pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { tellStrength } from '../strength';
import { ownBooks } from './ownBooks';

type Book = rules.BookGrowth;

/**
 * A book counts as activated once its record stands in owned, even with all levels at 0.
 */
const newBook = (id: number): Book => ({
  id,
  stengthenLv: 0,
  refineLv: 0,
  refineExp: 0,
  xilianAttrs: [],
  zhuLingLv: 0,
  zhuLingExp: 0,
});

/**
 * The attribute list is copied, so the message does not share the array that the book holds.
 */
const recordOf = (book: Book) => ({
  id: book.id,
  level: book.stengthenLv,
  refine: book.refineLv,
  refinenum: book.refineExp,
  honeattr: [...book.xilianAttrs],
  inject: book.zhuLingLv,
  injectnum: book.zhuLingExp,
});

function tell(player: Player, book: Book): void {
  player.push('sc_dunshu_update', { data: recordOf(book) });
  tellStrength(player);
}

function payStep(player: Player, cost: readonly RewardEntry[] | undefined): void {
  if (!cost?.length) player.refuse('已达到最高等级');
  pay(player, cost);
}

/** The level and the steps within it after one more step. */
function stepOn({ exp = 0, proexp = 0 }: BookStepRow, level: number, steps: number): [level: number, steps: number] {
  // The steps are counted and not the points. If a step is worth 20 and the level needs 100, the
  // fourth step gives [level, 4] and the fifth [level + 1, 0].
  return (steps + 1) * exp >= proexp ? [level + 1, 0] : [level, steps + 1];
}

function activate(player: Player, id: number): Book {
  const { owned } = ownBooks(player);
  const cost = tables.newdunshuListConfig[id]?.actreward;
  // An id without a price is refused with the same words as a book that is owned already;
  // otherwise a second activation would overwrite a grown book.
  if (!cost || owned[id]) player.refuse('无法激活');
  pay(player, cost);
  return (owned[id] = newBook(id));
}

function strengthen(player: Player, book: Book): void {
  payStep(player, rules.strengthRow(tables, book)?.cost);
  book.stengthenLv++;
}

function refine(player: Player, book: Book): void {
  // Past the last level the empty row has no cost, so payStep refuses before stepOn could compare
  // 0 with 0 and raise the level.
  const row: BookStepRow = rules.refineRow(tables, book) ?? {};
  payStep(player, row.cost);
  [book.refineLv, book.refineExp] = stepOn(row, book.refineLv, book.refineExp);
}

function infuse(player: Player, book: Book): void {
  // Infusing opens only when refining is complete, whatever the strengthening level is.
  if (!rules.isRefined(tables, book)) player.refuse('精炼满级开启!');
  const row: BookStepRow = rules.injectRow(tables, book) ?? {};
  payStep(player, row.cost);
  [book.zhuLingLv, book.zhuLingExp] = stepOn(row, book.zhuLingLv, book.zhuLingExp);
}

function drawAttribute(quality: number): Attribute {
  const [type, ranges] = anyOf(Object.entries(tables.newdunshuxiliannumConfig[quality] ?? {}));
  const { min, max } = anyOf(ranges!);
  // Both ends can be drawn: for 10 to 12 the random part is 0, 1 or 2. The type is a key of the
  // table and so a string, which has to become a number again.
  return { type: Number(type), value: min + Math.floor(Math.random() * (max - min + 1)) };
}

/** Rows count from 1. Those that are locked stay, and one must be left to change. */
function reroll(player: Player, book: Book, rows: readonly number[]): void {
  const { quality = 0 } = tables.newdunshuListConfig[book.id] ?? {};
  const { newdunshuBaseConfig: base } = tables;
  const old = book.xilianAttrs;
  // The first reroll takes the number of rows from the quality of the book; later ones keep the
  // number that is there.
  const count = old.length || (base.xlnum?.[quality] ?? 0);
  const locked = new Set(rows);
  if (locked.size >= count) player.refuse('不可将全部属性锁定');
  // A set smaller than the list means that a row was named twice. Row 0 and rows past the end find
  // no attribute and are refused here too.
  if (locked.size < rows.length || rows.some((row) => !old[row - 1])) player.refuse('没有这条属性');
  pay(
    player,
    rules.rerollCost(base, locked.size, (item) => itemCount(player, item)),
  );
  // Locked rows keep their places: with row 2 locked, at 1 takes over old[1] and the other places
  // are drawn anew.
  book.xilianAttrs = Array.from({ length: count }, (_, at) => (locked.has(at + 1) ? old[at]! : drawAttribute(quality)));
}

function wear(player: Player, ids: readonly number[]): void {
  const own = ownBooks(player);
  if (ids.length > rules.bookSlots || new Set(ids).size < ids.length) player.refuse('选择已满');
  if (ids.some((id) => !own.owned[id])) player.refuse('遁书未激活!');
  // The new list replaces the old one, so an empty request takes all books off.
  own.worn = [...ids];
  player.push('sc_dunshu_equip_update', { data: ids.map((id) => ({ id })) });
}

function bookOf(player: Player, id: number): Book {
  refuseLocked(player, DeblockingType.TYPE_2122);
  return ownBooks(player).owned[id] ?? player.refuse('遁书未激活');
}

/**
 * Turns a step into a request handler. The reply is reached only if neither bookOf nor the step
 * refuses.
 */
const grow =
  (step: (player: Player, book: Book) => void) =>
  (player: Player, { id = 0 }: { id?: number }) => {
    const book = bookOf(player, id);
    step(player, book);
    tell(player, book);
    return { ret: true };
  };

/** Books of battle skills are activated, strengthened, refined, rerolled and infused. Three of them go into battle. */
export const books: Feature = {
  requests: {
    cs_dunshu_activate(player, { id = 0 }) {
      refuseLocked(player, DeblockingType.TYPE_2122);
      tell(player, activate(player, id));
      return { ret: true };
    },
    cs_dunshu_strengthen: grow(strengthen),
    cs_dunsh_refine: grow(refine),
    cs_dunsh_inject: grow(infuse),
    cs_dunshu_hone(player, { id = 0, attrlist = [] }) {
      const book = bookOf(player, id);
      reroll(player, book, attrlist);
      tell(player, book);
    },
    cs_dunshu_equip(player, { id: ids = [] }) {
      refuseLocked(player, DeblockingType.TYPE_2122);
      wear(player, ids);
      return { ret: true };
    },
  },

  enter(player) {
    const { owned, worn } = ownBooks(player);
    player.push('sc_dunshu_init', { list: Object.values(owned).map(recordOf), equiplist: worn.map((id) => ({ id })) });
  },

  /** One is refined to its top, others have just begun, and two can still be activated. */
  veteran(player) {
    const own = ownBooks(player);
    const found: readonly Partial<Book>[] = [
      { id: 5, stengthenLv: 38, refineLv: 5, zhuLingLv: 4, zhuLingExp: 3 },
      { id: 2, stengthenLv: 17, refineLv: 3, refineExp: 4 },
      { id: 1, stengthenLv: 60, refineLv: 5, zhuLingLv: 10 },
      { id: 3, refineLv: 1, refineExp: 2 },
    ];
    // The defaults come first, so each entry needs to name only what differs from a new book.
    for (const book of found) own.owned[book.id!] = { ...newBook(book.id!), ...book };
    own.owned[5]!.xilianAttrs = [
      { type: 2, value: 291 },
      { type: 1, value: 1480 },
      { type: 3, value: 212 },
      { type: 6, value: 16 },
      { type: 7, value: 49 },
    ];
    own.worn = [5, 2];
  },
};
