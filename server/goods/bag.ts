import { ItemConfig } from '../../sample/tables/items';
import { BagBaseConfig } from '../../sample/tables/shop';
import { ItemType } from '../../src/items/constants/itemKinds';
import { takesRoom } from '../../src/items/constants/stores';
import type { Sproto } from '../../src/net/schema';
import { type Player, slice } from '../game/Player';
import { firstItems } from './firstItems';

/** Something that the player holds: a stack of the bag, or one piece that lies alone. */
export type Held = Sproto['item_data'] & { handle: number; id: number; count: number };

interface Bag {
  /** In the order in which they came. */
  stacks: Held[];
  lastHandle: number;
  /** Rows of cells that were bought. */
  rows?: number;
}

const bag = slice(
  'bag',
  (): Bag => ({
    stacks: firstItems.map((id, index) => ({ handle: index + 1, id, count: 1 })),
    lastHandle: firstItems.length,
  }),
);

export const kindOf = (id: number): ItemType => ItemConfig[id]?.type ?? ItemType.NONE;

/** What is worn, or has attributes of its own. */
const pieces: ReadonlySet<ItemType> = new Set([
  ItemType.EQUIP,
  ItemType.RIDE,
  ItemType.HERO_EQUIP,
  ItemType.DEITY_EQUIP,
  ItemType.PET_TL,
  ItemType.GH_EQUIP,
  ItemType.GUARD_EQUIP,
  ItemType.ROLEGS,
  ItemType.STAR,
  ItemType.HERO_TREASURE,
  ItemType.EXCLUSIVE,
  ItemType.SPECIALPARTS,
  ItemType.SOUL,
  ItemType.TREASUREMAP,
  ItemType.ZHENFA_EQUIP,
  ItemType.TYPE_PAYGIFT,
  ItemType.GENERAL_GEM,
]);

/** Pieces lie alone, each with a handle of its own; everything else is piled up. */
export const isPiece = (id: number): boolean => pieces.has(kindOf(id));

/** `preset` is that of the reward (`add`). */
type Birth = (id: number, player: Player, preset?: number) => Omit<Held, 'handle' | 'id' | 'count'>;

/** Clients expect `attrs` in the records of these, even an empty one. */
const grown = [
  ItemType.HERO_EQUIP,
  ItemType.EXCLUSIVE,
  ItemType.SPECIALPARTS,
  ItemType.ZHENFA_EQUIP,
  ItemType.STAR,
  ItemType.HERO_TREASURE,
  ItemType.GENERAL_GEM,
];
const births = new Map<ItemType, Birth>(grown.map((kind) => [kind, () => ({ attrs: {} })]));

/** Registers what new pieces of a kind get, such as random attributes. */
export function bornWith(kind: ItemType, birth: Birth): void {
  births.set(kind, birth);
}

const isOver = ({ invalidtime: end }: Held, { server }: Player) => Boolean(end && end <= server.time);

export const itemCount = (player: Player, id: number): number =>
  bag(player).stacks.reduce((sum, held) => (held.id === id && !isOver(held, player) ? sum + held.count : sum), 0);

/** Whether only expired ones of an item are left. */
export const hasOnlyOld = (player: Player, id: number): boolean =>
  !itemCount(player, id) && bag(player).stacks.some((held) => held.id === id);

export const findInBag = (player: Player, handle: number): Held | undefined =>
  bag(player).stacks.find((held) => held.handle === handle);

export const itemsOf = (player: Player): readonly Held[] => bag(player).stacks;

// The room

export const rowsOf = (player: Player): number => bag(player).rows ?? 0;

export function addRows(player: Player, rows: number): void {
  bag(player).rows = rowsOf(player) + rows;
  player.push('sc_bag_deal_valumn_add', { bagNum: rowsOf(player) });
}

export function freeCells(player: Player): number {
  const { baseSize, rowSize } = BagBaseConfig;
  return baseSize + rowSize * rowsOf(player) - bag(player).stacks.filter(({ id }) => takesRoom(kindOf(id))).length;
}

// What changes it. Nothing here looks at the room: `give` does.

export const nextHandle = (player: Player): number => ++bag(player).lastHandle;

/** Puts something into the bag, even if the player had it before. Answers the record that it has there. */
export function putBack(player: Player, held: Held, showTip = 0): Held {
  bag(player).stacks.push(held);
  player.push('sc_bag_deal_add_item', { data: held, showTip });
  return held;
}

/**
 * Puts new items into the bag: pieces one by one, all others onto those that last as long. The player is told, unless
 * something else is about to show him what came.
 */
export function putItem(player: Player, id: number, count: number, showTip = 1, preset?: number): void {
  const row = ItemConfig[id];
  if (!row) throw new Error(`there is no item ${id}`);
  const invalidtime = row.invalidtime ? player.server.time + row.invalidtime : undefined;
  const add = (amount: number) => {
    const born = births.get(kindOf(id))?.(id, player, preset);
    const end = invalidtime === undefined ? undefined : { invalidtime };
    putBack(player, { handle: nextHandle(player), id, count: amount, ...end, ...born }, showTip);
  };
  if (isPiece(id)) {
    for (let piece = 0; piece < count; piece++) add(1);
    return;
  }
  const pile = bag(player).stacks.find((held) => held.id === id && held.invalidtime === invalidtime);
  if (pile) setCount(player, pile, pile.count + count, showTip);
  else add(count);
}

function setCount(player: Player, held: Held, count: number, showTip = 0): void {
  held.count = count;
  if (count) player.push('sc_bag_update_item_data', { handle: held.handle, num: count, showTip });
  else takeOut(player, held.handle);
}

/** Takes items of which the player has enough; those that end soonest go first. */
export function removeItem(player: Player, id: number, count: number): void {
  const endOf = ({ invalidtime }: Held) => invalidtime ?? Number.POSITIVE_INFINITY;
  const piles = bag(player).stacks.filter((held) => held.id === id && !isOver(held, player));
  let left = count;
  for (const pile of piles.sort((one, other) => (endOf(one) < endOf(other) ? -1 : 1))) {
    const taken = Math.min(left, pile.count);
    if (taken) setCount(player, pile, pile.count - taken);
    left -= taken;
  }
}

/** Takes a whole stack or a piece out of the bag; refuses when it is not there. */
export function takeOut(player: Player, handle: number): Held {
  const { stacks } = bag(player);
  const at = stacks.findIndex((held) => held.handle === handle);
  if (at < 0) player.refuse('物品不存在');
  player.push('sc_bag_deal_delete_item', { handle });
  return stacks.splice(at, 1)[0]!;
}

/** To be called when something about a piece has changed, except its number. */
export function tellPiece(player: Player, held: Held): void {
  player.push('sc_bag_equip_attr_update', { data: held });
}

export function dropOldItems(player: Player): void {
  for (const held of bag(player).stacks.filter((other) => isOver(other, player))) takeOut(player, held.handle);
}
