/*
 * Runs one quiz for a whole world, driven by the server's tick. A running event starts it; goOn
 * then switches between answering and revealing until the questions run out, and finish mails the
 * prizes and ends the event. Requests let players join and record answers, but do not change the
 * phase. Players score as soon as they answer, scholars when the answer is revealed.
 */
import { AnswerBaseConfig, AnswerQuestionConfig } from '../../sample/tables/quiz';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { QuizPhase } from '../../src/boss/quiz/AnswerController';
import type { RankPrize } from '../../src/boss/quiz/tables';
import { DeblockingType } from '../../src/core/deblocking/DeblockingType';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perWorld } from '../game/Player';
import { dailySlice, nothingOwed } from '../game/terms';
import type { Actor } from '../game/World';
import { coins, ingots, lessons } from '../goods/trade';
import { levelOf } from './character';
import { isOpen } from './functions';
import { sendMail } from './mail/box';
import { callOnly, endEvent, runningEvent } from './schedule';

/** Seconds for an answer, and to see which was the right one. Both are whole ticks of the server. */
const [thinking, showing] = [12, 4];
const places = 4;
/**
 * The number of the right answer before shuffling; clients choose a place in the shuffled order,
 * not this number.
 */
const right = 1;
/** For the right answer, and as many again as there were seconds left. */
const worth = 10;
const shownPlaces = 50;

/** Bots who always take part, with the chance that each knows an answer. */
const scholars: readonly (readonly [name: string, knowledge: number])[] = [
  ['司马徽', 0.85],
  ['蔡文姬', 0.8],
  ['杨修', 0.75],
  ['黄月英', 0.7],
  ['孔融', 0.6],
  ['王粲', 0.55],
  ['祢衡', 0.45],
  ['陈琳', 0.4],
  ['许攸', 0.3],
];

interface Contestant {
  name: string;
  level: number;
  point: number;
  /** The place that was chosen, 0 for none yet. */
  answer: number;
  /**
   * Set by the first accepted answer, right or wrong. Without it there is no prize, and the day's
   * quiz is not used up.
   */
  hasPlayed: boolean;
  /** Whether to wait for his answer. A player who lets a question pass is not waited for. */
  isThere: boolean;
}

interface Quiz {
  questions: number[];
  /** The question's number from 1 on. */
  number: number;
  phase: QuizPhase;
  /**
   * Server time in seconds at which the phase ends at the latest.
   */
  until: number;
  /**
   * The answer numbers by place: with 3, 1, 4, 2 the right answer is on place 2.
   */
  order: number[];
  /** By actor; the scholars have none. */
  players: Record<number, Contestant>;
  scholars: Contestant[];
}

/**
 * last is the start time of the event that began the latest quiz. It keeps the same event from
 * starting another one once quiz is cleared.
 */
const state = perWorld('quiz', (): { quiz?: Quiz; last: number } => ({ last: 0 }));
const today = dailySlice('quiz', () => ({ times: 0 }), nothingOwed);
callOnly(ActNoticeType.question, (player) => !today(player).times);

/**
 * Sorts by a random key drawn once for each entry, which leaves the given list as it was.
 */
const shuffled = <T>(list: readonly T[]): T[] =>
  list
    .map((entry) => ({ entry, at: Math.random() }))
    .sort((one, other) => one.at - other.at)
    .map(({ entry }) => entry);

const newcomer = (name: string, level: number): Contestant => {
  return { name, level, point: 0, answer: 0, hasPlayed: false, isThere: true };
};

function begin(server: GameServer): Quiz {
  const quiz: Quiz = {
    questions: shuffled(Object.keys(AnswerQuestionConfig).map(Number)).slice(0, AnswerBaseConfig.answermax),
    number: 0,
    phase: QuizPhase.Answering,
    until: 0,
    order: [],
    players: {},
    scholars: scholars.map(([name], at) => newcomer(name, 60 - 3 * at)),
  };
  // Fills in the first number, deadline and order, so the empty values above are not shown to
  // anybody.
  ask(server, quiz);
  return quiz;
}

function ask(server: GameServer, quiz: Quiz): void {
  const order = shuffled(Array.from({ length: places }, (_, at) => at + 1));
  // Without this, the choice from the last question would block the next one. The scholars' answer
  // field is not used.
  for (const one of Object.values(quiz.players)) one.answer = 0;
  Object.assign(quiz, { phase: QuizPhase.Answering, number: quiz.number + 1, until: server.time + thinking, order });
}

/** The bots answer after different times. */
function reveal(server: GameServer, quiz: Quiz): void {
  quiz.scholars.forEach((one, at) => {
    // Scholars stand in the same order as their table, so the index finds the chance. Being right
    // earns 10 to 19 points.
    const isRight = Math.random() < scholars[at]![1];
    if (isRight) one.point += worth + Math.floor(Math.random() * (thinking - 2));
  });
  // Whoever stayed silent no longer holds up the others, until a request makes him join again.
  for (const one of Object.values(quiz.players)) one.isThere = one.answer > 0;
  Object.assign(quiz, { phase: QuizPhase.Revealed, until: server.time + showing });
}

/**
 * Leaves out everybody without points. On equal points players stand before scholars, because the
 * sort is stable.
 */
const ranking = ({ players, scholars }: Quiz): Contestant[] =>
  [...Object.values(players), ...scholars]
    .filter(({ point }) => point > 0)
    .sort((one, other) => other.point - one.point);

const rowOf = ({ name, point, level }: Contestant) => ({ name, point, level });

function tell(player: Player): void {
  const { quiz } = state(player.server);
  const dayNum = today(player).times;
  if (!quiz) {
    player.push('sc_answer_info', { type: QuizPhase.None, dayNum });
    return;
  }
  const own = quiz.players[player.actor.id];
  // The ranking holds the same objects as the quiz, so indexOf finds the player himself. Without
  // points he is not in it, and -1 + 1 gives rank 0.
  const all = ranking(quiz);
  player.push('sc_answer_info', {
    type: quiz.phase,
    rank: all.slice(0, 3).map(rowOf),
    answerNum: quiz.number,
    answerNo: quiz.questions[quiz.number - 1],
    answerList: quiz.order,
    point: own?.point ?? 0,
    rankNo: own ? all.indexOf(own) + 1 : 0,
    operation: own?.answer ?? 0,
    timeout: Math.max(0, quiz.until - player.server.time),
    dayNum,
  });
}

/**
 * Both ends of a range belong to it. With rows 1, 1, 50 and 2, 5, 30, place 3 gets 30; a place
 * outside all rows gets 0.
 */
const prizeOf = (prizes: readonly RankPrize[] = [], place: number): number =>
  prizes.find(([first, last]) => first <= place && place <= last)?.[2] ?? 0;

/** The prize comes by mail, which the window with the result leads to. */
function reward(server: GameServer, actor: Actor, { point }: Contestant, rankNo: number): void {
  const { rankperc, rankperc2, rankperc3 } = AnswerBaseConfig;
  const rewards = [
    coins(prizeOf(rankperc, rankNo)),
    ingots(prizeOf(rankperc2, rankNo)),
    lessons(prizeOf(rankperc3, rankNo)),
  ];
  // Works from the actor alone, so a player who has left is counted too. The quiz is used up here,
  // at its end, and not on joining.
  today({ actor, server }).times++;
  const text = `本次答题您得到${point}分，排名第${rankNo}名，奖励请查收。`;
  sendMail(server, actor, { title: '孝廉排名奖励', text, rewards });
  const player = server.playerOf(actor);
  player?.push('sc_answer_reward', { point, rankNo, rewards });
}

function finish(server: GameServer, quiz: Quiz): void {
  const own = state(server);
  // Cleared before the players are told, so that tell reports QuizPhase.None.
  own.quiz = undefined;
  const all = ranking(quiz);
  for (const [id, one] of Object.entries(quiz.players)) {
    // Those who merely looked get nothing. For a player without points, a ranking of 12 gives
    // place 13.
    const actor = one.hasPlayed && server.world.findActor(Number(id));
    // Who has not known a single answer comes last.
    if (actor) reward(server, actor, one, all.indexOf(one) + 1 || all.length + 1);
  }
  for (const player of server.playing) tell(player);
  endEvent(server, ActNoticeType.question);
}

function goOn(server: GameServer, quiz: Quiz): void {
  const there = Object.values(quiz.players).filter(({ isThere }) => isThere);
  // With no player there the full time runs, instead of the scholars rushing through the
  // questions.
  const isWaiting = !there.length || there.some(({ answer }) => !answer);
  const isAnswering = quiz.phase === QuizPhase.Answering;
  // Answering may end early, once everyone there has chosen; revealing lasts its full time.
  if (quiz.until > server.time && (!isAnswering || isWaiting)) return;
  if (isAnswering) reveal(server, quiz);
  else if (quiz.number < quiz.questions.length) ask(server, quiz);
  else {
    finish(server, quiz);
    return;
  }
  // Only those who joined hear of each phase; the start and the end go to everyone playing.
  for (const player of server.playing) if (quiz.players[player.actor.id]) tell(player);
}

/** A player joins by looking at the questions. Who was in one quiz today waits for tomorrow's. */
function join(player: Player): Contestant | undefined {
  const { quiz } = state(player.server);
  if (!quiz || today(player).times || !isOpen(player, DeblockingType.TYPE_60)) return undefined;
  const { id, name } = player.actor;
  // Keeps the entry of somebody who comes back, with his points and his present answer.
  quiz.players[id] ??= newcomer(name, levelOf(player.actor));
  const one = quiz.players[id]!;
  one.isThere = true;
  return one;
}

function answer(player: Player, no: number, place: number): void {
  const quiz = state(player.server).quiz ?? player.refuse('活动未开启');
  // An answer also joins, so the window need not have been opened before.
  const one = join(player) ?? player.refuse('次数不足');
  // The last second still counts: with 0 seconds left a right answer is worth 10.
  const isInTime = quiz.phase === QuizPhase.Answering && quiz.number === no && quiz.until >= player.server.time;
  // Late, repeated or impossible answers are dropped without an error. Places 0 and 5 find nothing
  // in the order.
  if (!isInTime || one.answer || !quiz.order[place - 1]) return;
  const left = quiz.until - player.server.time;
  // With 7 seconds left the right place brings 10 + 7 = 17, any other 0. On 0 the update has no
  // currPoint, since spreading 0 adds no field.
  const currPoint = quiz.order[place - 1] === right ? worth + left : 0;
  Object.assign(one, { answer: place, hasPlayed: true, point: one.point + currPoint });
  player.push('sc_answer_update', {
    type: quiz.phase,
    point: one.point,
    operation: place,
    timeout: left,
    ...(currPoint && { currPoint }),
  });
}

/** A contest of knowledge for everybody at once. Some scholars always take part. */
export const quiz: Feature = {
  requests: {
    cs_answer_answer_ui(player) {
      const ret = join(player) !== undefined;
      // The reply with ret goes first, then the state of the quiz.
      player.afterReply(() => tell(player));
      return { ret };
    },
    cs_answer_answer: (player, { no = 0, answer: place = 0 }) => answer(player, no, place),
    cs_answer_answer_rank(player) {
      const { quiz } = state(player.server);
      player.push('sc_answer_rank_res', { rank: quiz ? ranking(quiz).slice(0, shownPlaces).map(rowOf) : [] });
    },
  },

  enter: tell,
  newDay: tell,

  tick(server) {
    // A quiz that has begun goes on to its last question without asking whether the event still
    // runs.
    const own = state(server);
    const event = runningEvent(server, ActNoticeType.question);
    if (own.quiz) goOn(server, own.quiz);
    else if (event && event.starttime !== own.last) {
      // Storing the start time together with the quiz limits each event to one quiz.
      Object.assign(own, { quiz: begin(server), last: event.starttime });
      for (const player of server.playing) tell(player);
    }
  },
};
