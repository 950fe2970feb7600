/*
 * Checks the campaign's rules against a simulated server: which chapters can be swept, how a full
 * info differs from an update, which invitations are accepted, and how a reward for the first is
 * claimed. Each test gets a fresh kernel and model, pushes or answers messages, then reads the
 * model, the toasts or the red dot.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { TaoFaMJModel } from './TaoFaMJModel';

let kernel: Kernel;
let model: TaoFaMJModel;
const stage = (id: number, chapterid: number, sectionid: number) => [id, { id, chapterid, sectionid }];

beforeEach(() => {
  kernel = startKernel();
  setTables({ tfmjConfig: Object.fromEntries([stage(1, 1, 1), stage(2, 1, 2), stage(3, 2, 1), stage(4, 2, 33)]) });
  Object.assign(GG, { actorModel: { actorID: 7 } });
  model = GG.TaoFaMJModel = new TaoFaMJModel();
  TaoFaMJModel.selectCharId = 0;
});

const tell = (info: Sproto['sc_fuben_eightyOneHard_info_request']) =>
  kernel.server.push(S2cProtocol.sc_fuben_eightyOneHard_info, info);

// In each pair the chapter comes first, then a number whose bit n stands for section n: 6 is 2 +
// 4, so sections 1 and 2. Section 33 needs a bit beyond the 32 that JavaScript's bitwise operators
// handle. With a part done, section 2 of chapter 1 is left, while chapter 2 has no passed stage.
test.each<[string, number, [number, number][], boolean[]]>([
  ['nothing passed', 0, [], [false, false]],
  ['nothing done', 3, [], [true, true]],
  ['a part done', 2, [[1, 2 ** 1]], [true, false]],
  [
    'all done',
    4,
    [
      [1, 6],
      [2, 2 + 2 ** 33],
    ],
    [false, false],
  ],
])('what can be swept: %s', (_, clear, done, expected) => {
  tell({ clear, todayClearlist: done.map(([key1, key2]) => ({ key1, key2 })) });
  expect([1, 2].map((chapter) => model.IsKeySaoDang(chapter))).toEqual(expected);
});

test('news change only what they tell', () => {
  tell({ clear: 2, helpReward: 3, todayClearlist: [{ key1: 1, key2: 2 }] });
  // A 0 or an absent field in an update keeps the old value, so the help count stays 3 and section
  // 1 stays done. The full info further down resets them all.
  kernel.server.push(S2cProtocol.sc_fuben_eightyOneHard_info_update, { clear: 3, helpReward: 0 });
  expect([model.clear, model.helpCount, model.IsQuanQia(1, 1), model.IsCurCharterPass(1)]).toEqual([3, 3, true, true]);
  tell({});
  expect([model.clear, model.helpCount, model.IsQuanQia(1, 1), model.nextChapter]).toEqual([0, 0, false, 1]);
});

test('whoever is called to a stage goes there only if he has come so far', () => {
  tell({ clear: 2 });
  // With stage 2 passed, stage 3 is the furthest within reach. Stage 99 has no row and is refused
  // silently, so only stage 4 leaves a toast.
  expect([99, 4, 3].map((id) => model.selectCalled(id))).toEqual([false, false, true]);
  expect([TaoFaMJModel.selectCharId, model.mTempGuanQiaId]).toEqual([2, 3]);
  expect(kernel.toasts).toEqual(['前面还有未通关关卡,无法加入']);
});

test('only those who were first have a reward for it', () => {
  const first = { player_info: [{ playerid: 3 }, { playerid: 7 }] };
  const dot = showRedDot(TagType.TaoFaMj);
  const isRed = (...fristReward: number[]) => {
    kernel.server.push(S2cProtocol.sc_fuben_eightyOneHard_Frist_update, { fristReward });
    kernel.advance(100);
    return dot.visible;
  };
  expect([isRed(1), isRed()]).toEqual([true, false]);
  model.SendFirstInfo(1);
  kernel.server.reply(C2sProtocol.cs_eightyOneHard_record, { first });
  // A refused claim must leave getreward unset; only the answer with ret true marks the entry of
  // player 7.
  const answers = [false, true].map((ret) => {
    model.SendGet(1);
    kernel.server.reply(C2sProtocol.sc_fuben_eightyOneHard_get_first, { ret });
    return model.GetFirstRoleInfo()?.getreward;
  });
  expect(answers).toEqual([undefined, true]);
});
