/*
 * Drives the equipment and rank models through a fake server: messages are pushed in, and the
 * requests, marks and toasts that come out are compared. `beforeEach` logs a fresh player in at
 * level 30, so what may be worn depends on that level until a test logs in again. `start` must
 * come before `SendEquip`, since it supplies both the bag and the worn pieces that are weighed
 * against each other.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { pieceOf } from '../../sample/equipment';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { startActor, type TestActor } from './testing';
import { UserPosition } from './UserPosition';
import { UserRole } from './UserRole';

const [weapon, head] = [0, 1];
let game: TestActor;

/** What the role wears by slot, and the items of the bag, whose handles count from 10. */
function start(worn: number[], bag: number[]): void {
  game.server.push(S2cProtocol.sc_bag_init_data, {
    datas: bag.map((id, index) => ({ handle: 10 + index, id, count: 1 })),
  });
  // Ten slots are sent whatever `worn` holds, and a gap becomes id 0, an empty slot. So `[0,
  // piece]` leaves the weapon slot bare and fills the head.
  const equipsData = Array.from({ length: 10 }, (_, slot) => ({ item: { id: worn[slot] ?? 0 } }));
  game.server.push(S2cProtocol.sub_roles, { roleList: { equipsData } });
}

const wears = () => game.server.requests(C2sProtocol.cs_equip_wear).map((sent) => [sent!.itemHandle, sent!.pos]);

beforeEach(() => {
  // `Ana` is static and outlives the game of a single test, so it is cleared by hand.
  UserRole.Ana = undefined;
  game = startActor(sampleTables);
  game.logIn({ level: 30 });
});

// In the level case sets 3, 5 and 2 get handles 10, 11 and 12. Set 5 is beyond level 30, so handle
// 10 wins.
test.each<[string, number[], number[], marked: number[], worn: number[][]]>([
  ['nothing in the bag', [], [], [], []],
  ['the later of two equal pieces for an empty slot', [], [pieceOf(1, head), pieceOf(1, head)], [head], [[11, head]]],
  ['the worn piece stays when the other is equal', [0, pieceOf(1, head)], [pieceOf(1, head)], [], []],
  [
    'the best that the level allows',
    [pieceOf(1, weapon)],
    [3, 5, 2].map((set) => pieceOf(set, weapon)),
    [weapon],
    [[10, weapon]],
  ],
  [
    'a piece for each slot',
    [pieceOf(2, weapon)],
    [pieceOf(3, weapon), pieceOf(1, head)],
    [weapon, head],
    [
      [10, weapon],
      [11, head],
    ],
  ],
])('finds better equipment: %s', (_, worn, bag, marked, requests) => {
  start(worn, bag);
  const { canChangeEquips } = GG.UserRole;
  // A slot without an improvement holds 0, so the slots with an id are the marked ones.
  expect(canChangeEquips.flatMap((id, slot) => (id ? [slot] : []))).toEqual(marked);
  GG.UserRole.SendEquip();
  expect(wears()).toEqual(requests);
});

test('a good piece that was replaced is remembered for melting', () => {
  start([pieceOf(4, weapon), pieceOf(1, head)], [pieceOf(2, head)]);
  GG.UserRole.SendEquip();
  // Replacing the set 1 head leaves nothing to remember, unlike the set 4 weapon further down.
  expect(UserRole.Ana).toBeUndefined();
  game.logIn({ level: 50 });
  game.server.push(S2cProtocol.sc_bag_deal_add_item, { data: { handle: 20, id: pieceOf(5, weapon), count: 1 } });
  game.advance(50);
  expect(GG.UserRole.canChangeEquips[weapon]).toBe(pieceOf(5, weapon));
  GG.UserRole.SendEquip();
  expect(UserRole.Ana).toBe(pieceOf(4, weapon));
  // After an error nothing was replaced, so the better piece is still offered.
  game.server.push(S2cProtocol.sc_error_code, { msg: '服务器忙' });
  expect([UserRole.Ana, GG.UserRole.canChangeEquips[weapon]]).toEqual([undefined, pieceOf(5, weapon)]);
  game.server.push(S2cProtocol.sc_equip_update_data, {
    equipPos: weapon,
    data: { handle: 20, id: pieceOf(5, weapon) },
  });
  expect(GG.SubRoles.GetRoleData()!.equipsData[weapon]!.item).toMatchObject({
    handle: 20,
    configID: pieceOf(5, weapon),
  });
  game.advance(50);
  expect(GG.UserRole.canChangeEquips[weapon]).toBe(0);
});

test('melts only what is there', () => {
  start([], [pieceOf(1, weapon)]);
  expect(GG.UserEquip.sendSmeltEquip([undefined, null])).toBe(false);
  expect(GG.UserEquip.sendSmeltEquip([undefined, GG.UserBag.getItem(pieceOf(1, weapon))])).toBe(true);
  // The first call sent no request, and the second dropped the undefined entry, so a single
  // request with handle 10 remains.
  expect(game.server.requests(C2sProtocol.cs_bag_smelt)).toEqual([{ type: 0, itemHandle: [10] }]);
  game.server.push(S2cProtocol.sc_bag_deal_smelt_result, { state: 0 });
  expect(game.toasts).toEqual(['熔炼失败！']);
});

test('a rank is celebrated when it is the next one', () => {
  const model = new UserPosition();
  let celebrated = 0;
  GG.MessageCenter.addListener(MessageDef.Position_SHOWUPGRADE, () => celebrated++, model);
  // The first rank, 3, is only a starting point. From 3 to 4 is the one step that counts: 4 to 6
  // skips a rank and 6 to 1 falls.
  for (const lv of [3, 4, 6, 1]) {
    game.server.push(S2cProtocol.sc_official_info, { lv, isSalary: true });
    game.advance(40);
  }
  expect([celebrated, model.isSalary, model.GetPower()]).toEqual([1, true, 52]);
});
