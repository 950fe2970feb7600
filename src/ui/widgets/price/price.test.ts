/*
 * Checks the price widgets by the text they write and the colour of its first run. Before each
 * test a fresh UI, the sample tables and fixed amounts are set up, so the expected strings can be
 * worked out by hand. Most tests call a widget off stage and read its label; the last one puts
 * widgets on stage, where they listen for changes of the amounts.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../../sample/build';
import { setTables } from '../../../config/testing';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { Label } from '../../../engine/ui/Label';
import { startUi, type TestUi } from '../../testing';
import { ConsumeLabel } from './ConsumeLabel';
import { ConsumeTwoLabel } from './ConsumeTwoLabel';
import { GainLabel } from './GainLabel';
import { PriceIcon } from './PriceIcon';
import { RewardItemCounts } from './RewardItemCounts';

/**
 * Written out instead of read from Color, so a changed colour fails here. PriceIcon uses the first
 * green for enough, ConsumeLabel the dark one.
 */
const [green, red, darkGreen] = [0x66d266, 0xd22626, 0x019704];

let ui: TestUi;

beforeEach(() => {
  ui = startUi();
  setTables(sampleTables);
  // The player has 35000 of whatever currency is asked for and 3 of whatever item, which is where
  // "3.5万" and "3/5" below come from.
  Object.assign(GG, { actorModel: { GetNum: () => 35000 }, UserBag: { GetCount: () => 3 } });
});

/** The text, with the colour of its first part where it has one. */
const read = ({ text, textFlow }: Label) => [text, textFlow[0]?.style?.color];

// Each row begins with a price of 100. A cost of exactly 35000 can be paid and stays uncoloured,
// while 4 of an item against the 3 owned turns red.
test.each<[string, (price: PriceIcon) => void, string, number | undefined]>([
  ['enough', (price) => price.setMyCount(35000), '3.5万/100', green],
  ['nothing owned', (price) => price.setMyCount(0), '0/100', red],
  ['only the price', (price) => price.setMyCount(99, true), '100', 0xff0000],
  ['shortened', (price) => price.setPrice(123456, 2), '12.3万', green],
  ['a cost that can be paid', (price) => price.setCost({ id: 2, count: 35000 }), '35000', undefined],
  ['a cost that cannot', (price) => price.setCost({ type: 1, id: 200001, count: 4 }), '4', 0xff0000],
  ['plain', (price) => price.setPrice(5), '5', undefined],
])('a price with %s', (_name, change, text, color) => {
  const price = new PriceIcon();
  price.price = 100;
  change(price);
  expect(read(price.priceLabel)).toEqual([text, color]);
});

// The first row sits right on the limit and stays in full; only amounts above it are shortened.
test.each([
  [1000000, 'x1000000'],
  [1500000, 'x150万'],
  [1005000, 'x100.5万'],
])('a reward of %i', (amount, text) => {
  const reward = new RewardItemCounts();
  reward.setPrice(amount, 2);
  expect(reward.priceLabel.text).toBe(text);
});

// Where a name comes first, the first run has no colour, hence undefined in those rows. The last
// row shows that SetData replaces a tip given by ShowMaxTip.
test.each<[string, (cost: ConsumeLabel) => void, string, number | undefined]>([
  ['a currency', (cost) => cost.SetCost({ type: 0, id: 2, count: 20000 }), '元宝：3.5万/2万', undefined],
  ['an item', (cost) => cost.SetCost({ type: 1, id: 200001, count: 5 }), '强化石：3/5', undefined],
  ['values without a name', (cost) => cost.SetData('', 2, 9), '9/2', darkGreen],
  ['no need', (cost) => cost.SetData('次数'), '次数：0', undefined],
  ['a tip in its place', (cost) => cost.ShowMaxTip('已满级'), '已满级', undefined],
  ['a tip that is over', (cost) => [cost.ShowMaxTip('已满级'), cost.SetData('', 2, 9)], '9/2', darkGreen],
])('a cost with %s', (_name, change, text, color) => {
  const cost = new ConsumeLabel();
  change(cost);
  expect(read(cost.label)).toEqual([text, color]);
});

test('two costs are shown, whatever else is in the list', () => {
  const costs = new ConsumeTwoLabel();
  const shown = () => [costs.priceicon, costs.priceicon1].map((icon) => (icon.visible ? icon.priceLabel.text : ''));
  const gold = { type: 0, id: 1, count: 20000 };
  // The third cost must not appear, and the shorter list after it must hide the second icon again.
  costs.Set([gold, { type: 1, id: 200001, count: 5 }, gold]);
  expect(shown()).toEqual(['2万', '3/5']);
  costs.Set([gold]);
  expect(shown()).toEqual(['2万', '']);
});

test('tells where an item can be had', () => {
  const ways = new GainLabel();
  const shown = () => (ways.getGroup.children as Label[]).filter(({ visible }) => visible).map(({ text }) => text);
  ways.SetId(200001);
  expect(shown()).toEqual(['元宝商城', '材料副本', '每日活动']);
  // This item has no ways in the tables, so a single word stands in their place and the other
  // labels are hidden.
  ways.SetId(231101);
  expect(shown()).toEqual(['暂无']);
});

test('on screen a cost follows what the player has, until something else takes its place', () => {
  let owned = 3;
  // Reads the variable at each call, so gain can change the stock without a new stub.
  GG.UserBag.GetCount = () => owned;
  const stone = { type: 1, id: 200001, count: 5 };
  const [price, cost, two] = [new PriceIcon(), new ConsumeLabel(), new ConsumeTwoLabel()];
  // The listeners are added when a widget comes on stage; without this the message would reach
  // none of them.
  for (const widget of [price, cost, two]) ui.stage.show(widget);
  const texts = () => [price.priceLabel, cost.label, two.priceicon.priceLabel].map(read);
  const gain = (count: number) => {
    owned = count;
    GG.MessageCenter.dispatch(MessageDef.ITEM_COUNT_CHANGE);
    ui.advance(40);
    return texts();
  };
  const show = () => {
    price.setCost(stone);
    cost.SetCost(stone);
    two.Set2([stone]);
    return texts();
  };
  const before = show();
  const after = gain(9);
  expect(after).not.toEqual(before);
  // What the message made the widgets write has to equal what a fresh call writes for the same
  // stock of 9.
  expect(after).toEqual(show());
  // The tip drops the remembered cost, so the gain that follows must leave its text alone.
  cost.ShowMaxTip('已满级');
  gain(10);
  expect(cost.label.text).toBe('已满级');
});
