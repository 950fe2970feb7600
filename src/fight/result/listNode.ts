import type { RewardEntry } from '../../core/helpers/Util';
import type { Component } from '../../engine/ui/Component';
import { column } from '../../engine/ui/Group';
import { gridList, type List } from '../../engine/ui/List';
import { label } from '../../engine/ui/parts';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import { UIHelper } from '../../ui/widgets/UIHelper';
import type { Rewards } from './BattleDefaultFinishData';
import { pairRewards, sortRewards } from './rewards';

/** For skins of results: a heading above the items that go with it. */
export const listNode = <const Id extends string>(id: Id, heading: string) =>
  column(
    { gap: 12, align: 'center' },
    label({ text: heading, look: 'heading' }),
    gridList(id, { itemRenderer: ItemBase, columns: 5, gap: 6 }),
  );

/** Without anything to show the heading goes too. */
export function fillList(list: List, rewards: readonly RewardEntry[]): void {
  list.dataProvider = rewards;
  UIHelper.SetVisible(list.parent as Component, rewards.length > 0);
}

/** Of battles that give two lists; the best of each comes first. */
export function fillPair(one: List, other: List, rewards: Rewards | undefined): void {
  const [first, second] = pairRewards(rewards);
  fillList(one, sortRewards(first));
  fillList(other, sortRewards(second));
}
