/*
 * Turns short lists of names, qualities and pictures into item rows and joins them with the rows
 * of stars and generals' gems, which come ready made. The small kinds are numbered by their place
 * in a list, while treasures bring their own ids.
 */
import { ItemType } from '../../src/items/constants/itemKinds';
import type { SignName } from '../pictures/kinds';
import { treasures } from '../treasures';
import { generalGemItems } from './generalGems';
import { pictureOf, row } from './row';
import { starItems } from './stars';

type Rarity = readonly [name: string, quality: number, thing: SignName];

/**
 * The place decides both id and subType, counted from 0: the third soul gets 183003 and subType 2.
 * An entry put in before others renumbers them, so add at the end.
 */
const rowsOf = (type: ItemType, first: number, desc: string, rarities: readonly Rarity[]) =>
  rarities.map(([name, quality, thing], index) =>
    row(first + index, name, quality, desc, { type, level: 1, subType: index, icon: pictureOf(thing, quality) }),
  );

const souls: readonly Rarity[] = [
  ['冠军侯之魂', 4, 'soul'],
  ['飞将军之魂', 5, 'soul'],
  ['兵仙之魂', 5, 'spark-spirit'],
  ['霸王之魂', 6, 'spark-spirit'],
];

/**
 * Without a level here, row picks 1 or 0 by the kind.
 */
const treasureItems = treasures.map(({ id, name, quality, thing }) =>
  row(id, name, quality, '传世珍宝，鉴定后方知其妙。', {
    type: ItemType.HERO_TREASURE,
    icon: pictureOf(thing, quality),
    RedDot: 51,
  }),
);

/** What has a use only in the feature that it belongs to. */
export const rarityItems = [
  ...starItems,
  ...generalGemItems,
  ...treasureItems,
  ...rowsOf(ItemType.SOUL, 183_001, '英灵不灭，护佑后人。', souls),
  ...rowsOf(ItemType.TREASUREMAP, 184_001, '图上标着一处宝藏。', [
    ['残破的藏宝图', 2, 'treasure-map'],
    ['古墓藏宝图', 4, 'treasure-map'],
    ['帝陵藏宝图', 5, 'treasure-map'],
  ]),
  ...rowsOf(ItemType.PET_TL, 185_001, '武将的图腾，凝聚战意。', [
    ['玄武图腾', 3, 'turtle'],
    ['朱雀图腾', 5, 'eagle-emblem'],
  ]),
  ...rowsOf(ItemType.WING, 186_001, '御风而行。', [['青鸾之翼', 4, 'feathered-wing']]),
  ...rowsOf(ItemType.XIAN_XW, 187_001, '仙家所授。', [['仙位玉牒', 5, 'tied-scroll']]),
];
