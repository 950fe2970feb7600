/*
 * Checks the merging of equipment and the making of cards through client requests, against a fresh
 * test server for each case. The setup hands out ten plain pieces and 35 fragments by command and
 * keeps the handles of the pieces, which the requests then name.
 */
import { beforeEach, expect, it } from 'vitest';
import { allRecipes } from '../../sample/items/recipes';
import { createTestServer, TestClient } from '../testing';

const [plain, better, fragments, card] = [171_100, 171_200, 241_111, 231_111];
const type = allRecipes.find(({ consumption }) => consumption.id === plain)!.type2;
let client: TestClient;
/** The pieces of general equipment in the bag. */
let pieces: number[];

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  client.command(`item ${plain} 10`, `item ${fragments} 35`);
  pieces = client.pushes.flatMap(({ name, body }) => {
    const { data } = body as { data?: { id: number; handle: number } };
    return name === 'sc_bag_deal_add_item' && data?.id === plain ? data.handle : [];
  });
  // Forgets the pushes of the setup, so that the refusal cases can expect the error code as the
  // sole push.
  client.pushes.length = 0;
});

it('merges five pieces of general equipment into a better one, for copper', () => {
  expect(client.request('cs_compound_equip', { list: [{ itemhandles: pieces.slice(0, 5), count: 1, type }] })).toEqual({
    suc: true,
  });
  expect(client.last('gold_change')).toEqual({ type: 1, value: 5000 });
  expect(client.last('sc_bag_deal_add_item')!.data).toMatchObject({ id: better, count: 1 });
  const gone = client.pushes.filter(({ name }) => name === 'sc_bag_deal_delete_item');
  expect(gone.map(({ body }) => body)).toMatchObject(pieces.slice(0, 5).map((handle) => ({ handle })));
});

// The lists are functions because `pieces` is filled in `beforeEach`, after this table is built.
// The first case sends five handles of which two are the same, so the length fits and the check
// for duplicates has to catch it. The second offers five pieces where two mergings need ten. In
// the last, each merging is valid alone and the clash shows when both are put together.
it.each([
  ['one piece for two', (own: number[]) => [{ itemhandles: [own[0]!, ...own.slice(0, 4)], count: 1, type }]],
  ['too few', (own: number[]) => [{ itemhandles: own.slice(0, 5), count: 2, type }]],
  ['what is somewhere else', (own: number[]) => [{ itemhandles: [...own.slice(0, 4), 9999], count: 1, type }]],
  ['a number below nothing', () => [{ itemhandles: [], count: -1, type }]],
  [
    'the same pieces for two mergings',
    (own: number[]) => Array.from({ length: 2 }, () => ({ itemhandles: own.slice(0, 5), count: 1, type })),
  ],
])('does not merge %s', (_, list) => {
  expect(client.request('cs_compound_equip', { list: list(pieces) })).toEqual({});
  expect(client.pushes.map(({ name }) => name)).toEqual(['sc_error_code']);
  // Nor does the way for everything else, which takes no copper.
  expect(client.request('cs_compound', { type, num: 1 })).toEqual({ ret: false });
});

it('makes a card of its fragments, whatever the client says that it costs', () => {
  const ask = () => client.request('cs_compound_hero_item', { list: [{ id: card, cost: [] }] });
  expect(ask()).toEqual({ suc: true });
  // One card takes 30 of the 35 fragments; the five left are too few for the second request.
  expect(client.last('sc_bag_update_item_data')).toMatchObject({ num: 5 });
  expect([ask(), client.last('sc_error_code')]).toEqual([{}, { msg: '关平碎片数量不足' }]);
});
