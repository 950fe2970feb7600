/*
 * Makes the rows of things to be opened, from pouches with a single content to chests that draw
 * one or let the player choose. All of them go through `box`, which sets the defaults for opening;
 * `pouch`, `random` and `choice` fix the description and say how the content is handed over.
 * Several chests filter their content by quality from the lists of gems, gear, treasures and
 * generals, so they follow changes made there.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { ItemType, ItemUseType } from '../../src/items/constants/itemKinds';
import { coins, ingots, item, lessons } from '../entries';
import { kinds } from '../generals/list';
import type { SignName } from '../pictures/kinds';
import { presets, treasures } from '../treasures';
import { cardOf } from './cardIds';
import { generalsGear, growthChests } from './gear';
import { generalGems } from './generalGems';
import { type Item, pictureOf, row } from './row';

/**
 * In seconds: the seven days of the army's pay are 604,800.
 */
const day = 86_400;

type Content = RewardEntry;

/**
 * What `box` takes beside id, name and description. It keeps `thing` and `quality` for the icon
 * and the row's quality; the other fields go into the row as they are.
 */
interface Box extends Item {
  thing: SignName;
  quality: number;
  /**
   * The entries listed as content. For a choice, the same list is also the `useArg`, so what is
   * shown and what can be chosen agree.
   */
  view?: Content[];
}

/** Something to be opened. Its red dot shows while it can be. */
function box(id: number, name: string, desc: string, { thing, quality, ...more }: Box) {
  // These stand before `more` in the row, so a box can replace them: `random` sets another
  // `useType`. Fields are replaced whole, not merged: the sealed gift's `useArg` holds only
  // `timelimit` and no `count`.
  const opened = { type: ItemType.BOX, useType: ItemUseType.TYPE01, useArg: { count: 1 }, RedDot: 16 };
  return row(id, name, quality, desc, { icon: pictureOf(thing, quality), ...opened, ...more });
}

/**
 * Keeps the default use type and count; its one entry becomes a `view` of one.
 */
const pouch = (id: number, name: string, thing: SignName, quality: number, content: Content) =>
  box(id, name, '打开即可获得。', { thing, quality, view: [content] });

/** One of the things inside comes out. */
const random = (id: number, name: string, thing: SignName, quality: number, view: Content[]) =>
  box(id, name, '打开后随机获得其中一种。', { thing, quality, view, useType: ItemUseType.TYPE02 });

/** The player chooses one of the things. */
const choice = (id: number, name: string, thing: SignName, quality: number, useArg: Content[], useType: ItemUseType) =>
  box(id, name, '打开后可从中任选一种。', { thing, quality, view: useArg, useArg, useType });

/**
 * A general of quality 4 or 5 added to `kinds` joins the general's choice 200033 without a change
 * here.
 */
const cards = kinds.filter(({ quality }) => quality === 4 || quality === 5).map(({ id }) => item(cardOf(id)));

/**
 * Ids are written out by hand, except those of the growth chests, which come from `growthChestOf`;
 * none may occur twice. The 8 and 16 that end the calls of `choice` are use types. In 200037 each
 * treasure also carries the id of its preset as `add`.
 */
export const boxes = [
  pouch(200011, '小袋铜钱', 'sack', 1, coins(10_000)),
  pouch(200013, '大袋铜钱', 'coins-pile', 3, coins(100_000)),
  pouch(200014, '元宝袋', 'shiny-purse', 4, ingots(10)),
  pouch(200015, '练兵心得', 'slips', 2, lessons(5000)),

  box(200012, '新手礼包', '初入乱世者的行囊。', {
    thing: 'present',
    quality: 3,
    view: [ingots(100), item(200001, 20), item(200002, 10)],
  }),
  box(200016, '将军礼包', '运筹帷幄，决胜千里。', {
    thing: 'present',
    quality: 4,
    level: 30,
    view: [ingots(200), item(200003, 10), item(1001002, 5)],
  }),
  box(200017, '王侯礼包', '封侯拜相者所赐。', {
    thing: 'crown',
    quality: 5,
    level: 50,
    view: [ingots(500), item(2107, 20), item(1001015, 200)],
  }),
  box(6180024, '首充豪礼', '首次充值后即可打开。', {
    thing: 'open-treasure-chest',
    quality: 5,
    useType: ItemUseType.TYPE012,
    view: [ingots(888), item(cardOf(1104))],
  }),

  random(200018, '青铜宝箱', 'chest', 2, [item(200001, 10), item(200002, 8), item(200003, 3)]),
  random(200019, '黄金宝箱', 'chest', 4, [item(1001002, 8), item(4105), item(8051), ingots(300)]),
  random(
    200034,
    '武将宝石匣',
    'locked-chest',
    3,
    generalGems.filter(({ quality }) => quality === 2 || quality === 3).map(({ id }) => item(id)),
  ),
  random(
    200035,
    '武将装备箱',
    'chest',
    3,
    generalsGear.filter(({ quality }) => quality === 2 || quality === 3).map(({ id }) => item(id)),
  ),
  ...growthChests.map(({ id, name, quality, pieces }) =>
    random(
      id,
      name,
      'chest',
      quality,
      pieces.map((piece) => item(piece)),
    ),
  ),
  random(
    200036,
    '宝物匣',
    'covered-jar',
    3,
    treasures.filter(({ quality }) => quality === 2 || quality === 3).map(({ id }) => item(id)),
  ),

  box(200021, '七日军饷', '七日之内有效，过期作废。', {
    thing: 'bowl-of-rice',
    quality: 3,
    invalidtime: 7 * day,
    view: [coins(50_000)],
  }),
  box(200022, '将军的请柬', '一日之内有效，过期作废。', {
    thing: 'envelope',
    quality: 4,
    invalidtime: day,
    view: [ingots(50)],
  }),
  box(200023, '封存的贺礼', '时候未到，不可打开。', {
    thing: 'locked-chest',
    quality: 5,
    useArg: { timelimit: '2099.1.1-00:00:00' },
    view: [ingots(888)],
  }),

  choice(200031, '材料自选箱', 'locked-chest', 3, [item(200001, 50), item(200002, 50), item(200003, 10)], 8),
  choice(200032, '宝石自选箱', 'gems', 4, [item(4104), item(4204), item(4304)], 8),
  choice(200033, '武将自选匣', 'locked-chest', 5, cards, 16),
  choice(
    200037,
    '四国宝物匣',
    'covered-jar',
    4,
    presets.map(({ id, item: treasure }) => ({ ...item(treasure), add: id })),
    8,
  ),
];
