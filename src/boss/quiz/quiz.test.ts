import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { AnswerController, QuizPhase } from './AnswerController';
import { AnswerManage } from './AnswerManage';

const { sc_answer_info, sc_answer_update, sc_answer_reward } = S2cProtocol;
let kernel: Kernel;

beforeEach(() => {
  kernel = startKernel();
  GG.AnswerController = new AnswerController();
  GG.AnswerManage = new AnswerManage();
});

test('a message changes what it names; zeros count, and points just earned are told once', () => {
  const quiz = () => GG.AnswerController.getAnswerData();
  const rank = [{ name: '蔡文姬', point: 20, level: 50 }];
  kernel.server.push(sc_answer_info, { type: 1, rank, rankNo: 3, answerNum: 1, answerList: [3, 1, 4, 2], dayNum: 0 });
  kernel.server.push(sc_answer_update, { operation: 2, point: 20, currPoint: 20 });
  expect(quiz()).toMatchObject({ type: 1, rank, rankNo: 3, answerList: [3, 1, 4, 2], operation: 2, currPoint: 20 });
  kernel.server.push(sc_answer_update, { answerNum: 2, operation: 0 });
  expect(quiz()).toMatchObject({ rankNo: 3, answerNum: 2, operation: 0, point: 20, currPoint: undefined });
});

test('the red dot calls whoever has not taken part today, and a new day calls again', () => {
  const windows: unknown[][] = [];
  GG.ViewManager = { open: (...args: unknown[]) => windows.push(args) } as unknown as typeof GG.ViewManager;
  const dot = showRedDot(TagType.Answer);
  const isRed = () => {
    kernel.advance(40);
    return dot.visible;
  };
  expect(isRed()).toBe(false);
  kernel.server.push(sc_answer_info, { type: QuizPhase.Answering });
  expect(isRed()).toBe(true);
  const result = { point: 20, rankNo: 1 };
  kernel.server.push(sc_answer_reward, result);
  expect([isRed(), windows, GG.AnswerController.getAnswerData().type]).toEqual([
    false,
    [['AnswerResultLayer', result]],
    QuizPhase.None,
  ]);
  kernel.server.push(sc_answer_info, { type: QuizPhase.Answering, dayNum: 1 });
  expect(isRed()).toBe(false);
  GG.AnswerController.OnDayTimer();
  kernel.server.push(sc_answer_info, { type: QuizPhase.Answering, dayNum: 0 });
  expect(isRed()).toBe(true);
  kernel.server.drop();
  expect(GG.AnswerController.bOpenAnswer()).toBe(false);
});

test('the first row that holds a place tells what it is worth', () => {
  setTables({
    AnswerBaseConfig: {
      answermax: 1,
      rankperc: [
        [1, 1, 500],
        [2, 10, 300],
      ],
    },
  });
  expect([1, 10, 11].map((place) => GG.AnswerManage.GetRankPerc(place))).toEqual([500, 300, 0]);
  expect(GG.AnswerManage.GetRewardByRank(2)).toEqual([
    { type: 0, id: 1, count: 300 },
    { type: 0, id: 2, count: 0 },
    { type: 0, id: 9, count: 0 },
  ]);
});
