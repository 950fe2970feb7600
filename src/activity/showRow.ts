import { flag, list, maybe, number, type Read, type Reader, record, text } from './data/readers';

const groups: Reader<number | readonly number[]> = (value) =>
  typeof value === 'object' ? list(number)(value) : number(value);

/** Where and how an activity is shown, as the server tells it. */
export const showRow = record({
  /** The type whose pages can show it, and which of them does. */
  actType: maybe(number),
  style: maybe(number),
  name: maybe(text),
  /** Picture of its tab. */
  icon: maybe(text),
  /** The picture at the top of its page. */
  img: maybe(text),
  /** The groups in which it is listed; the first one is where a go-to id leads. */
  actGroup: maybe(groups),
  sortValue: maybe(number),
  /** A go-to id that leads to the activity. */
  relationJump: maybe(number),
  /** Its icon on the main screens, and whether that counts down to the end. */
  mainIcon: maybe(text),
  showendtime: maybe(flag),
  /** What heads its ranking; a picture. */
  rankTitle: maybe(text),
  /** It costs money. */
  ischarge: maybe(flag),
  /** The level that it needs. */
  openLV: maybe(number),
  /** Used by some icons and windows only; `rankActId` is the race that belongs to the activity. */
  param: maybe(record({ typeText: maybe(text), openId: maybe(number), rankActId: maybe(number) })),
});

type Show = Read<typeof showRow>;
export type ActivityShowRow = { readonly id: number } & Partial<Omit<Show, 'param'>> & {
    readonly param?: Partial<NonNullable<Show['param']>>;
  };
