/*
 * Tests the formation model with a simulated player whose server messages are pushed by hand. One
 * test covers the cost of a step, the other the red dot before and after a formation is activated.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { startActor, type TestActor } from '../../actor/testing';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { NewZhenFaModel } from './NewZhenFaModel';

const price = [
  { type: 1, id: 200005, count: 2 },
  { type: 0, id: 1, count: 100 },
];

let game: TestActor;
let model: NewZhenFaModel;

// The tables must be in place before the model is made. Stage 1 gets the price above and stage 2
// no cost; the model also goes into GG, where other code looks for it.
beforeEach(() => {
  game = startActor({ ...sampleTables, ArrayLvproConfig: { 1: { cost: price }, 2: {} } });
  model = GG.NewZhenFaModel = new NewZhenFaModel();
  model.InitConfig();
});

const gain = (id: number) => game.server.push(S2cProtocol.sc_bag_deal_add_item, { data: { handle: id, id, count: 5 } });

test('the first step waits for all that it costs', () => {
  gain(200005);
  // Five items cover the two that are needed, but the second entry of the price is still unpaid,
  // so no step is possible.
  expect([model.GetRideSumLevel(), model.CheckAnyCanUpLv()]).toEqual([1, false]);
  game.logIn({ gold: 100 });
  expect(model.CheckAnyCanUpLv()).toBe(true);
});

test('a dot tells of a formation to activate, and of its next star', () => {
  const dot = showRedDot(TagType.ZhenFaSkinAct);
  // Time has to move on before the dot is read, here and after the gain.
  game.advance(500);
  expect(dot.visible).toBe(false);
  gain(216001);
  game.advance(500);
  expect([dot.visible, model.CheckIsCanActive(1), model.CheckSkinRedPoint(1)]).toEqual([true, true, true]);
  game.server.push(S2cProtocol.sc_zhenfa_activeskin, { skinList: [1], adornId: 1 });
  // No message took items from the bag, so the formation can no longer be activated, yet what is
  // left keeps the dot for the next star.
  expect([model.CheckIsCanActive(1), model.CheckSkinRedPoint(1), model.ridingId]).toEqual([false, true, 1]);
});
