/*
 * Taps both columns of a real row on a test stage and counts the claim requests that reach the
 * server. The level gives the same item on both sides, so only the pushed lists of taken levels
 * tell the two cases apart.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { startUi } from '../../../ui/testing';
import { ZhanLingModel } from '../ZhanLingModel';
import { ZLRewShowItem } from './ZLRewShowItem';

const iron = { id: 9, name: '精铁', quality: 2 };
const reward = [{ type: 1, id: iron.id, count: 1 }];
const level = { level: 1, exp: 10, reward, highreward: reward };

// `adreward` lists what buyers took, so with level 1 in it the free side is the one that waits.
test.each<['free' | 'buyers', 'free' | 'buyers', object]>([
  ['free', 'buyers', { adreward: [1] }],
  ['buyers', 'free', { lvreward: [1] }],
])('a tap on the reward that waits (%s) takes it, one on the other (%s) does nothing', (waiting, taken, rewards) => {
  const { server, stage } = startUi();
  setTables({ ItemConfig: { [iron.id]: iron }, OrderLevelConfig: { 1: level } });
  GG.ZhanLingModel = new ZhanLingModel();
  server.push(S2cProtocol.sc_order_base_info, { level: 1, rgtype: 1, ...rewards });
  const item = stage.show(new ZLRewShowItem());
  item.data = level;
  stage.pass(100);
  const requests = () => server.requests(C2sProtocol.cs_order_got_lv_reward).length;
  stage.tap(item[taken]);
  // The taken side is tapped first, so the single request counted later can only come from the
  // waiting side.
  expect(requests()).toBe(0);
  stage.tap(item[waiting]);
  expect(requests()).toBe(1);
});
