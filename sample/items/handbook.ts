import { ItemType, ItemUseType } from '../../src/items/constants/itemKinds';
import { handbookCards, relicOf, traveller } from '../handbook';
import { pictureOf, row } from './row';

/** The window of the handbook. */
const openwindow = 3208;

/** What the cards of the handbook take. Who has a card already turns what he finds of it into travel notes. */
export const handbookItems = [
  row(traveller, '游历札记', 3, '为风物志的卡片升星所需。', { icon: pictureOf('slips', 3), openwindow }),
  ...handbookCards.map((card) =>
    row(relicOf(card), `风物·${card.name}`, card.quality, `激活风物志中的${card.name}；激活后可换取游历札记。`, {
      type: ItemType.BOX,
      useType: ItemUseType.TYPE01,
      useArg: { relatetype: 'fengwuzhi', relateid: card.id },
      view: [{ type: 1, id: traveller, count: 5 * card.quality }],
      icon: pictureOf(card.thing, card.quality),
      openwindow,
    }),
  ),
];
