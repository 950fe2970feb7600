/*
 * Drives the campaign model with messages pushed from a fake server, and checks its state, the
 * events it dispatches and the requests it sends. Each test begins with a new kernel and a new
 * model, while `GG` gets by hand the few parts that the model reaches for. `tellStage` pushes a
 * stage, after which `heard` and `sent` tell what came of it. Events pile up through a whole test
 * unless they are emptied, whereas `sent` empties its list by reading it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { FightType } from '../../battle/constants/FightType';
import { FightNotify } from '../../battle/models/FightNotify';
import { plainStore } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { type GameParts, GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { GameScene } from '../../scene/map/GameScene';
import { UserFb } from './UserFb';

let kernel: Kernel;
let model: UserFb;
let events: [MessageDef, ...unknown[]][];
const fight = { isInMap: () => false, finishFight: vi.fn() };

const tellStage = (info: object) => kernel.server.push(S2cProtocol.sc_raid_chapter_init_info, info);
/**
 * Cuts the requests out of the list, so that a second call returns just what was sent since the
 * first.
 */
const sent = () => kernel.server.sent.splice(0);

/**
 * Lets 100 ms of the kernel's time pass before it looks, then returns the arguments of each such
 * event without its name.
 */
function heard(event: MessageDef): unknown[][] {
  kernel.advance(100);
  return events.filter(([name]) => name === event).map(([, ...args]) => args);
}

beforeEach(() => {
  kernel = startKernel();
  GG.initModule({ createModules() {}, config: plainStore({}) } as unknown as GameParts);
  const UserTask = { IsJumpToMainCity: () => false };
  Object.assign(GG, { FightModel: fight, actorModel: { level: 1, power: 1 }, UserTask });
  const map = { initMap: () => false, ChangeMap: vi.fn(), refCity: vi.fn() };
  // A stage message ends in drawing the map, so the scene is replaced; `initMap` answering false
  // also keeps the reports of a finished login from being made.
  vi.spyOn(GameScene, 'GetMap').mockReturnValue(map as unknown as ReturnType<typeof GameScene.GetMap>);
  vi.spyOn(GameScene, 'SetShowState').mockReturnValue(true);
  vi.stubGlobal('Main', { ShowGame() {} });
  // `fight` is one object for all tests, and one of them changes `isInMap`, so both members are
  // reset here.
  fight.isInMap = () => false;
  fight.finishFight.mockClear();
  model = GG.UserFb = new UserFb();
  // This is the spy's own array of calls and not a copy: it grows with each dispatch, and setting
  // its length to 0 clears the record.
  events = vi.spyOn(GG.MessageCenter, 'dispatch').mock.calls;
});

test('whoever comes to a higher stage begins with no waves, whatever the server has counted', () => {
  // The rows build on each other, starting from stage -1. Going up to 12 drops the 7 counted
  // waves, 12 again keeps its 3, 13 drops 4, and going back to 9 keeps 2 although the stage is
  // new.
  const stages: [cid: number, counted: number, waves: number, isNew: boolean][] = [
    [12, 7, 0, true],
    [12, 3, 3, false],
    [13, 4, 0, true],
    [9, 2, 2, true],
  ];
  for (const [cid, killMonsterCount, waves, isNew] of stages) {
    events.length = 0;
    tellStage({ cid, killMonsterCount, chapterid: 3, desc: '桃园' });
    expect([model.guanqiaID, model.killMonsterCount]).toEqual([cid, waves]);
    expect(heard(MessageDef.FB_STAGE_REWARD_UPDATE)).toHaveLength(isNew ? 1 : 0);
    expect(heard(MessageDef.GUANQIA_CHANGE)).toHaveLength(1);
  }
  expect([model.chapterId, model.Desc]).toEqual([3, '桃园']);
  expect(sent()).toEqual([]);
  // The stage stays at 9, so the request for the next map hangs on `nextmap` alone.
  tellStage({ cid: 9, nextmap: true });
  expect(sent()).toEqual([{ id: C2sProtocol.cs_raid_next_map }]);
});

test('behind a beaten boss of the campaign the waves are counted anew', () => {
  for (const [type, isWin, waves] of [
    [FightType.FBoss, false, 5],
    [FightType.WorldBoss, true, 5],
    [FightType.FBoss, true, 0],
  ] as const) {
    // Set again in each round, since a win clears it. The setter dispatches
    // `RAID_KILL_MONSTER_COUNT` and not `Now_Kill_Monter`, which is why the check below finds just
    // the one event of the win.
    model.killMonsterCount = 5;
    FightNotify.n.exitFight(type, isWin);
    expect(model.killMonsterCount).toBe(waves);
  }
  expect(heard(MessageDef.Now_Kill_Monter)).toEqual([[0]]);
});

test('every report of waves is passed on, a change of their number once', () => {
  for (const wave of [2, 2, 3]) kernel.server.push(S2cProtocol.sc_raid_chapter_wave_data, { wave });
  expect(heard(MessageDef.Now_Kill_Monter)).toEqual([[2], [2], [3]]);
  // The setter returns early on an equal number, so the reports 2, 2, 3 make two changes: 0 to 2
  // and 2 to 3.
  expect(heard(MessageDef.RAID_KILL_MONSTER_COUNT)).toHaveLength(2);
});

test('a battle keeps the player from the next one, and only a battle can be left', () => {
  expect([UserFb.CheckFighting(), model.IsFighting()]).toEqual([true, false]);
  model.sendExitFb();
  expect(fight.finishFight).not.toHaveBeenCalled();
  fight.isInMap = () => true;
  // With `false` the check gives its answer without a toast.
  expect([UserFb.CheckFighting(false), kernel.toasts]).toEqual([false, []]);
  // Both calls leave a toast, because `IsFighting` asks `mayFight` without that argument. They
  // stand before `kernel.toasts`, so they have run when it is read.
  expect([model.IsFighting(), UserFb.CheckFighting(), kernel.toasts]).toEqual([
    true,
    false,
    ['副本战斗中...', '副本战斗中...'],
  ]);
  model.sendExitFb();
  expect(fight.finishFight).toHaveBeenCalledOnce();
});

test('dungeons are joined by their kind, and the wheel says what it stopped at', () => {
  for (const [kind, number] of [[4], [2, 0], [2, 15]] as const) model.sendfbJoin(kind, number);
  // A number of 0 is sent as undefined, and `toEqual` passes over undefined keys, so the second
  // request shows its type alone, as do the unused help fields.
  expect(kernel.server.requests(C2sProtocol.cs_fuben_join)).toEqual([
    { fubenType: 4 },
    { fubenType: 2 },
    { fubenType: 2, fubenNo: 15 },
  ]);
  model.sendfbSweep(2);
  const rewards = [{ type: 0, id: 2, count: 5 }];
  kernel.server.reply(C2sProtocol.cs_fuben_sweep, { ret: true, index: 3, rewards });
  expect(heard(MessageDef.GGZJ_LOTTERY_UPDATE)).toEqual([[3, rewards]]);
});

test('a claimed goal makes way for the next one', () => {
  model.getStageReward(1);
  kernel.server.reply(C2sProtocol.cs_raid_get_stageTarget_rewards, { stageTargetId: 2 });
  expect([model.stageTargetId, heard(MessageDef.FB_STAGE_REWARD_UPDATE)]).toEqual([2, [[2]]]);
});
