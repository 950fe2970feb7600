/*
 * Drives the bag with pushed server messages and checks its counts, cached lists, tips, events and
 * choice of pieces to melt. Each test starts with a fresh actor of level 30. The helper has
 * replaces the whole bag, add and remove change one handle, and wears sets the role's equipment.
 * Effects that need time are checked after game.advance, and melting is read back from the
 * requests that were sent.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { pieceOf } from '../../sample/equipment';
import { startActor, type TestActor } from '../actor/testing';
import { MessageDef } from '../core/events/MessageDef';
import { SaveData } from '../core/funcopen/savedSettings';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol as S2c } from '../net/ids/s2c';
import { BagType } from './constants/BagType';
import { UserBag } from './UserBag';

const [stone, book, card, ride] = [200001, 200015, 231101, 161100];
const weapon = 0;
let game: TestActor;
let cards: number[];

/**
 * Sends no code, so the stores are cleared before the records are taken in.
 */
const has = (...records: [handle: number, id: number, count?: number][]) =>
  game.server.push(S2c.sc_bag_init_data, { datas: records.map(([handle, id, count = 1]) => ({ handle, id, count })) });
/**
 * A showTip of 0 keeps the gain silent; left out, the gain is told.
 */
const add = (handle: number, id: number, count = 1, showTip?: number) =>
  game.server.push(S2c.sc_bag_deal_add_item, { data: { handle, id, count }, showTip });
const remove = (handle: number) => game.server.push(S2c.sc_bag_deal_delete_item, { handle });
/**
 * The position of an id is its slot; slots without one get the id 0, which stands for nothing
 * worn.
 */
const wears = (...ids: number[]) => {
  const equipsData = Array.from({ length: 10 }, (_, slot) => ({ item: { id: ids[slot] ?? 0 } }));
  game.server.push(S2c.sub_roles, { roleList: { equipsData } });
};
/** Handles of what is to be melted. */
const melted = () => game.server.requests(C2sProtocol.cs_bag_smelt).map((sent) => sent!.itemHandle);

beforeEach(() => {
  game = startActor(sampleTables);
  cards = [];
  // Requests to activate a general are only recorded, so that tests can count them.
  Object.assign(GG.GeneralModel, { SendActive: (id: number) => cards.push(id) });
  // The melting cases rely on this level: sets from 5 on are above it.
  game.logIn({ level: 30 });
});

test('counts follow whatever the server says', () => {
  const counts = () => [stone, book, 9_999_999].map((id) => GG.UserBag.GetCount(id));
  has([1, stone, 5], [2, stone, 3], [3, book, 2], [4, 9_999_999]);
  expect(counts()).toEqual([8, 2, 0]);
  // A code other than 0 marks a further part of the list, so nothing is cleared and the books rise
  // from 2 to 3.
  game.server.push(S2c.sc_bag_init_data, { code: 500, datas: [{ handle: 5, id: book, count: 1 }] });
  expect(counts()).toEqual([8, 3, 0]);
  // Handle 2 held 3 stones and is replaced: stones fall from 8 to 5, books rise from 3 to 13.
  add(2, book, 10);
  expect(counts()).toEqual([5, 13, 0]);
  // The number is the new count, not a difference: handle 1 goes from 5 stones to 1.
  game.server.push(S2c.sc_bag_update_item_data, { handle: 1, num: 1 });
  remove(3);
  remove(77);
  expect(counts()).toEqual([1, 11, 0]);
  expect(GG.UserBag.getItemListConcat(BagType.OTHTER).map(({ handle }) => handle)).toEqual([1, 2, 5]);
  has([8, stone]);
  expect(counts()).toEqual([1, 0, 0]);
});

test('lists are by handle, however large, and kept until their store changes', () => {
  // Two handles exceed 32 bits and the records come unsorted, so the order has to come from
  // comparing the full numbers.
  has([2 ** 33, stone], [9, stone], [2 ** 32, book]);
  const list = GG.UserBag.getItemListByType(BagType.OTHTER);
  expect(list.map(({ handle }) => handle)).toEqual([9, 2 ** 32, 2 ** 33]);
  add(1, pieceOf(1, weapon));
  // The weapon went to another store, so this one still answers with the very same array.
  expect(GG.UserBag.getItemListByType(BagType.OTHTER)).toBe(list);
  add(3, stone);
  expect(GG.UserBag.getItemListByType(BagType.OTHTER)).toHaveLength(4);
});

test('gains of a moment are told together, those of a stack at once', () => {
  add(1, book, 2);
  add(2, stone, 3);
  add(3, stone, 4);
  add(4, stone, 50, 0);
  game.advance(350);
  // The stones add up to 3 + 4, without the silent 50, and come first because their item id is
  // lower.
  expect(game.toasts).toEqual(['获得强化石 x 7', '获得练兵心得 x 2']);
  // Handle 1 starts with 2 books. Falling to 1 is no gain, rising to 5 tells of 4, and the rise to
  // 9 is silent because type 2 is shown elsewhere.
  for (const [num, type] of [[1], [5], [9, 2]] as const) {
    game.server.push(S2c.sc_bag_update_item_data, { handle: 1, num, type });
  }
  expect(game.toasts.slice(2)).toEqual(['获得练兵心得 x 4']);
});

test('what cannot be used is explained, and what came out is shown', () => {
  const shown: unknown[] = [];
  Object.assign(GG.UserTips, { showGetRewardTips: (rewards: unknown) => shown.push(rewards) });
  const rewards = [{ type: 0, id: 1, count: 5 }];
  game.server.push(S2c.sc_bag_user_item_back, { tipIndex: 7 });
  game.server.push(S2c.sc_bag_user_item_back, { tipIndex: 0, rewards });
  // Index 8 lies beyond the last prompt, so nothing is said.
  game.server.push(S2c.sc_bag_user_item_back, { tipIndex: 8 });
  expect([game.toasts, shown]).toEqual([['元宝不足'], [rewards]]);
});

test('cards of generals ask to come to life, also those that a lost connection left in the bag', () => {
  has([1, card, 3], [3, stone]);
  // One request for the record, although it counts 3 cards; the stone causes none.
  expect(cards).toEqual([card]);
  add(2, card);
  game.server.push(S2c.sc_bag_update_item_data, { handle: 1, num: 2 });
  expect(cards).toEqual([card, card, card]);
});

test('those who wait for an item hear of it, otherwise those who wait for its kind', () => {
  const heard: MessageDef[] = [];
  const events = [MessageDef.ITEM_TITLE, MessageDef.RP_FORGE, MessageDef.BAG_USER_EQUIP_COUNT_UPDATE];
  for (const event of events) GG.MessageCenter.addListener(event, () => heard.push(event), heard);
  const { UserBag: bag } = GG;
  bag.AddListenerItem(stone, MessageDef.ITEM_TITLE);
  bag.AddListenerItem(stone, MessageDef.RP_FORGE);
  // The stone has listeners of its own, which take the place of the events of its kind. The weapon
  // has none and falls back to its kind; an unknown id has neither.
  expect([stone, pieceOf(1, weapon), 9_999_999].map((id) => bag.NotifyItem(id))).toEqual([true, true, false]);
  game.advance(50);
  expect(heard).toEqual(events);
});

/** All for the weapon's slot. The numbers are sets: a higher one is better, and from 5 on above the level. */
it.each<[string, worn: number, bag: number[], surplus: number[]]>([
  ['nothing in the bag', 2, [], []],
  ['all that is no better, and of the better ones all but the best', 2, [1, 2, 3, 4], [1, 2, 3]],
  ['the later of two that are equally good', 2, [4, 4], [4]],
  ['not the only one, if nothing is worn', 0, [1], []],
  ['what is worse than the best, if nothing is worn', 0, [1, 3, 2], [1, 2]],
  ['nothing that the player may wear later', 4, [5, 6, 4], [4]],
])('melts %s', (_, worn, bag, surplus) => {
  // With 0 for worn the slot stays empty, as no piece is looked up.
  wears(worn && pieceOf(worn, weapon));
  has(...bag.map((set, index): [number, number] => [index + 1, pieceOf(set, weapon)]));
  // With set 2 worn and 1, 2, 3 and 4 in the bag, only 4 stays. The order of the result is that of
  // the handles.
  expect(GG.UserBag.getOutEquips().map(({ configID }) => configID)).toEqual(surplus.map((set) => pieceOf(set, weapon)));
});

test('good pieces are melted only when they are asked for, and never without a role', () => {
  has([1, pieceOf(2, weapon)], [2, pieceOf(4, weapon)], [3, pieceOf(4, weapon)]);
  // No roles have been pushed yet, so there is nothing to compare with and nothing is given up.
  expect(GG.UserBag.getOutEquips()).toEqual([]);
  wears(pieceOf(4, weapon));
  expect([false, true].map((isHigh) => GG.UserBag.getOutEquips(isHigh).length)).toEqual([3, 2]);
  expect(GG.UserBag.getSmeltData()).toHaveLength(30);
});

test('equipment of the growth systems is measured by what they wear and have reached', () => {
  Object.assign(GG, {
    RideModel: { levels: { pieces: [ride + 100] } },
    ActivityKaiFuModel: { GetMyAdvancedLevel: () => 2 },
  });
  // With ride + 100 worn, the lower piece and its equal go, while ride + 200 and ride + 1 stay.
  has([1, ride], [2, ride + 100], [3, ride + 200], [4, ride + 1]);
  expect(GG.UserBag.getOutEquips().map(({ handle }) => handle)).toEqual([1, 2]);
});

test('pieces by slot are sorted once until their store changes', () => {
  has([1, 171_101], [2, 171_201], [3, 171_102]);
  const pieces = UserBag.getHeroPartEquip(1);
  expect(pieces.map(({ handle }) => handle)).toEqual([2, 1]);
  // The kept array is answered and the other comparison is not applied, as the store has not
  // changed.
  expect(UserBag.getHeroPartEquip(1, () => 0)).toBe(pieces);
  expect(UserBag.getHeroPartEquip(2)).toHaveLength(1);
  add(9, 171_301);
  expect(UserBag.getHeroPartEquip(1).map(({ handle }) => handle)).toEqual([9, 2, 1]);
});

test('a full bag melts by itself, as long as the player wants it and the server does it', () => {
  const pieces = Array.from({ length: 91 }, (_, index): [number, number] => [index + 1, pieceOf(1, weapon)]);
  const isOn = (on: boolean) => Object.assign(GG.actorModel, { mSaveData: on ? 1 << SaveData.SAVE_BAG_RONG_LIAN : 0 });
  GG.UserBag.bagNum = 100;
  wears(pieceOf(2, weapon));
  has(...pieces);
  game.advance(5000);
  expect(melted()).toEqual([]);

  isOn(true);
  // The stone takes no cell of the bag, but its arrival makes the bag check its room again.
  add(200, stone, 1, 0);
  game.advance(900);
  add(201, stone, 1, 0);
  game.advance(900);
  // 1800 ms have passed since the first change but only 900 since the second: each change starts
  // the wait anew.
  expect(melted()).toEqual([]);
  game.advance(200);
  expect([melted().map((handles) => handles!.length), game.toasts]).toEqual([[91], ['自动熔炼']]);
  // The server has refused, so the request is not repeated.
  game.advance(10_000);
  expect(melted()).toHaveLength(1);

  add(202, stone, 1, 0);
  game.advance(1100);
  // Plays the server's answer to the second request. One new piece is then far from filling the
  // bag, and the setting is off, so no third request follows.
  for (const [handle] of pieces) remove(handle);
  add(203, pieceOf(1, weapon), 1, 0);
  isOn(false);
  game.advance(3000);
  expect(melted()).toHaveLength(2);
});
