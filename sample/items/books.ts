/*
 * Turns each entry of `skillBooks` into an item tied to that book, and adds four materials for
 * strengthening books. All rows share one red dot and one window.
 */
import { Unlock } from '../../src/items/unlocks';
import { bookInk, bookNotes, bookPage, bookSpirit, copyOf, skillBooks } from '../books';
import { pictureOf, row } from './row';

/** `RedDot` names who is told when their number changes, `openwindow` where they are used. */
const ofBooks = { RedDot: 70, openwindow: 4030 } as const;

/**
 * `relationsys` and `relationid` tie a copy to its book. The part of the description between the
 * bars gives the skill's name a colour, so its marks must stay whole.
 */
export const bookItems = [
  ...skillBooks.map((book) =>
    row(copyOf(book), book.name, book.quality, `激活遁书后可习得|C:0xF5D061&T:${book.skill}|：${book.deed}。`, {
      icon: pictureOf(book.thing, book.quality),
      relationsys: Unlock.Book,
      relationid: book.id,
      ...ofBooks,
    }),
  ),
  row(bookPage, '遁书残页', 3, '强化遁书所需。', { icon: pictureOf('papers', 3), ...ofBooks }),
  row(bookNotes, '遁甲注疏', 4, '精炼遁书所需。', { icon: pictureOf('slips', 4), ...ofBooks }),
  row(bookInk, '洗墨', 4, '洗练遁书的附加属性所需。', { icon: pictureOf('brush', 4), ...ofBooks }),
  row(bookSpirit, '书灵', 5, '为精炼至顶的遁书注灵所需。', { icon: pictureOf('soul', 5), ...ofBooks }),
];
