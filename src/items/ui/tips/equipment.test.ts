/*
 * Tests the two equipment windows through a test UI with sample tables: what they write, which
 * buttons they show and what a tap sends to the server. Each test opens its window by name through
 * the manager and reads the texts back from the display objects.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../../sample/build';
import { pieceOf } from '../../../../sample/equipment';
import { textsIn } from '../../../../test/texts';
import { Role } from '../../../actor/Role';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { HeroEquipModel } from '../../../general_gear/equipment/HeroEquipModel';
import { C2sProtocol } from '../../../net/ids/c2s';
import { ItemData } from '../../../shared/items/ItemData';
import { EquipsData } from '../../../shared/player/EquipsData';
import { registerWindowClass } from '../../../ui/framework/windowClasses';
import { startUi, type TestUi } from '../../../ui/testing';
import { ForgeModel } from '../../forge/ForgeModel';
import { UserBag } from '../../UserBag';
import { EquipComDetailedWin } from './EquipComDetailedWin';
import { EquipUserDetailedWin } from './EquipUserDetailedWin';

const [helmet, boots, armour] = [171_301, 171_302, 171_303];
const sword = pieceOf(4, 0);
let ui: TestUi;

beforeEach(() => {
  ui = startUi();
  ui.manager.mViewImpl = undefined;
  setTables(sampleTables);
  // Sets just the members of GG that these windows need besides the real models below.
  Object.assign(GG, { actorModel: { level: 20 }, RideModel: {}, ShopManage: { getBuyItemNums: () => 0 } });
  GG.UserBag = UserBag.ins();
  GG.ForgeModel = ForgeModel.ins();
  GG.HeroEquipModel = HeroEquipModel.ins();
  // The manager opens windows by name, so each class is registered under its own class name.
  for (const window of [EquipComDetailedWin, EquipUserDetailedWin]) registerWindowClass(window.name, window);
});

test('a suit counts the pieces on the place of the general who wears it', () => {
  // The array index is the place: 0 is empty and the helmet lies at 1, which matches placeId
  // below. Three of the suit's four pieces are worn, hence 3/4, and strengthen 7 gives the +7 in
  // the title.
  const worn = [0, helmet, boots, armour].map((id) => ({ item: { id, attrs: { zhenying: 2, strengthen: 7 } } }));
  GG.HeroEquipModel.heroEquipList.set(4, worn);
  const place = { itemId: helmet, placeId: 1, battleId: 4 };
  const window = ui.manager.open('EquipComDetailedWin', place)!;
  const texts = textsIn(window.blocks);
  expect(window.commonDialog.titleLabel.text).toBe('镇远盔+7');
  expect(texts).toEqual(expect.arrayContaining(['镇远套装(3/4)', '武将穿戴后,装备基础属性提升15%']));
  expect([window.actions.visible, window.btnRecast.visible, window.btnAwake.visible]).toEqual([true, true, false]);
  // The button works first, then the tap closes the window.
  ui.stage.pass(300);
  ui.stage.tap(window.btnOff);
  // The request carries battleId 4 as id and placeId 1 as equipPos, with handle 0 for taking the
  // piece off.
  expect(ui.server.requests(C2sProtocol.cs_station_equip_wear)).toEqual([{ id: 4, itemHandle: 0, equipPos: 1 }]);
  expect(ui.manager.isShow('EquipComDetailedWin')).toBe(false);

  // Opened with a bare id and a new ItemData there is no general, so no piece counts as worn and
  // the actions are hidden.
  const ofBag = ui.manager.open('EquipComDetailedWin', helmet, new ItemData())!;
  expect(textsIn(ofBag.blocks)).toContain('镇远套装(0/4)');
  expect([ofBag.actions.visible, ofBag.growth.visible]).toEqual([false, false]);
});

test('a slot of the role tells what was forged into it, with a line for each socket', () => {
  const slot = new EquipsData();
  slot.parser({ strengthen: 3, gem: [4101, 0, 4301], item: { id: sword } });
  const role = Object.assign(new Role(), { equipsData: [slot] });
  const { blocks, lbPower } = ui.manager.open('EquipUserDetailedWin', 1, sword, slot.item, role)!;
  const texts = textsIn(blocks);
  expect(texts.filter((text) => text.endsWith(':'))).toEqual(['基础属性:', '强化属性:', '宝石属性:']);
  // The middle socket is empty. Its line gets no value and so no text, which leaves two texts
  // after the title for three sockets.
  expect(texts.slice(texts.indexOf('宝石属性:') + 1)).toHaveLength(2);
  // Strips the label down to its digits. The strengthening and the two gems must lift the power
  // above the piece's own score.
  expect(Number(lbPower.text.replace(/\D/g, ''))).toBeGreaterThan(slot.item.GetScore());
});
