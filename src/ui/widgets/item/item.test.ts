import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../../sample/build';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { HeroTreasureModel } from '../../../general_gear/treasure/HeroTreasureModel';
import { GeneralGemModel } from '../../../general_growth/gem/GeneralGemModel';
import { ItemType } from '../../../items/constants/itemKinds';
import { ItemData } from '../../../shared/items/ItemData';
import { startUi, type TestUi } from '../../testing';
import { ItemBase } from './ItemBase';

const kinds = {
  1: { type: ItemType.EQUIP, level: 40 },
  2: { type: ItemType.GH_EQUIP, level: 3 },
  3: { type: ItemType.STAR },
  4: { type: ItemType.HERO_TREASURE, quality: 2, subType: 1 },
  5: { type: ItemType.TYPE_PAYGIFT },
  6: { type: ItemType.XIAN_XW, level: 5 },
  7: { type: ItemType.MATERIAL, useType: 15 },
  8: { type: ItemType.GENERAL_GEM },
  9: { type: ItemType.MATERIAL, quality: 1 },
  10: { type: ItemType.MATERIAL, quality: 4, itemeff: 1, particleeff: 'eff_ui_lizi' },
};
const row = (id: number, more: object) => ({ id, name: `物品${id}`, quality: 0, icon: `${id}`, star: 0, ...more });
const ItemConfig = { ...sampleTables['ItemConfig'] } as Record<string, object>;
for (const [id, kind] of Object.entries(kinds)) ItemConfig[9000 + Number(id)] = row(9000 + Number(id), kind);

let ui: TestUi;
let opened: unknown[][];

beforeEach(() => {
  ui = startUi();
  opened = [];
  const tables = {
    ItemConfig,
    paybagConfig: { 1: { Id: 1, itemid: 9005 } },
    baowuZYSkillConfig: { 2: [{ probability1: 3 }] },
    baowuDingConfig: { 7: { baowuzyskillid: 1, atter: [{ type: 2, value: 5 }] } },
  };
  setTables(tables);
  GG.HeroTreasureModel = Object.create(HeroTreasureModel.prototype);
  GG.genGemModel = Object.create(GeneralGemModel.prototype);
  Object.assign(GG, { RideModel: {}, UserBag: { mPayFirstRed: new Set([77]), GetCount: () => 2 } });
  vi.spyOn(ui.manager, 'open').mockImplementation((...args) => void opened.push(args));
});

const bagItem = (id: number, more: object = {}) => {
  const item = new ItemData();
  item.parser({ handle: 77, id, count: 3, ...more });
  return item;
};
const shown = (data: unknown) => {
  const item = ui.stage.show(new ItemBase());
  item.data = data;
  return item;
};

const threeAttributes = { attrs: { attrs: [1, 2, 3].map((type) => ({ type, value: 1 })) } };

test.each<[string, () => unknown, string, string]>([
  ['an id', () => 200001, '强化石', ''],
  ['a currency', () => ({ type: 0, id: 2, count: 12345 }), '元宝', '1.2万'],
  ['a currency without an item', () => ({ type: 0, id: 99, count: 5 }), '', '5'],
  ['a reward', () => ({ type: 1, id: 200012, count: 1 }), '新手礼包', ''],
  ['something of the bag', () => bagItem(200001), '强化石', '3'],
  ['equipment', () => 9001, '40级', ''],
  ['ranked equipment with attributes', () => bagItem(9002, threeAttributes), '3阶', '3'],
  ['a locked cell', () => 'suo', '', ''],
  ['an unknown item', () => 123456, '', ''],
  ['nothing', () => undefined, '', ''],
])('shows %s', (_name, data, name, count) => {
  const item = shown(data());
  expect([item.nameTxt.text, item.count.visible ? item.count.text : '']).toEqual([name, count]);
});

test('a row that gets another item keeps nothing of the last one', () => {
  const item = shown({ type: 1, id: 9004, count: 9, add: 7, corner: 1, canbeUsed: true });
  const { itemIcon } = item;
  const marks = () => [itemIcon.imgCorner, itemIcon.imgType, itemIcon.imgLCorner].map(({ source }) => source);
  expect(marks()).toEqual(['ui_wjlb_gj_weiguo', 'ui_djk_bq_gong', 'zz_gailv']);
  expect(item.redPoint.visible).toBe(true);
  item.setItemImgGray(true);
  item.data = 9009;
  expect([...marks(), itemIcon.imgIcon.filters]).toEqual([null, null, null, null]);
  expect([item.redPoint.visible, item.count.visible, itemIcon.imgBg.source]).toEqual([false, false, 'tyzy_DJK2']);
  expect(item.getCount()).toBe(1);
});

test('an icon holds its animations only while it is on stage', () => {
  const item = shown(9010);
  const { itemIcon } = item;
  const counts = [itemIcon.numChildren];
  item.removeFromParent();
  counts.push(itemIcon.numChildren);
  ui.stage.show(item);
  counts.push(itemIcon.numChildren);
  expect(counts).toEqual([counts[0], counts[0]! - 2, counts[0]]);
});

test.each([
  [200001, ['ItemDetailedWin', 0, 200001, 0, undefined]],
  [9001, ['EquipComDetailedWin', 9001, 9001]],
  [9003, ['JXTipsPanel', 9003]],
  [9006, ['ItemDetailedWin', 0, 9006, 0, undefined]],
  [9007, undefined],
  [9008, ['GeneralGemTips', { gendbid: 0, gemPos: 0, gemData: expect.objectContaining({ gemId: 9008 }) }]],
  [123456, undefined],
])('a tap on item %i opens the window that describes it', (id, window) => {
  const item = shown(id);
  item.setCount(0);
  ui.stage.tap(item.itemIcon);
  expect(opened[0]).toEqual(window);
});

test('a paid gift opens its own window, but not before its time', () => {
  const soon = shown(bagItem(9005, { beginusetime: GameServer.serverTime + 90061 }));
  ui.stage.tap(soon.itemIcon);
  expect([ui.toasts, opened]).toEqual([['礼包开启剩余1天1时1分'], []]);
  expect(GG.UserBag.mPayFirstRed.size).toBe(0);
  soon.data = bagItem(9005, { invalidtime: 5 });
  ui.stage.tap(soon.itemIcon);
  expect(opened).toEqual([['PayPropWin', 9005, 77, 5]]);
});

test('a callback takes the place of the description once', () => {
  const item = shown(200001);
  const calls: unknown[] = [];
  item.setCallBack((...args: unknown[]) => calls.push(args), undefined, 'a', 1);
  ui.stage.tap(item.itemIcon);
  expect([calls, opened.length]).toEqual([[['a', 1]], 0]);
  ui.stage.tap(item.itemIcon);
  expect([calls.length, opened.length]).toEqual([1, 1]);
});

test('lists of rewards add up by item and kind', () => {
  const entry = (type: number, id: number, count: number) => ({ type, id, count });
  const sum = ItemBase.itemAddition([entry(1, 5, 1), entry(0, 5, 2)], [entry(0, 5, 3), entry(1, 6, 4), entry(1, 6, 4)]);
  expect(sum).toEqual([entry(1, 5, 1), entry(0, 5, 5), entry(1, 6, 8)]);
});
