/*
 * Checks the model of the turntables: rewards for luck, gifts of the day, and the moment at which
 * a drawn prize is claimed and shown. The server is played by the kernel, through pushes in `tell`
 * and a reply to the draw, and the tips are replaced by a list that collects what the player would
 * be shown.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { TurntableType } from '../../constants/TurntableType';
import { LuckturntableModel } from './LuckturntableModel';

const { LuckTB, SeniorTB } = TurntableType;

let kernel: Kernel;
let model: LuckturntableModel;
let gains: unknown[];
beforeEach(() => {
  kernel = startKernel();
  // Numbers the values from 1: steps(10, 30) gives stage 1 at 10 luck and stage 2 at 30.
  const steps = (...values: number[]) =>
    Object.fromEntries(values.map((value, at) => [at + 1, { index: at + 1, value }]));
  setTables({ LuckyRoundProConfig: { 1: steps(10, 30), 2: steps(20) } });
  gains = [];
  Object.assign(GG.UserTips, { showGetRewardTips: (rewards: unknown) => gains.push(rewards) });
  model = new LuckturntableModel();
});

/**
 * The place in lucklist decides which turntable an entry belongs to: the first becomes number 1,
 * the second number 2.
 */
const tell = (lucklist: object[], rechargeinfo: object[] = []) =>
  kernel.server.push(S2cProtocol.sc_luck_round_info, { lucklist, rechargeinfo });

// Bit n of the flag stands for stage n, and bit 0 is not used. So 0b10 says that stage 1 was
// taken, and 0b110 that both were. With 29 luck and stage 1 taken, stage 2 is still one short.
test.each([
  ['too little of it', 9, 0, false],
  ['just enough', 10, 0, true],
  ['the first reward was taken', 29, 0b10, false],
  ['the second one waits', 30, 0b10, true],
  ['all were taken', 99, 0b110, false],
])('luck brings rewards: %s', (_, luckval, rewardflag, isRed) => {
  // Before the first message the luck counts as -1, which is below each stage.
  expect(model.DoProRedPoint(LuckTB)).toBe(false);
  // The second turntable has 19 luck and its only stage asks for 20, so it stays dark in every
  // case.
  tell([{ luckval, rewardflag }, { luckval: 19 }]);
  expect([model.DoProRedPoint(LuckTB), model.DoProRedPoint(SeniorTB)]).toEqual([isRed, false]);
});

// Without rewardcnt a gift cannot be claimed, even when it was paid twice, and it counts as taken
// 0 times. An entry for gift 6 says nothing about gift 5.
test.each([
  ['paid once more than taken', { index: 5, count: 2, rewardcnt: 1 }, [true, 1]],
  ['all taken', { index: 5, count: 1, rewardcnt: 1 }, [false, 1]],
  ['it does not say what was taken', { index: 5, count: 2 }, [false, 0]],
  ['another gift', { index: 6, count: 2, rewardcnt: 1 }, [false, 0]],
])('a gift of the day: %s', (_, gift, expected) => {
  tell([], [gift]);
  expect([model.isCanGetReward(5), model.buyTimes(5)]).toEqual(expected);
});

test('a gift of the day is shown once it counts as taken', () => {
  const reward = { type: 1, id: 5, count: 2 };
  const gift = { index: 5, count: 2 };
  tell([], [gift]);
  // The claim remembers that the gift was taken 0 times. The next message still says nothing of
  // it, so no reward is shown; only the rise to 1 gives it out.
  model.sendDailyReward(5, [reward]);
  tell([], [gift]);
  expect(gains).toEqual([]);
  tell([], [{ ...gift, rewardcnt: 1 }]);
  expect(gains).toEqual([[reward]]);
});

// `claims` is how many requests for the prize must go out. Read as 1 - claims, it also tells how
// many gains are shown before the wheel stops.
test.each([
  ['waits for the wheel', 1, 1],
  ['comes at once without it', 0, 0],
] as const)('a prize %s', (_, delay, claims) => {
  const slots: unknown[] = [];
  kernel.bus.addListener(MessageDef.LUCK_TURNTABLE_UPDATE, (slot) => slots.push(slot), slots);
  // The turntable has to be known before the draw, since the reply only updates an entry that
  // exists.
  tell([{ roundlist: [4, 7], luckval: 3 }]);
  model.sendDraw(LuckTB, delay, 1);
  const reward = { type: 1, id: 5, count: 2 };
  kernel.server.reply(C2sProtocol.cs_luck_round_draw, {
    ret: true,
    index: 1,
    givenlist: [4],
    luckval: 4,
    rewards: [reward],
  });
  kernel.advance(40);
  // The server counts slots from 1 and the event from 0, so index 1 arrives as 0. The reply renews
  // givenlist and luckval, while roundlist stays as it was told before.
  expect([slots, gains.length, model.lucklist.get(LuckTB)]).toEqual([
    [0],
    1 - claims,
    { roundlist: [4, 7], givenlist: [4], luckval: 4 },
  ]);
  // Stopping the wheel releases a prize that was held back, which is then claimed and shown. A
  // prize that came at once must not be shown a second time, so both cases end with one gain.
  model.draw.stop();
  expect(gains).toEqual([[reward]]);
  expect(kernel.server.requests(C2sProtocol.cs_luck_got_round_reward)).toHaveLength(claims);
});
