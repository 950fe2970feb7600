/*
 * Plays the general features through a test client: each test sends requests and compares the
 * replies, the pushed messages and the text of the last refusal. A new server and player are made
 * before each test and kept in `client`, which the helpers share, so a helper acts on whichever
 * client is held there. Several tests enter the same server again, because what a newly entered
 * client is told shows what the server kept, not just what it once pushed.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { pairs } from '../../../sample/generals/bonds';
import { kinds } from '../../../sample/generals/list';
import { cardOf } from '../../../sample/items/cardIds';
import { createTestServer, readyForBoss, TestClient } from '../../testing';
import type { General } from './army';

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  // Currency 9 is the one that growth.ts calls `training`; the first test expects this very
  // amount, 9000000, to be back after a reset. `command` is declared further down, which works
  // because this callback runs only after the whole module has been evaluated.
  for (const text of ['level 60', 'money 9 9000000', 'money 1 90000000', 'money 2 90000', 'items 500']) command(text);
});

const command = (cmd: string) => client.command(cmd);
/**
 * Undefined as long as nothing was refused, so a test can also use it to show that a request
 * passed.
 */
const refusal = () => client.last('sc_error_code')?.msg;
/**
 * A name that is missing from `kinds` throws here, before any request is sent.
 */
const idOf = (name: string) => kinds.find((kind) => kind.name === name)!.id;

/** Answers the general who came. */
function hire(name: string): General {
  // The card has to be in the bag before the request, since `playCard` answers false when it can't
  // be paid. The last update would then belong to an earlier general, or to none.
  const card = cardOf(idOf(name));
  command(`item ${card}`);
  client.request('cs_pet_active', { id: card });
  return client.last('sc_pet_update')!.petinfo as General;
}
const hireAll = (names: string) => names.split(' ').map((name) => hire(name).dbid);
const starters = () => client.last('sc_pet_init')!.list!.map(({ dbid }) => dbid!);
/**
 * A place left out is sent as 0, which stands for an empty one.
 */
const place = (first: number, second = 0, third = 0, then4 = 0, then5 = 0) =>
  client.request('cs_pet_outbound', { first, second, third, then4, then5, then6: 0 });

it('a general gains levels until he must advance, and everything comes back when he is reset', () => {
  const { dbid } = hire('关羽');
  const before = client.pushes.length;
  // Type 1 asks for five levels at once: 1 + 5 = 6.
  expect(client.request('cs_pet_addexp', { id: dbid, type: 1 })).toMatchObject({ ret: true, level: 6 });
  // Five more would make 11, above the 10 that the first stage allows, so the whole step is
  // refused and he stays at 6.
  expect(client.request('cs_pet_addexp', { id: dbid, type: 1 })).toEqual({});
  expect(refusal()).toBe('武将等级已达上限');
  // Four single levels, from 6 to exactly 10, where the other refusal takes over.
  for (let level = 6; level < 10; level++) client.request('cs_pet_addexp', { id: dbid, type: 0 });
  // The array is evaluated from left to right, so the refusal is read after the request that
  // causes it.
  expect([client.request('cs_pet_addexp', { id: dbid }), refusal()]).toEqual([{}, '请先进阶']);
  expect(client.request('cs_pet_UpSteps', { id: dbid, type: 1 })).toMatchObject({ result: true, steps: 1 });
  // A lock keeps a general from being used up, not from being reset, so the next request must
  // pass.
  client.request('cs_pet_setLock', { id: dbid, lock: true });
  expect(client.request('cs_pet_reborn_hero', { heroid: dbid })).toEqual({ ret: true });
  expect(client.last('sc_pet_update')!.petinfo).toMatchObject({ dbid, level: 1, star: 5 });
  // Collects the balances of currency 9 pushed since he was hired. The last one must equal the
  // starting amount, so his levels returned neither more nor less than they cost.
  const training = client.pushes.slice(before).flatMap(({ name, body }) => {
    const { type, value } = body as { type: number; value: number };
    return name === 'gold_change' && type === 9 ? value : [];
  });
  expect(training.at(-1)).toBe(9_000_000);
});

test.each<[string, (mine: number[]) => unknown, string]>([
  ['two of a kind', () => place(hire('关羽').dbid, hire('关羽').dbid), '不能上阵相同武将！'],
  ['a general of somebody else', () => place(77), '没有这名武将'],
  ['one who assists already', ([first = 0]) => [assist(hire('关平').dbid), place(first)], '不能上阵相同武将！'],
])('the formation takes no %s', (_, act, reason) => {
  act(starters());
  expect(refusal()).toBe(reason);
});
const assist = (id: number, pos = 1) => client.request('cs_pet_fate_outbound', { id, pos });

it('places open with the level', () => {
  // At the level 60 given before each test the refusal wouldn't come, so the player is put back to
  // 1, where the fourth place is still closed.
  command('level 1');
  const [first = 0, second = 0, third = 0] = starters();
  place(first, second, third, hire('关羽').dbid);
  expect(refusal()).toBe('未开启');
});

// Each row names the generals of his own kind, then the fillers. Without a reason the star must
// rise from 5 to 6; otherwise the reply stays empty.
test.each<[string, string, string, string | undefined]>([
  ['what the star asks for', '黄忠', '关平 丁奉 潘璋 廖化', undefined],
  ['one too few', '黄忠', '关平 丁奉 潘璋', '升星填充材料不足!'],
  ['another kind', '马超', '关平 丁奉 潘璋 廖化', '升星填充材料不足!'],
])('a star takes exactly the right generals: %s', (_, same, others, reason) => {
  command('items 10');
  const { dbid, star } = hire('黄忠');
  const reply = client.request('cs_pet_UpStar', { id: dbid, costNormal: hireAll(same), costRand: hireAll(others) });
  // `star` was copied before the request, so it still shows 5 after a successful rise.
  expect([star, reply, refusal()]).toEqual([5, reason ? {} : { result: true, star: 6, starNum: 0 }, reason]);
});

it('nobody is spent who is locked or has a place', () => {
  const { dbid } = hire('丁奉');
  client.request('cs_pet_setLock', { id: dbid, lock: true });
  expect(client.request('cs_pet_resolve', { itemdbid_list: [dbid] })).toEqual({});
  client.request('cs_pet_setLock', { id: dbid, lock: false });
  // One general who can't be spent stops the whole list: the unlocked one isn't dismissed either,
  // as the missing removal below shows.
  expect(client.request('cs_pet_resolve', { itemdbid_list: [dbid, starters()[0]!] })).toEqual({});
  expect(client.last('sc_pet_hero_remove')).toBeUndefined();
  // The same id twice is refused, or one general would be paid for two times.
  expect(client.request('cs_pet_resolve', { itemdbid_list: [dbid, dbid] })).toEqual({});
  expect(client.request('cs_pet_resolve', { itemdbid_list: [dbid] })).toEqual({ ret: true });
  expect(client.last('sc_pet_hero_remove')).toEqual({ heroIdList: [dbid] });
});

it('whoever stands in the formation stands in the battle, in that order', () => {
  const [zhang = 0, guan = 0] = hireAll('张飞 关羽');
  // Placed in the opposite order of hiring and with a gap, so the order of the fighters can come
  // only from the places, and the empty one must yield nobody.
  place(guan, 0, zhang);
  readyForBoss(client.server);
  client.request('cs_raid_pk_boss');
  const fighters = client.last('sc_scene_entitys')!.entitydatas!.filter(({ cfgid }) => cfgid);
  expect(fighters.map(({ cfgid, shows }) => [cfgid, shows?.level])).toEqual([
    [idOf('关羽'), 1],
    [idOf('张飞'), 1],
  ]);
});

it('a joint skill gains its level as soon as the second of its generals comes', () => {
  const [{ skill, generals }] = pairs as [(typeof pairs)[number]];
  const level = () => client.last('sc_pet_init_combine_skill')!.combineList!.find(({ id }) => id === skill)!.star;
  const before = level();
  // The skill follows the lesser star of both, so it can rise only when the second has come too.
  for (const kind of generals) hire(kinds.find(({ id }) => id === kind)!.name);
  const now = level();
  expect(now).toBeGreaterThan(before!);
  // `level` reads the shared `client`, so replacing it makes the next line check what is told on
  // entering.
  client = TestClient.enter(client.server);
  expect(level()).toBe(now);
});

it('a change waits until the player has decided', () => {
  const { dbid } = hire('黄忠');
  client.request('cs_general_transform', { dbid });
  const { petid } = client.last('sc_transform_update_info')!.info!;
  expect(petid).not.toBe(idOf('黄忠'));
  // The first draw is still undecided, so a second one must not replace it.
  client.request('cs_general_transform', { dbid });
  expect(refusal()).toBe('请选择保存或放弃本次置换!');
  expect(client.request('cs_general_transform_save', { save: true })).toEqual({ ret: true });
  const again = TestClient.enter(client.server);
  expect(again.last('sc_pet_init')!.list!.find((general) => general.dbid === dbid)).toMatchObject({ petid, star: 5 });
});

test.each<[string, (dbid: number) => unknown, string | undefined]>([
  ['has gained levels', (id) => client.request('cs_pet_addexp', { id, type: 0 }), undefined],
  [
    'has gained a star',
    (id) =>
      client.request('cs_pet_UpStar', { id, costNormal: hireAll('黄忠'), costRand: hireAll('关平 丁奉 潘璋 廖化') }),
    '该武将不能置换',
  ],
  ['is locked', (id) => client.request('cs_pet_setLock', { id, lock: true }), '武将已锁定或已上阵'],
  ['has a place', (id) => place(id), '武将已锁定或已上阵'],
])('a change of a general who %s meanwhile', (_, act, reason) => {
  // Kept as a number before the change, to compare with what the server holds in the end.
  const { dbid, petid: before } = hire('黄忠');
  client.request('cs_general_transform', { dbid });
  const { petid: drawn } = client.last('sc_transform_update_info')!.info!;
  // Runs the act first and then picks the refusal, which proves that the act itself was accepted
  // and that a later reason comes from saving.
  expect([act(dbid), refusal()][1]).toBeUndefined();
  expect(client.refusalOf('cs_general_transform_save', { save: true })).toBe(reason);
  const known = client.pushes.findLast(
    ({ name, body }) => name === 'sc_pet_update' && (body as { petinfo: General }).petinfo.dbid === dbid,
  );
  const again = TestClient.enter(client.server).last('sc_pet_init')!.list!;
  const general = again.find((one) => one.dbid === dbid)!;
  expect(general.petid).toBe(reason ? before : drawn);
  // The last update must match what a new entrance shows, including the level gained between draw
  // and save.
  if (!reason) expect(known?.body).toEqual({ petinfo: general });
});

it('a change of a general who has gone keeps nobody else waiting', () => {
  const [first = 0, second = 0] = hireAll('黄忠 马超');
  client.request('cs_general_transform', { dbid: first });
  expect(client.request('cs_pet_resolve', { itemdbid_list: [first] })).toEqual({ ret: true });
  // The undecided change belonged to the general who was dismissed, so it must not block this one.
  client.request('cs_general_transform', { dbid: second });
  expect(client.last('sc_transform_update_info')).toMatchObject({ dbid: second });
});

it('the strongest generals of a server have places there', () => {
  command('veteran');
  command('hour 1');
  const { server } = client;
  const ranks = (account?: string) => TestClient.enter(server, account).last('sc_pet_rank_info')?.rankdata ?? [];
  // The veteran's ten generals take all the ranks from 1 to 10, while another account on the same
  // server gets none.
  expect([ranks().map(({ rank }) => rank), ranks('other')]).toEqual([[1, 2, 3, 4, 5, 6, 7, 8, 9, 10], []]);
});
