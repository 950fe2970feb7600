/*
 * Plays through deity equipment as a client would: each test makes a piece by requests, then
 * checks the last update or error that was pushed. A new server and a level 60 player are set up
 * before each test, and items are handed out by commands, so the amounts given decide which step
 * runs short.
 */
import { beforeEach, expect, it } from 'vitest';
import { deityPieceOf } from '../../sample/equipment';
import { createTestServer, TestClient } from '../testing';

const [fragment, refineStone, jade] = [2107, 2108, 2110];
let client: TestClient;

const command = (...commands: string[]) => {
  client.command(...commands);
};
/**
 * The last update stays readable after a refusal, which is how a test sees that a piece did not
 * change.
 */
const told = () => client.last('sc_equip_red_update_data')?.equipDatas;

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  command('level 60');
});

it('makes the first piece of a slot, and wakes the next one', () => {
  // Enough for the first piece and for waking it once.
  command(`item ${fragment} 320`);
  client.request('cs_equip_red_generate', { slot: 1 });
  expect(told()?.item).toEqual({ id: deityPieceOf(1, 1) });
  client.request('cs_equip_red_upgrade', { slot: 1 });
  expect(told()?.item).toEqual({ id: deityPieceOf(2, 1) });
  client.request('cs_equip_red_upgrade', { slot: 1 });
  // The second waking is refused for the level, and the piece of set 2 stays.
  expect([told()?.item, client.last('sc_error_code')]).toEqual([{ id: deityPieceOf(2, 1) }, { msg: '主角等级不足!' }]);
});

// Requests without a slot mean slot 0, where each case has a first piece. Slot 3 is still empty.
it.each([
  ['a second first piece', () => client.request('cs_equip_red_generate', {}), '无法合成'],
  ['growth of an empty slot', () => client.request('cs_equip_red_inject', { slot: 3 }), '尚未穿戴神装'],
  ['growth without its cost', () => client.request('cs_equip_red_inject', {}), '注灵玉数量不足'],
  ['to keep what was not refined', () => client.request('cs_equip_red_suit_replace', {}), '请先进行淬炼'],
  [
    'ten refinings for the price of nine',
    () => client.request('cs_equip_red_suit_refine', { refinetype: 2 }),
    '淬炼石数量不足',
  ],
])('refuses %s', (_, ask, msg) => {
  command(`item ${fragment} 80`, `item ${refineStone} 18`);
  client.request('cs_equip_red_generate', {});
  // Drops what the setup pushed, so that the comparison below proves the error to be the only
  // message.
  client.pushes.length = 0;
  expect(ask()).not.toMatchObject({ ret: true });
  expect(client.pushes).toEqual([{ name: 'sc_error_code', body: { msg } }]);
});

it('fills a stage with infusions, and tells all of it again at the next login', () => {
  command(`item ${fragment} 80`, `item ${jade} 9`);
  client.request('cs_equip_red_generate', {});
  // Four infusions fill the first stage and start the count over at 0. The fifth gives stage 1
  // with count 1.
  for (let step = 0; step < 5; step++) client.request('cs_equip_red_inject', {});
  expect(told()).toMatchObject({ injectstage: 1, injectcount: 1 });
  // A second login on the same server, which has to read the growth from what was stored.
  const again = TestClient.enter(client.server);
  expect(again.last('sub_roles')!.roleList!.equipsRedData![0]).toMatchObject({ injectstage: 1, injectcount: 1 });
});
