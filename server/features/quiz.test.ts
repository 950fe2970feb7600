/*
 * Plays whole quizzes on a test server whose clock is the variable now. Time moves only when a
 * test adds to it, and phases change only on a tick, so points and timeouts can be foreseen
 * exactly.
 */
import { expect, test } from 'vitest';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { QuizPhase } from '../../src/boss/quiz/AnswerController';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { amountOf } from './actor';
import { character } from './character';
import { announce } from './schedule';

/**
 * In milliseconds and shared by both tests: the second goes on from where the first left the
 * clock.
 */
let now = mondayNoon;
const right = 1;

test('a quiz for two: points for the right answer in time, one try for each question, one quiz a day', () => {
  const server = createTestServer({ now: () => now });
  const [one, other] = ['刘备', '曹操'].map((name) => {
    const client = TestClient.enter(server, name);
    character(server.findPlayer(name)!).level = 60;
    return client;
  }) as [TestClient, TestClient];
  // Ticks once, however long the wait, so the quiz goes at most one phase further.
  const wait = (seconds: number) => {
    now += 1000 * seconds;
    server.tick();
  };
  announce(server, ActNoticeType.question, server.time, server.time + 600);
  server.tick();
  const info = () => one.last('sc_answer_info')!;
  expect(info()).toMatchObject({ type: QuizPhase.Answering, answerNum: 1, timeout: 12, dayNum: 0 });

  const answer = (client: TestClient, isRight: boolean, no = info().answerNum!) => {
    const places = info().answerList!;
    // Places are shuffled. With the list 3, 1, 4, 2 the right answer is place 2 and the wrong one
    // place 1.
    const answer = 1 + places.findIndex((number) => (number === right) === isRight);
    client.request('cs_answer_answer', { no, answer });
  };
  for (const client of [one, other]) client.request('cs_answer_answer_ui');
  // Two of the 12 seconds pass without a tick, so 10 are left and the right answer earns 10 + 10 =
  // 20.
  now += 2000;
  answer(one, true);
  expect(one.last('sc_answer_update')).toMatchObject({ currPoint: 20, point: 20 });
  // A second try on the same question must not add points.
  answer(one, true);
  answer(other, false);
  expect(other.last('sc_answer_update')).toMatchObject({ point: 0 });
  expect(other.last('sc_answer_update')).not.toHaveProperty('currPoint');
  // Both have answered, so nobody waits for the end of the time.
  wait(0);
  expect(info()).toMatchObject({ type: QuizPhase.Revealed, point: 20, timeout: 4 });
  // The answer is already revealed, so this must be ignored.
  answer(other, true);
  wait(4);
  expect(info()).toMatchObject({ type: QuizPhase.Answering, answerNum: 2, operation: 0, point: 20 });
  // Right, but for question 1 while question 2 is running.
  answer(other, true, 1);

  // Answers at once each time, for 10 + 12 = 22 points in each of 14 questions. A scholar gets at
  // most 19 a question, or 285 in 15, so 328 points are sure to win.
  for (let at = 2; at <= 15; at++) {
    answer(one, true);
    wait(12);
    wait(4);
  }
  expect(one.last('sc_answer_reward')).toMatchObject({ point: 20 + 14 * 22, rankNo: 1 });
  expect(other.last('sc_answer_reward')).toMatchObject({ point: 0 });
  expect(info()).toEqual({ type: QuizPhase.None, dayNum: 1 });

  // A new start time lets a second quiz begin, yet whoever finished one today cannot join.
  announce(server, ActNoticeType.question, server.time, server.time + 600);
  server.tick();
  expect(one.request('cs_answer_answer_ui')).toEqual({ ret: false });
  answer(one, true);
  expect(one.last('sc_error_code')).toEqual({ msg: '次数不足' });
});

test('whoever leaves a quiz before its end finds his prize in the mail when he comes back', () => {
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server, '刘备');
  character(server.findPlayer('刘备')!).level = 60;
  const ingots = () => amountOf(server.findPlayer('刘备')!, 2);
  const before = ingots();
  announce(server, ActNoticeType.question, server.time, server.time + 600);
  server.tick();
  client.request('cs_answer_answer', { no: 1, answer: 1 });
  client.close();
  // Each tick of 12 seconds ends a phase. Fifteen questions need 30 ticks, so 40 are enough.
  for (let at = 0; at < 40; at++) {
    now += 12_000;
    server.tick();
  }
  const again = TestClient.enter(server, '刘备');
  again.takeMail();
  expect([ingots() > before, again.last('sc_answer_info')]).toEqual([true, { type: QuizPhase.None, dayNum: 1 }]);
});
