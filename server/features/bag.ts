import { ItemConfig } from '../../sample/tables/items';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

interface Stack {
  handle: number;
  id: number;
  count: number;
}

const bag = slice('bag', () => ({ stacks: [] as Stack[], lastHandle: 0 }));

export const itemCount = (player: Player, id: number): number =>
  bag(player).stacks.find((stack) => stack.id === id)?.count ?? 0;

/** Puts items into the bag, one stack for each kind. */
export function giveItem(player: Player, id: number, count: number): void {
  const own = bag(player);
  const stack = own.stacks.find((other) => other.id === id);
  if (stack) {
    stack.count += count;
    player.push('sc_bag_update_item_data', { handle: stack.handle, num: stack.count, showTip: 1 });
    return;
  }
  const added = { handle: ++own.lastHandle, id, count };
  own.stacks.push(added);
  player.push('sc_bag_deal_add_item', { data: added, showTip: 1 });
}

/** Takes items out of the bag; refuses when there are too few. */
export function takeItem(player: Player, id: number, count: number): void {
  const own = bag(player);
  const stack = own.stacks.find((other) => other.id === id);
  if (!stack || stack.count < count) player.refuse(`${ItemConfig[id]?.name ?? '物品'}不足`);
  stack.count -= count;
  if (stack.count) {
    player.push('sc_bag_update_item_data', { handle: stack.handle, num: stack.count, showTip: 0 });
    return;
  }
  own.stacks = own.stacks.filter((other) => other !== stack);
  player.push('sc_bag_deal_delete_item', { handle: stack.handle });
}

export const items: Feature = {
  enter(player) {
    player.push('sc_bag_init_data', { code: 0, datas: bag(player).stacks });
  },

  commands: {
    item(player, id = '', count = '1') {
      if (!ItemConfig[id]) player.refuse(`没有这个物品：${id}`);
      giveItem(player, Number(id), Math.max(1, Math.floor(Number(count)) || 1));
    },
  },
};
