/*
 * Drives a RideModel through a test actor: messages are pushed as from the server, then the
 * model's state, the events on the bus and the red dots are checked. Before each test a new actor
 * gets small ride tables, a new model goes into GG and a first state is pushed, so a test starts
 * at stage 1 with 7 of 10 steps done. Tests let time pass with `game.advance` before they look at
 * events or dots.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { rides } from '../../../sample/looks';
import { startActor, type TestActor } from '../../actor/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { UpLvDanType } from '../constants/UpLvDanType';
import { RideModel } from './RideModel';

const { RIDE_UPLEVEL, RIDE_UPLEVEL_UPDATE, RIDESKILL_UP, RIDEEQUIP_CHANGE, RIDEDATA_UPDATE, RIDE_RIDECHANGE } =
  MessageDef;
const { RIDE_ACTIVE, UPLVDAN_USE, FIGHT_PLAYER_AVATAR_CHANGE: LOOK_CHANGE, UPDATE_DANNUM } = MessageDef;
const told = [RIDE_UPLEVEL, RIDE_UPLEVEL_UPDATE, RIDESKILL_UP, RIDEEQUIP_CHANGE, RIDEDATA_UPDATE, RIDE_RIDECHANGE];

const attack = (value: number) => [{ type: 2, value }];
const price = [{ type: 1, id: 200003, count: 3 }];

let game: TestActor;
let model: RideModel;
let heard: MessageDef[];
/**
 * Lets time pass first, so that delayed events arrive too, then empties the list and returns what
 * was in it. Two calls in a row thus never report the same event twice.
 */
const hear = () => {
  game.advance(100);
  return heard.splice(0);
};

// The order counts: the tables must be there before `InitConfig`, and the model must be set up
// before the first state reaches it.
beforeEach(() => {
  game = startActor({
    ...sampleTables,
    RideBaseConfig: {
      openskilllv: [5, 1, 10, 3],
      skilllist: [1, 2, 3, 4],
      attreitemid: 218011,
      useupperlimit: 5,
      attredata: attack(7),
    },
    RideLvproConfig: {
      1: { upnum: 10, cost: price, attrpower2: attack(100), attrpower1: attack(5), skinid: 1001 },
      2: {
        upnum: 10,
        cost: price,
        attrpower2: attack(200),
        skinid: 1002,
        addition: [{ field: 1, type: 16, value: 9 }],
      },
      3: {},
    },
  });
  model = GG.RideModel = new RideModel();
  model.InitConfig();
  Object.assign(GG, { UserTitle: { HasValue: () => undefined } });
  // The expected numbers below rest on this state: 7 steps in stage 1, skill levels 0 and 2, mount
  // 1001.
  game.server.push(S2cProtocol.sc_ride_init_data, { level: 1, levelupnum: 7, skillList: [0, 2], adornId: 1001 });
  heard = [];
  // Listening starts after the first state, so what that push announces at once is not recorded.
  for (const event of [...told, RIDE_ACTIVE, UPLVDAN_USE, LOOK_CHANGE]) {
    game.bus.addListener(event, () => heard.push(event), {});
  }
});

/**
 * Replaces the bag. Handles count from 1, and an item's own fields win over the defaults, so `{
 * id: 200003, count: 3 }` gets handle 1 and keeps its count of 3. Without items the bag is empty.
 */
const hold = (...items: Sproto['item_data'][]) =>
  game.server.push(S2cProtocol.sc_bag_init_data, {
    datas: items.map((item, index) => ({ handle: index + 1, count: 1, ...item })),
  });

test('steps add to the stage, and the rest of it costs as many as are left', () => {
  // The stage gives 100 and a step 5: 100 + 7 × 5 = 135, and with 8 steps passed in 100 + 8 × 5 =
  // 140.
  expect([model.levels.stageAttributes(), model.levels.stageAttributes(8)]).toEqual([attack(135), attack(140)]);
  // Three of the ten steps are left at 3 items each, which makes 9. With the bar full nothing is
  // needed.
  expect(model.GetNeedSurpCount(UpLvDanType.ride)).toBe(9);
  model.levels.progress = 10;
  expect(model.GetNeedSurpCount(UpLvDanType.ride)).toBe(0);
  // Slots go by the stage that opens them, not by their place in the table: 5, 1, 10, 3 becomes 1,
  // 3, 5, 10.
  expect([0, 1, 2, 3].map((slot) => model.levels.openStageOf(slot))).toEqual([1, 3, 5, 10]);
});

test('what the server tells is told on', () => {
  const { server } = game;
  const step = (push: Sproto['sc_ride_upLevel_request']) => server.push(S2cProtocol.sc_ride_upLevel, push);
  // A step within the same stage tells only of progress. The skill list that comes with it, `[0,
  // 1]`, leaves the levels at `[0, 2]`.
  step({ level: 1, levelupnum: 8, skillList: [0, 1] });
  expect([hear(), model.levels.skills]).toEqual([
    [RIDE_UPLEVEL_UPDATE, RIDEDATA_UPDATE],
    [0, 2],
  ]);
  // A new stage brings the whole chain, and the order of the events is checked too. The addition
  // of stage 2 comes out without its `field`.
  step({ level: 2, levelupnum: 0, skillList: [1, 2], adornId: 1002 });
  expect(hear()).toEqual([
    RIDE_UPLEVEL,
    RIDE_RIDECHANGE,
    LOOK_CHANGE,
    RIDESKILL_UP,
    RIDE_UPLEVEL_UPDATE,
    RIDEDATA_UPDATE,
  ]);
  expect([model.GetRideSumLevel(), model.ridingId, model.GetAdditionAttr()]).toEqual([
    2,
    1002,
    [{ type: 16, value: 9 }],
  ]);
  // The same equipment sent twice is announced once.
  server.push(S2cProtocol.sc_ride_changeEquip, { equipList: [161_100] });
  server.push(S2cProtocol.sc_ride_changeEquip, { equipList: [161_100] });
  expect(hear()).toEqual([RIDEEQUIP_CHANGE, RIDEDATA_UPDATE]);
  server.push(S2cProtocol.sc_ride_activeskin, { skinList: [3] });
  // The second list adds skin 4 and puts it on, so activation and change of mount are both told.
  server.push(S2cProtocol.sc_ride_activeskin, { skinList: [3, 4], adornId: 4 });
  expect([hear(), model.ridingId]).toEqual([[RIDEDATA_UPDATE, RIDE_ACTIVE, RIDE_RIDECHANGE, LOOK_CHANGE], 4]);
  // A pill's answer announces a rise although the level and steps sent equal those the model
  // already has.
  server.push(S2cProtocol.sc_ride_useZhishengDan, { level: 2, levelupnum: 0 });
  expect(hear()).toEqual([RIDE_UPLEVEL_UPDATE, RIDE_UPLEVEL, UPLVDAN_USE]);
});

test('an update without a mount leaves the player in the saddle, and elixirs are counted by the reply', () => {
  // Unlike a step, this update does lower a skill: `[0, 2]` becomes `[0, 1]`. No `adornId` is
  // sent, so mount 1001 stays.
  game.server.push(S2cProtocol.sc_ride_update_data, { skillList: [0, 1], isOpen: 1 });
  expect([model.ridingId, model.levels.skills, hear()]).toEqual([1001, [0, 1], [LOOK_CHANGE]]);
  const counts: unknown[][] = [];
  game.bus.addListener(UPDATE_DANNUM, (...count: unknown[]) => counts.push(count), {});
  model.SendUseAttrDan(2);
  // The count comes from the answer to the request sent just before: two elixirs at 7 each give
  // 14.
  game.server.reply(C2sProtocol.cs_ride_usedrug, { drugNum: 2 });
  game.advance(100);
  expect([counts, model.levels.elixirAttributes()]).toEqual([[[2, 0]], attack(14)]);
});

test('the state that comes again leaves levels of skills, stars and the handbook as they are', () => {
  // Sends a full state in which both skills and the handbook have the given level, and skin 3 the
  // given star.
  const tell = (level: number, star: number) =>
    game.server.push(S2cProtocol.sc_ride_init_data, {
      level,
      skillList: [level, level],
      skinList: [3],
      skinData: [{ skinId: 3, star }],
      handbook: [{ handbookId: 1, handbookLv: level }],
    });
  tell(1, 2);
  tell(2, 4);
  // The stage follows the second state, but skills do not: the first slot goes from 0 to 1 and
  // then ignores the 2, while the second keeps its 2. Skin 3 likewise stays at star 2 though 4 was
  // sent.
  expect([model.GetRideSumLevel(), model.levels.skills, model.GetRideSkinStarLv(3)]).toEqual([2, [1, 2], 2]);
  expect(model.GetHandBookLv(1)).toBe(1);
});

// Each row names an item that lights the dot and a way to put it out: stage 3 has no cost, piece
// 161500 beats the one in the bag, 5 elixirs are the limit, and an empty bag holds no pill.
test.each<[string, TagType, Sproto['item_data'], () => void]>([
  ['a step', TagType.RoleRideUp, { id: 200003, count: 3 }, () => Object.assign(model.levels, { stage: 3 })],
  ['equipment', TagType.RoleRideEquip, { id: 161_100 }, () => Object.assign(model.levels, { pieces: [161_500] })],
  ['an elixir', TagType.RideAttrDan, { id: 218011 }, () => Object.assign(model.levels, { elixirs: 5 })],
  ['any of its pills', TagType.RideUpLvDan, { id: 218103 }, () => hold()],
])('a dot tells of %s until nothing can be done', (_, tag, item, end) => {
  const dot = showRedDot(tag);
  const hasDot = () => {
    game.advance(500);
    return dot.visible;
  };
  expect(hasDot()).toBe(false);
  hold(item);
  expect(hasDot()).toBe(true);
  end();
  // The rows write straight into the model's parts, so the change has to be reported by hand for
  // the dot to be worked out again.
  noteChange(model);
  expect(hasDot()).toBe(false);
});

// Here the bag stays as it is and only a server message ends the reason for the dot. No
// `noteChange` is called, so the model itself has to report the change.
test.each<[string, TagType, Sproto['item_data'][], () => void]>([
  [
    'a better piece is worn',
    TagType.RoleRideEquip,
    [{ id: 161_100 }],
    () => game.server.push(S2cProtocol.sc_ride_changeEquip, { equipList: [161_500] }),
  ],
  [
    'a skin has its last star',
    TagType.RideSkinAct,
    [{ id: rides[0]!.item, count: 99 }],
    () => game.server.push(S2cProtocol.sc_ride_skin_update, { skin: { skinId: rides[0]!.id, star: 99 } }),
  ],
])('a dot goes out when %s, though the bag told of it before', (_, tag, items, answer) => {
  // The skin is already owned, so the items in the bag are for its stars.
  model.skins.owned = [rides[0]!.id];
  hold(...items);
  const dot = showRedDot(tag);
  game.advance(500);
  expect(dot.visible).toBe(true);
  answer();
  game.advance(500);
  expect(dot.visible).toBe(false);
});
