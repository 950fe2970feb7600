import { pieceOf } from '../../sample/equipment';
import { fashions, formations, godWeapons, guards, halos, rides } from '../../sample/looks';
import { ItemConfig } from '../../sample/tables/items';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { ItemType } from '../../src/items/constants/itemKinds';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { changeMoney } from './actor';
import type { Held } from './strength';

/** The first look of each kind, and a title. */
const gifts = [...[rides, halos, guards, godWeapons, formations, fashions].map(([first]) => first!.item), 217002];

/** What a new role finds in its bag: plain clothes, a card for each thing that it may want to change, and gifts. */
const outfit = [...Array.from({ length: 10 }, (_, slot) => pieceOf(1, slot)), 8051, 8052, ...gifts];

const bag = slice('bag', () => ({
  stacks: outfit.map((id, index): Held => ({ handle: index + 1, id, count: 1 })),
  lastHandle: outfit.length,
}));

/** Pieces that are worn each lie alone. */
export const isPiece = (id: number) => [ItemType.EQUIP, ItemType.DEITY_EQUIP].includes(ItemConfig[id]?.type ?? -1);

export const itemCount = (player: Player, id: number): number =>
  bag(player).stacks.reduce((sum, stack) => (stack.id === id ? sum + stack.count : sum), 0);

/** Puts items into the bag, one stack for each kind. */
export function giveItem(player: Player, id: number, count: number): void {
  if (isPiece(id)) {
    for (let piece = 0; piece < count; piece++) add(player, id, 1);
    return;
  }
  const stack = bag(player).stacks.find((other) => other.id === id);
  if (!stack) {
    add(player, id, count);
    return;
  }
  stack.count += count;
  player.push('sc_bag_update_item_data', { handle: stack.handle, num: stack.count, showTip: 1 });
}

/** Gives currencies and items alike. */
export function give(player: Player, rewards: readonly RewardEntry[]): void {
  for (const { type, id, count } of rewards) {
    if (type === 0) changeMoney(player, id, count);
    else giveItem(player, id, count);
  }
}

function add(player: Player, id: number, count: number): void {
  putBack(player, { handle: nextHandle(player), id, count }, 1);
}

export const nextHandle = (player: Player): number => ++bag(player).lastHandle;

/** Lays something into the bag that the player had before. */
export function putBack(player: Player, held: Held, showTip = 0): void {
  bag(player).stacks.push(held);
  player.push('sc_bag_deal_add_item', { data: held, showTip });
}

/** Takes items out of the bag; refuses when there are too few. */
export function takeItem(player: Player, id: number, count: number): void {
  if (!count) return;
  const stack = bag(player).stacks.find((other) => other.id === id);
  if (!stack || stack.count < count) player.refuse(`${ItemConfig[id]?.name ?? '物品'}不足`);
  stack.count -= count;
  if (stack.count) player.push('sc_bag_update_item_data', { handle: stack.handle, num: stack.count, showTip: 0 });
  else takeOut(player, stack.handle);
}

/** Takes a whole stack or a piece out of the bag; refuses when it is not there. */
export function takeOut(player: Player, handle: number): Held {
  const { stacks } = bag(player);
  const at = stacks.findIndex((stack) => stack.handle === handle);
  if (at < 0) player.refuse('物品不存在');
  player.push('sc_bag_deal_delete_item', { handle });
  return stacks.splice(at, 1)[0]!;
}

export function findInBag(player: Player, handle: number): Held | undefined {
  return bag(player).stacks.find((stack) => stack.handle === handle);
}

export const items: Feature = {
  enter(player) {
    player.push('sc_bag_init_data', { code: 0, datas: bag(player).stacks });
  },

  commands: {
    item(player, id = 0, count = 1) {
      if (!ItemConfig[id]) player.refuse(`没有这个物品：${id}`);
      giveItem(player, id, Math.max(1, count));
    },
  },
};
