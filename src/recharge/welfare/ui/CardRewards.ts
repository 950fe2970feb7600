/*
 * Fills a titled box that shows one list of rewards twice: as a row of item icons and, beneath, as
 * lines of name and amount. A parent places the box through the part exported at the end and fills
 * it with show. Each call replaces title, icons and lines, so it may be called again with other
 * rewards.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Component } from '../../../engine/ui/Component';
import { column } from '../../../engine/ui/Group';
import { Label } from '../../../engine/ui/Label';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const CardRewardsSkin = skin(
  'CardRewardsSkin',
  { width: 342, height: 350 },
  image({ source: pictures.panel, ...whole }),
  label('lbTitle', { look: 'heading', horizontalCenter: 0, y: 14 }),
  rowList('itemList', {
    horizontalCenter: 0,
    y: 58,
    gap: 6,
    scaleX: 0.76,
    scaleY: 0.76,
    itemRenderer: ItemBaseNotName,
  }),
  column('lines', { x: 34, y: 160, gap: 12 }),
);

class RewardLine extends Label {
  constructor() {
    super();
    this.look = 'body';
  }
}

/** What a card brings, as icons and in words. */
export class CardRewards extends skinned(Component, CardRewardsSkin) {
  show(title: string, rewards: readonly RewardEntry[] = []): void {
    this.lbTitle.text = title;
    // The lines beneath tell how much there is of each.
    this.itemList.dataProvider = rewards.map((entry) => ({ ...entry, count: 1 }));
    // The index is valid because a line is asked for per reward; reuseLines must hand back no more
    // lines than that.
    reuseLines(this.lines, rewards.length, RewardLine).forEach((line, at) => {
      const { id, count } = rewards[at]!;
      // A count of 5 gives the item's name followed by "*5", with the number coloured. An id that
      // has no item leaves the name empty and keeps the amount.
      const text = `${GG.GetItem(id)?.name ?? ''}*${StringUtils.addColor(count, 0x58bc58)}`;
      line.textFlow = TextFlowMaker.generateTextFlow(text);
    });
  }
}

export const cardRewards = part(CardRewards);
