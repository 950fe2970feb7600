/*
 * Checks the boss models from the outside: messages are pushed as if by the server, the clock is
 * moved by hand, and the tests look at events, questions, toasts, requests and getters. Before
 * each test the tables, the kernel, the player and the models are made anew, so nothing carries
 * over. The player is a plain object that tests change directly, which is why one of them has to
 * report the change itself.
 */
import { beforeEach, expect, test } from 'vitest';
import { MonsterDataManager } from '../battle/records/MonsterDataManager';
import { setTables } from '../config/testing';
import { MessageDef } from '../core/events/MessageDef';
import { noteChange } from '../core/events/reads';
import { type Question, setDialogs } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { TagType } from '../redpoint/constants/TagType';
import { showRedDot } from '../redpoint/testing';
import { BossModel } from './BossModel';
import { CrossPublicBossModel } from './CrossPublicBossModel';
import { Enum_BOSSTYPE, FieldBossState } from './constants/bosses';
import { inListOrder } from './sharedBosses';
import { VipBossModel, VipBossState } from './VipBossModel';

const price = { type: 0, id: 2, count: 20 };
const publicBoss = (id: number, level: number) => ({ id, level, bossid: 900 + id, needmoney: price, showitem: [] });
/** The one whose red dot is shown. */
const vipBoss = 2_000_300;
/**
 * One purchase costs 50 ingots and brings 2 challenges; the texts expected below are built from
 * these numbers.
 */
const shop = { maxCount: 6, cost: { count: 50 }, income: 2 };

let kernel: Kernel;
let actor: { level: number; vipLv: number; ingots: number; GetNum(): number };
let asked: Question[];

beforeEach(() => {
  setTables({
    PublicBossConfig: { 1: publicBoss(1, 10), 2: publicBoss(2, 20), 3: publicBoss(3, 30) },
    PublicBossBaseConfig: shop,
    PublicSpanBossBaseConfig: shop,
    PublicSpanBossBossConfig: { 1: publicBoss(1, 10) },
    VipChallengeTimesConfig: { 0: { challenge: 1, purchasingtimes: 1 }, 1: { challenge: 3, purchasingtimes: 1 } },
    FieldBossConfig: { 1: { fbid: 1001, level: 10 } },
    FieldBossCommonConfig: { Openime: '08:00:00', escapetime: 25 },
    VipBoss1Config: { [vipBoss]: { id: vipBoss, levelLimit: 20, viplvlimit: 1 } },
  });
  kernel = startKernel();
  asked = [];
  setDialogs({ ask: (question) => void asked.push(question) });
  // GetNum reads the field at each call, so a test changes the player's purse by setting `ingots`.
  actor = { level: 20, vipLv: 0, ingots: 100, GetNum: () => actor.ingots };
  Object.assign(GG, {
    actorModel: actor,
    BossModel: new BossModel(),
    CrossPublicBossModel: new CrossPublicBossModel(),
  });
  Object.assign(GG, { RechargeModel: { IsFinishFirstRecharged: () => true } });
  GG.VipBossModel = new VipBossModel();
  GG.BossModel.InitConfig();
  GG.CrossPublicBossModel.InitConfig();
});

/** What the event tells while something is done. */
function heard(event: MessageDef, act: () => void): unknown[][] {
  // The array also serves as the owner of the listener, so that removeAll takes away this one and
  // leaves those of others.
  const told: unknown[][] = [];
  kernel.bus.addListener(event, (...args: unknown[]) => told.push(args), told);
  act();
  // Time passes before the listener is removed, so that an event delivered with a delay is still
  // counted.
  kernel.advance(100);
  kernel.bus.removeAll(told);
  return told;
}

// Living bosses within the level come first, strongest in front, then the nearest living one
// beyond it, then the dead. At level 100 that is 90, 80, then 110, then the dead 100, while 120 is
// left out. At level 80 the dead 100 is beyond reach and does not appear, and at level 5 only the
// nearest, 80, remains.
test('a list begins with the strongest living boss in reach, and names one beyond it', () => {
  const boss = (level: number, hp: number) => ({ level, hp });
  const all = [boss(80, 1), boss(90, 1), boss(100, 0), boss(110, 1), boss(120, 1)];
  const levels = (level: number) => inListOrder(all, level).map((one) => one.level);
  expect([levels(100), levels(80), levels(5), levels(200)]).toEqual([
    [90, 80, 110, 100],
    [80, 90],
    [80],
    [120, 110, 90, 80, 100],
  ]);
});

// The borders matter here: at 10:24:59 a boss is there, at 10:25:00 he has run. After 02:25 the
// next time is 08:00, and at exactly 08:00:00 he is neither there nor gone; he is there a second
// later. The last half hour of a day ends at 24:00:00, not at 00:00:00.
test('field bosses come each half hour, escape at its 25th minute, and rest at night', () => {
  const cases: [time: string, isThere: boolean, hasRun: boolean, next: string, runs: string][] = [
    ['10:24:59', true, false, '10:30:00', '10:25:00'],
    ['10:25:00', false, true, '10:30:00', '10:25:00'],
    ['10:30:00', true, false, '11:00:00', '10:55:00'],
    ['10:55:00', false, true, '11:00:00', '10:55:00'],
    ['23:40:00', true, false, '24:00:00', '23:55:00'],
    ['02:24:59', true, false, '02:30:00', '02:25:00'],
    ['02:25:00', false, true, '08:00:00', '08:00:00'],
    ['08:00:00', false, false, '08:00:00', '08:00:00'],
    ['08:00:01', true, false, '08:30:00', '08:25:00'],
  ];
  for (const [time, ...expected] of cases) {
    // The text names no time zone and is read as local time, so the cases hold wherever the tests
    // run; the division turns milliseconds into server seconds.
    GameServer.setServerTime(new Date(`2027-03-04T${time}`).getTime() / 1000);
    kernel.advance(0);
    // The clock jumps from case to case, also backwards, so mTime is put far back lest a case
    // depend on what the one before has left there.
    Object.assign(GG.BossModel.mIsChallengeTime, { mTime: -1000 });
    const { BossModel: model } = GG;
    expect([model.IsChallengeTime(), model.IsRun(), model.GetNextRefreshTime(), model.GetRunTime()], time).toEqual(
      expected,
    );
  }
  GameServer.setServerTime(new Date('2027-03-04T10:24:59').getTime() / 1000);
  // One second is left until 10:25:00, and the result is in milliseconds.
  expect(GG.BossModel.GetRunLeftTime()).toBe(1000);
});

test('more challenges are offered with what the next VIP level may buy, and sold while some are left', () => {
  // Opens the offer, confirms it at once, and returns the lines of the question asked last. The
  // replacement strips the colour marks, so `购买|C:0x0fc06&T:2次|` becomes `购买2次`.
  const { cs_public_boss_buy_challenge, cs_public_cross_boss_buy_count } = C2sProtocol;
  const buy = (model: { buyFunc(): void }) => {
    model.buyFunc();
    asked.at(-1)!.onConfirm!();
    return asked
      .at(-1)!
      .text.replace(/\|(C:\w+&T:)?/g, '')
      .split('\n');
  };
  // VIP level 0 may buy 1 and has bought none, so 1 is left; the third line comes from the row of
  // level 1, which allows 3.
  expect(buy(GG.BossModel)).toEqual(['花费50元宝购买2次挑战次数', '剩余1次', 'vip1每天可购买3次']);
  expect(buy(GG.CrossPublicBossModel)).toHaveLength(3);
  // With one ingot less than the price, confirming leads to a question about the missing ingots
  // and sends no request, as the counts at the end show.
  actor.ingots = 49;
  buy(GG.BossModel);
  expect(asked.at(-1)!.text).toContain('所需元宝不足');
  actor.ingots = 100;
  kernel.server.push(S2cProtocol.sc_public_boss_update_challenge, { purchasecount: 3 });
  actor.vipLv = 1;
  // Level 1 allows 3 and 3 were bought, so 0 are left. There is no row for level 2, hence no third
  // line, and confirming brings a toast.
  expect([buy(GG.BossModel), kernel.toasts]).toEqual([['花费50元宝购买2次挑战次数', '剩余0次'], ['购买次数已达上限']]);
  const sent = [cs_public_boss_buy_challenge, cs_public_cross_boss_buy_count].map(
    (id) => kernel.server.requests(id).length,
  );
  expect(sent).toEqual([1, 1]);
});

test('a boss that is back is announced to those who want to hear it and can match him', () => {
  MonsterDataManager.ins().addConfigs([1, 2, 3].map((id) => ({ id: 900 + id, name: '', level: 10 * id })));
  const comesBack = (id: number) =>
    heard(MessageDef.PUBLIC_BOSS_REBORN, () =>
      kernel.server.push(S2cProtocol.sc_public_boss_update_one, { bossInfo: { id, hp: 100, reborn: true } }),
    );
  // The list goes by position: bosses 1 and 3 are wanted. Boss 3 stays silent all the same, since
  // his level 30 is above the player's 20. The second list turns 1 off and 2 on.
  kernel.server.push(S2cProtocol.sc_public_boss_remind_info, { list: [1, 0, 1] });
  expect([comesBack(1), comesBack(2), comesBack(3)]).toEqual([[[1, true]], [], []]);
  kernel.server.push(S2cProtocol.sc_public_boss_remind_info, { list: [0, 1] });
  expect([comesBack(1), comesBack(2), GG.BossModel.publicBossMap.length]).toEqual([[], [[2, true]], 2]);
});

test('records come in order, and an unknown boss keeps no other from its news', () => {
  const damages = [5, 20, 10].map((injure) => ({ name: String(injure), injure }));
  const record = { attackinfos: damages, injure: 20, rank: 1 };
  const push = () => kernel.server.push(S2cProtocol.sc_public_boss_record_attack, record);
  // The event carries a single argument, a pair of the rank and the damages sorted from the
  // highest down.
  expect(heard(MessageDef.PUBLIC_BOSS_RECORD, push)).toEqual([
    [[1, [20, 10, 5].map((injure) => ({ name: String(injure), injure }))]],
  ]);
  // The unknown 99 stands first on purpose: if it stopped the loop, bosses 2 and 3 would keep
  // their old state. Boss 1 is not mentioned and counts as alive.
  const bossInfos = [{ id: 99 }, { id: 2, hp: 40, iskill: false, fightnum: 3 }, { id: 3, iskill: true }];
  kernel.server.push(S2cProtocol.sc_public_boss_base_list, { bossInfos });
  expect(GG.BossModel.GetBossInfoById(Enum_BOSSTYPE.public_boss, 2)).toMatchObject({ hp: 40, fightnum: 3, isKill: 0 });
  expect(GG.BossModel.GetBossInfos(Enum_BOSSTYPE.public_boss).map(({ isDie }) => isDie)).toEqual([false, false, true]);
  kernel.server.push(S2cProtocol.sc_field_boss_update_one, {
    bossInfo: { id: 1001, hp: 9, status: FieldBossState.OPEN },
  });
  expect(GG.BossModel.IsFieldBossNotice()).toBe(true);
});

test('the world boss dies before his empty life is told, and the player waits until he may go on', () => {
  const told: string[] = [];
  // A numeric enum also maps its values back to names, which makes the expected order readable.
  const note = (event: MessageDef) => kernel.bus.addListener(event, () => told.push(MessageDef[event]!), told);
  for (const event of [MessageDef.WORLD_BOSS_UPDATE_HURT, MessageDef.WORLD_BOSS_DEATH]) note(event);
  kernel.server.push(S2cProtocol.sc_world_update_boss_hp, { maxhp: 10, hp: 0 });
  kernel.advance(100);
  expect(told).toEqual(['WORLD_BOSS_DEATH', 'WORLD_BOSS_UPDATE_HURT']);
  GameServer.setServerTime(1000);
  // The player is dead until second 1002. After 2000 ms the clock stands at exactly that second,
  // which already counts as alive.
  kernel.server.push(S2cProtocol.sc_world_boss_update_deadtime, { deadtime: 1002 });
  expect(GG.BossModel.WorldBossState()).toBe(false);
  kernel.advance(2000);
  expect(GG.BossModel.WorldBossState()).toBe(true);
});

test('a VIP boss needs both levels, and was done today whatever they are', () => {
  // Object.assign returns the actor, which is truthy, so the state is what comes out. Afterwards
  // the player is left with VIP level 1, on which the red dot below depends.
  const states = () =>
    [0, 1].map((vip) => Object.assign(actor, { vipLv: vip }) && GG.VipBossModel.getBossState(vipBoss));
  const dot = showRedDot(TagType.VipBoss);
  kernel.advance(40);
  const wasRed = dot.visible;
  expect(states()).toEqual([VipBossState.Locked, VipBossState.Waiting]);
  // The actor is a plain object whose change nobody notices, so it is reported by hand; then the
  // dot is worked out again.
  noteChange(actor);
  kernel.advance(40);
  expect([wasRed, dot.visible]).toEqual([false, true]);
  const update = (id: number) => () =>
    kernel.server.push(S2cProtocol.sc_vipboss_update_one, { bossInfo: { id, count: 1 } });
  expect(heard(MessageDef.VIP_BOSS_UPDATE, update(vipBoss))).toHaveLength(1);
  expect(states()).toEqual([VipBossState.Done, VipBossState.Done]);
  // The update before has filled the list, so the unknown boss 8 is dropped; with an empty list he
  // would have been taken in.
  expect(heard(MessageDef.VIP_BOSS_UPDATE, update(8))).toEqual([]);
});
