/*
 * Plays the book requests through a test client and checks the answers, the refusals and what was
 * paid. Each test starts on a new server with a player at level 60 who has activated the first
 * book and done nothing else with it. The helpers read the last message of a kind, so they show
 * the state after the latest successful step.
 */
import { beforeEach, expect, test } from 'vitest';
import { bookInk, bookNotes, bookPage, bookSpirit, bookStars, copyOf, skillBooks } from '../../../sample/books';
import { createTestServer, TestClient } from '../../testing';

const [first, second] = skillBooks;
const { id } = first!;

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  command('level 60');
  command(`item ${copyOf(first!)}`);
  client.request('cs_dunshu_activate', { id });
});

const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const told = () => client.last('sc_dunshu_update')!.data!;
const hone = (...attrlist: number[]) => client.request('cs_dunshu_hone', { id, attrlist });

test('a book is strengthened, refined to its top and then infused', () => {
  for (const item of [bookPage, bookNotes, bookSpirit]) command(`item ${item} 999`);
  client.request('cs_dunshu_strengthen', { id });
  client.request('cs_dunsh_inject', { id });
  // The update still comes from the strengthening, because the refused infusion sent none.
  expect([refusal(), told()]).toEqual(['精炼满级开启!', expect.objectContaining({ level: 1, inject: 0 })]);
  // The items given above must last to the top: a refused step would leave told() unchanged and
  // the loop without an end.
  while (told().refine !== bookStars) client.request('cs_dunsh_refine', { id });
  client.request('cs_dunsh_refine', { id });
  expect(refusal()).toBe('已达到最高等级');
  // Four steps fill the first level and the fifth counts towards the second.
  for (let step = 0; step < 5; step++) client.request('cs_dunsh_inject', { id });
  expect(told()).toMatchObject({ refine: bookStars, refinenum: 0, inject: 1, injectnum: 1 });
});

test('what is locked stays when the others are rerolled, and is paid for', () => {
  command(`item ${bookInk} 2`);
  hone();
  const [, kept] = told().honeattr!;
  const before = client.last('gold_change');
  command('money 2 1000');
  const rich = client.last('gold_change')!.value!;
  hone(2);
  // No ingots had moved before, so the first reroll was paid in ink alone; the lock on the second
  // row costs 20.
  expect([before, told().honeattr![1], rich - client.last('gold_change')!.value!]).toEqual([undefined, kept, 20]);
  // Without material ingots pay for everything.
  hone(1, 2);
  expect(rich - client.last('gold_change')!.value!).toBe(20 + 50 + 50);
});

test.each<[string, () => unknown, string]>([
  ['a book that he has already', () => client.request('cs_dunshu_activate', { id }), '无法激活'],
  ['a book that he cannot pay', () => client.request('cs_dunshu_activate', { id: 2 }), `${second!.name}数量不足`],
  ['steps of a book that he lacks', () => client.request('cs_dunshu_strengthen', { id: 2 }), '遁书未激活'],
  ['to lock what is not there yet', () => hone(1), '没有这条属性'],
  ['to lock all', () => hone(1, 2, 3), '不可将全部属性锁定'],
  ['to wear what he lacks', () => client.request('cs_dunshu_equip', { id: [id, 2] }), '遁书未激活!'],
  ['to wear a book twice', () => client.request('cs_dunshu_equip', { id: [id, id] }), '选择已满'],
])('the player is refused %s', (_, ask, reason) => {
  ask();
  // No equip update may arrive either, so a list with one wrong book is refused as a whole.
  expect([refusal(), client.last('sc_dunshu_equip_update')]).toEqual([reason, undefined]);
});
