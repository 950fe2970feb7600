/*
 * Walks a pack through its life, from buying to paying back, and checks which request goes out,
 * how many toasts appear and when the icon disappears. Each case sets the player's ingots and a
 * server record, then uses the pack as its button would.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { startUi, type TestUi } from '../../../ui/testing';
import type { ActivityInfo } from '../../data/ActivityBaseData';
import { NewActivityModel } from '../../NewActivityModel';
import { ActivityType1Data } from './ActivityType1Data';
import { tipOf, usePack } from './ui/packOffer';

const { cs_get_activity_buy, cs_get_activity_reward } = C2sProtocol;
let ui: TestUi;
let ingots = 0;

beforeEach(() => {
  ui = startUi();
  ingots = 98;
  // Two packs share one shape: each costs 98 and pays back from a progress of 40 on.
  const pack = { id: 1, index: 1, cost: { type: 0, id: 2, count: 98 }, recondition: { value: 40 }, condes: '当前%s级' };
  setTables({ ActivityType1Config: { 1: [pack, { ...pack, index: 2 }] }, ActivityShowConfig: {} });
  vi.spyOn(GG, 'GetItem').mockReturnValue({ name: '元宝' } as ReturnType<typeof GG.GetItem>);
  // `GetNum` reads the variable at each call, so a case can change the amount after this setup.
  Object.assign(GG, { actorModel: { level: 50, GetNum: () => ingots }, NewActivityModel: new NewActivityModel() });
});

// The limits are tested from both sides: 98 ingots buy the pack and 97 do not; a progress of 40
// pays back and 39 does not. In the second case the progress is already reached, yet the pack is
// not bought, so the price still decides.
test.each<[state: string, owned: number, record: ActivityInfo, sent: number | undefined, toasts: number]>([
  ['is bought first', 98, {}, cs_get_activity_buy, 0],
  ['is too dear', 97, { taskcond: [{ value: 40 }] }, undefined, 1],
  ['waits for its owner to come further', 0, { info: [1], taskcond: [{ value: 39 }] }, undefined, 1],
  ['pays back', 0, { info: [1], taskcond: [{ value: 40 }] }, cs_get_activity_reward, 0],
])('a pack %s', (_state, owned, record, sent, toasts) => {
  ingots = owned;
  const data = new ActivityType1Data();
  data.UpdateBase({ id: 1, type: 1, openState: 1 });
  data.update(record);
  const [pack] = data.GetConfig();
  expect(tipOf(data, pack!)).toBe(`当前${record.taskcond?.[0]?.value ?? 0}级`);
  usePack(data, pack!);
  ui.advance(100);
  expect([ui.server.sent.map(({ id }) => id), ui.toasts.length]).toEqual([sent ? [sent] : [], toasts]);
  // It keeps its icon until the last pack has paid back.
  const shown = [[true], [true, true]].map((checklist) => {
    // With one of two packs paid back the icon stays, and with both it goes.
    data.update({ ...record, checklist });
    return data.IsShowIcon();
  });
  expect(shown).toEqual([true, false]);
});
