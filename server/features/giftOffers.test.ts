import { beforeEach, expect, test } from 'vitest';
import type { PushBody } from '../game/feature';
import { createTestServer, TestClient } from '../testing';

let client: TestClient;

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
});

const command = (cmd: string) => client.command(cmd);

/** Takes a gift of an offer: the reason why not, or how often he has taken each. */
function take(payType: number, gid: number, index: number) {
  client.pushes.length = 0;
  client.request('cs_rechargew_getawards', { payType, gid, index });
  const news = client.pushes.map(({ body }) => body as PushBody<'sc_rechargew_shitstep'>);
  const told = news.find((one) => one.payType === payType && one.gid === gid);
  return client.last('sc_error_code')?.msg ?? told?.getnum;
}

test.each<[why: string, offer: [payType: number, gid: number], index: number, before: string[], answers: unknown[]]>([
  ['no such offer', [9, 1], 1, [], ['活动结束']],
  ['no gift before the first', [2, 1], 0, [], ['活动结束']],
  ['none after the last', [2, 1], 4, [], ['活动结束']],
  ['a free one, once', [2, 1], 1, [], [[1, 0, 0], '剩余次数不足！']],
  ['one for ingots, while they last', [2, 1], 3, [], [[0, 0, 1], '元宝不足']],
  ['one for jade, without any', [2, 2], 1, [], ['灵玉数量不足']],
  ['too few recharges', [1, 1], 2, ['recharge 29'], ['条件不满足']],
  ['enough of them', [1, 1], 2, ['recharge 6', 'recharge 24'], [[0, 1, 0, 0], '剩余次数不足！']],
  ['but not at once', [1, 3], 1, ['recharge 6', 'recharge 24'], ['条件不满足']],
  ['all at once', [1, 3], 1, ['recharge 30'], [[1, 0], '剩余次数不足！']],
  ['after the end', [2, 1], 1, ['offers 0'], ['活动结束']],
])('%s', (_, [payType, gid], index, before, answers) => {
  for (const cmd of ['offers 60', ...before]) command(cmd);
  expect(answers.map(() => take(payType, gid, index))).toEqual(answers);
});
