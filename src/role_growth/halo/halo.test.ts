/*
 * Checks the halo model from the outside: server pushes and replies go in, and the events and
 * values that come out are compared. Each test gets a fresh actor, model and event list. Order
 * matters within a test, since every push builds on the state left by those before it. Reading the
 * events also empties the list, so each expectation covers only what happened since the last
 * reading.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { startActor, type TestActor } from '../../actor/testing';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { guanghuanModel } from './guanghuanModel';

const { UPDATE_STEP_GH, UPDATE_DATA_GH, ACTIVE_RING_GH, UPDATE_WEAR_GH, UPDATE_SKINSTAR_GH } = MessageDef;
const { UPDATE_DANNUM, UPLVDAN_USE, FIGHT_PLAYER_AVATAR_CHANGE: LOOK_CHANGE } = MessageDef;
const told = [UPDATE_STEP_GH, UPDATE_DATA_GH, ACTIVE_RING_GH, UPDATE_WEAR_GH, UPDATE_SKINSTAR_GH];

let game: TestActor;
let model: guanghuanModel;
let heard: MessageDef[];
/**
 * The clock has to move on before the events are read, so that messages under way can arrive.
 * `splice(0)` returns the events and empties the list in one go.
 */
const hear = () => {
  game.advance(100);
  return heard.splice(0);
};
const tell = (state: Sproto['sc_lightRing_info_request']) => {
  game.server.push(S2cProtocol.sc_lightRing_info, state);
  return hear();
};

beforeEach(() => {
  game = startActor(sampleTables);
  model = GG.ghModel = new guanghuanModel();
  heard = [];
  // The listeners read the variable `heard` when an event comes, so they fill whichever array it
  // holds then.
  for (const event of [...told, UPDATE_DANNUM, UPLVDAN_USE, LOOK_CHANGE]) {
    game.bus.addListener(event, () => heard.push(event), {});
  }
});

test('only what comes after the first state is news', () => {
  // The stage rises from 0 to 5, but 0 means that nothing was known, so only the general update is
  // heard.
  expect(tell({ steps: 5, stepsNum: 3, drugNum: 2 })).toEqual([UPDATE_DATA_GH]);
  // Stage 5 to 6 is news. The halo is not, because the model knew of none before.
  expect(tell({ steps: 6, ringList: [1], skinData: [{ skinId: 1, star: 2 }] })).toEqual([
    UPDATE_STEP_GH,
    UPDATE_DATA_GH,
  ]);
  // Progress was 3 and is left out of the second push, so it falls to 0; the 2 elixirs are left
  // out as well, but stay.
  expect([model.levels.progress, model.levels.elixirs]).toEqual([0, 2]);
  expect(tell({ steps: 6, ringList: [1, 2], skinData: [{ skinId: 1, star: 0 }], isOpen: 1 })).toEqual([
    ACTIVE_RING_GH,
    LOOK_CHANGE,
    UPDATE_DATA_GH,
  ]);
  // Star 0 in the last push did not lower the 2. Both halos count as owned, although `skinData`
  // names only one.
  expect([model.GetHaloSkinStarLv(1), model.getActiveSkinCount()]).toEqual([2, 2]);
});

test('skins, elixirs and pills have messages of their own', () => {
  const { server } = game;
  // Star 0 is enough to own a halo, so the count goes from 0 to 1.
  server.push(S2cProtocol.sc_lightRing_skin_update, { skin: { skinId: 3, star: 0 } });
  expect([hear(), model.getActiveSkinCount()]).toEqual([[ACTIVE_RING_GH, UPDATE_SKINSTAR_GH], 1]);
  model.UseHaloAttrDan(4);
  server.reply(C2sProtocol.cs_lightRing_UseDrug, { drugNum: 4 });
  expect([hear(), model.levels.elixirs]).toEqual([[UPDATE_DANNUM], 4]);
  server.push(S2cProtocol.sc_lightRing_useZhishengDan, { level: 3, levelupnum: 1, skillList: [1] });
  expect([hear(), model.getGHSteps()]).toEqual([[UPDATE_STEP_GH, UPDATE_DATA_GH, UPLVDAN_USE], 3]);
});

test('a halo can be taken off, and shows only once halos are open', () => {
  const wear = (adornId?: number) => {
    game.server.push(S2cProtocol.sc_lightRing_adornskin, { adornId });
    return [...hear(), model.currentRingId];
  };
  // The calls run from left to right: put on 2, repeat 2 without any event, then take it off by
  // leaving out the id.
  expect([wear(2), wear(2), wear()]).toEqual([[UPDATE_WEAR_GH, LOOK_CHANGE, 2], [2], [UPDATE_WEAR_GH, LOOK_CHANGE, 0]]);
  wear(2);
  // After this the halos are locked, so the id reads as 0 although the server never took halo 2
  // off.
  Deblocking.Init();
  expect(model.currentRingId).toBe(0);
});

test('of what comes by chance with its equipment only the first counts', () => {
  // The first entry is multiplied by `riderandom`, 10 × 2 = 20, and the second is dropped. The 7
  // from `attrs` passes through unchanged.
  const ridernumber = [
    { type: 3, value: 10 },
    { type: 4, value: 5 },
  ];
  Object.assign(GG.Config.CharacterConfig, { 162100: { attrs: [{ type: 2, value: 7 }], ridernumber, riderandom: 2 } });
  tell({ equipList: [162_100] });
  expect(model.levels.pieceAttributes()).toEqual([
    { type: 2, value: 7 },
    { type: 3, value: 20 },
  ]);
});
