/*
 * Answers the requests about professions and keeps the client's picture of them up to date. A
 * player begins a training, claims its tasks and takes the profession up; after that experience
 * from one shared pool raises its level, and each level gives a point for talents. The pool fills
 * through daily deeds, up to a limit, and through purchases. State lives in the slices of own.ts
 * and the rules of a training in training.ts; the handlers here change them and then push what has
 * changed.
 */
import * as tables from '../../../sample/tables/classChange';
import {
  expForNext,
  isTalentOpen,
  poolMaximum,
  purchasePrice,
  purchasesPerDay,
  talentRow,
} from '../../../src/events/class_change/classChangeRules';
import type { Feature } from '../../game/feature';
import { newsFilter } from '../../game/news';
import type { Player } from '../../game/Player';
import { ingots, pay } from '../../goods/trade';
import { nobilityOf } from '../character';
import { isDailyDeed } from '../daily/tasks';
import { tellStrength } from '../strength';
import { highestLevel, lessonsOfToday, ownProfessions, type Profession, roundOf } from './own';
import { beginTraining, claimTask, currentDay, describeTraining, isTrained, startTraining, takePill } from './training';

/** Requests that bring the whole experience of a day. */
const deedsPerDay = 20;

// News

const isInTraining = (player: Player, id: number) => ownProfessions(player).training?.profession === id;

/**
 * A profession in training counts as active although it is not taken up yet: it is sent with
 * isactive true, level 0 and its tasks. One that is neither taken nor in training has zeros and no
 * tasks.
 */
function describe(player: Player, id: number) {
  const { taken, training } = ownProfessions(player);
  const own = taken[id];
  const isTraining = isInTraining(player, id);
  return {
    jobid: id,
    isactive: isTraining || own !== undefined,
    level: own?.level ?? 0,
    isusingdrag: isTraining && training!.hasPill,
    talentpoint: own?.points ?? 0,
    talentskill: Object.entries(own?.talents ?? {}).map(([skillid, level]) => ({ skillid: Number(skillid), level })),
    tasklist: isTraining ? describeTraining(player) : [],
  };
}

const roundNews = (player: Player) => ({ round: roundOf(player), currentday: currentDay(player) });

function tell(player: Player): void {
  const { pool, followed } = ownProfessions(player);
  const { gained, bought } = lessonsOfToday(player);
  const professions = Object.keys(tables.zzBiographyConfig).map(Number);
  player.push('sc_turnjob_info', {
    turnjobinfo: professions.map((id) => describe(player, id)),
    ...roundNews(player),
    exp: pool,
    buyexpcount: bought,
    todayget: gained,
    equipjob: followed,
  });
  // The answer is dropped on purpose. The call marks the tasks just sent as known, or tellTasks
  // would push them a second time.
  noteTasks(player);
}

function tellProfession(player: Player, id: number): void {
  player.push('sc_turnjob_update', { turnjobinfo: describe(player, id), ...roundNews(player) });
  noteTasks(player);
}

const tellPool = (player: Player) =>
  player.push('sc_turnjob_exp_change', { exp: ownProfessions(player).pool, todayget: lessonsOfToday(player).gained });

/** Topics are the tasks. */
const isNews = newsFilter();

/** Answers the tasks that have changed since. */
function noteTasks(player: Player) {
  const tasks = describeTraining(player).flatMap(({ day, taskinfo }) => taskinfo.map((task) => ({ day, task })));
  return tasks.filter(({ task }) => isNews(player, task, task.taskid));
}

function tellTasks(player: Player): void {
  const { training } = ownProfessions(player);
  // Outside of a training there is no profession to name in the push.
  if (!training) return;
  for (const { day, task } of noteTasks(player)) {
    player.push('sc_turnjob_update_task', { jobid: training.profession, day, updatetask: task });
  }
}

// Professions

function takeUp(player: Player, id: number): void {
  // The check has to come before the new entry in taken: that entry raises roundOf, and the tasks
  // would then be looked up for the next training.
  if (!isTrained(player, id)) player.refuse('研修任务未完成');
  const own = ownProfessions(player);
  own.taken[id] = { level: 1, points: 1, talents: {} };
  own.training = null;
}

/**
 * A step takes its price from the pool that all professions share, and brings one level and one
 * talent point. Both checks come before the first change, so a refusal leaves everything as it
 * was.
 */
function rise(player: Player, profession: Profession): void {
  const own = ownProfessions(player);
  const needed = expForNext(tables.zyExpConfig, profession.level) ?? player.refuse('已达到最高等级');
  if (own.pool < needed) player.refuse('经验不足!');
  own.pool -= needed;
  profession.level++;
  profession.points++;
  tellPool(player);
}

function learn(player: Player, id: number, talent: number): void {
  const own = ownProfessions(player).taken[id] ?? player.refuse('职业未激活');
  const rows = tables.zhuanzhitalentskillConfig[id]?.[talent] ?? player.refuse('没有这个天赋');
  const level = own.talents[talent] ?? 0;
  // The row belongs to the level learnt so far, 0 for a new talent. It is read only after the
  // check for the highest level.
  const row = talentRow(rows, level)!;
  if (level >= rows.length) player.refuse('已满级');
  if (!isTalentOpen(row, (other) => own.talents[other] ?? 0)) player.refuse('前置技能要求未满足');
  if (own.points < row.costitem) player.refuse('天赋点不足!');
  own.points -= row.costitem;
  own.talents[talent] = level + 1;
  player.push('sc_turnjob_talent_skill_change', { jobid: id, point: own.points });
  player.push('sc_turnjob_talent_update', { jobid: id, talentskill: { skillid: talent, level: level + 1 } });
}

/** What the player does every day brings experience, until the day's share or the room in the pool is used up. */
function gainLessons(player: Player): void {
  const own = ownProfessions(player);
  const today = lessonsOfToday(player);
  const most = poolMaximum(highestLevel(player));
  // The smallest of three: a twentieth of the maximum, what is left of the day's share, and the
  // room in the pool. With a maximum of 600,000 a deed brings 30,000; if 590,000 were gained today
  // it brings 10,000.
  const gain = Math.min(Math.round(most / deedsPerDay), most - today.gained, most - own.pool);
  // Purchases and the command may fill the pool beyond its maximum. The room is negative then, and
  // nothing may be taken away.
  if (gain <= 0) return;
  own.pool += gain;
  today.gained += gain;
  tellPool(player);
}

/**
 * The amount depends on the highest level among the player's professions, the number of purchases
 * on his nobility. Unlike gainLessons this does not look at the room in the pool.
 */
function buyLessons(player: Player) {
  const today = lessonsOfToday(player);
  const { buyExp: addexp } = tables.zyExpConfig[highestLevel(player)] ?? {};
  if (!addexp) player.refuse('职业未激活');
  if (today.bought >= purchasesPerDay(tables.zzBaseConfig, nobilityOf(player.actor))) player.refuse('次数不足!');
  // The price goes by the purchases made before this one, so the count may rise only after the
  // payment.
  pay(player, [ingots(purchasePrice(tables.zzBaseConfig, today.bought))]);
  today.bought++;
  ownProfessions(player).pool += addexp;
  // The new total of the pool follows the reply, which itself tells only the count and the amount
  // added.
  player.afterReply(() => tellPool(player));
  return { buycount: today.bought, addexp };
}

/** Clients follow a reply with more requests, so changes are pushed before the reply. */
export const classChange: Feature = {
  requests: {
    cs_turnjob_new(player, { id = 0 }) {
      beginTraining(player, id);
      tellProfession(player, id);
      return { result: true };
    },

    cs_turnjob_takereward(player, { stageid = 0, day = 0, taskid = 0 }) {
      claimTask(player, stageid, day, taskid);
    },

    cs_turnjob_uplevel(player, { id = 0 }) {
      const profession = ownProfessions(player).taken[id];
      // One request serves for both: the first time it ends the training and brings level 1, later
      // it buys the next level.
      if (profession) rise(player, profession);
      else takeUp(player, id);
      tellProfession(player, id);
      tellStrength(player);
      return { result: true };
    },

    cs_turnjob_use_drag(player) {
      takePill(player);
      // takePill refuses a player without a training, so there is one at this point.
      tellProfession(player, ownProfessions(player).training!.profession);
    },

    cs_turnjob_buy_exp: buyLessons,

    cs_turnjob_upgrade_talent(player, { jobid = 0, skillid = 0 }) {
      learn(player, jobid, skillid);
      tellStrength(player);
    },

    cs_turnjob_equip_turnjob(player, { jobid = 0 }) {
      const own = ownProfessions(player);
      if (!own.taken[jobid]) player.refuse('职业未激活');
      own.followed = jobid;
      return { jobid };
    },
  },

  answered(player, request) {
    // The deed is counted before the tasks are compared. Tasks are looked at after other requests
    // too, since their goals may be reached anywhere in the game.
    if (request && isDailyDeed(request)) gainLessons(player);
    tellTasks(player);
  },

  enter: tell,
  newDay: tell,

  /** One profession has come far, the second is in training. */
  veteran(player) {
    // The taken profession must be set before startTraining, which picks the goals by the number
    // of professions: with one taken this is the second round.
    const own = ownProfessions(player);
    own.taken = { 2: { level: 26, points: 7, talents: { 201: 5, 202: 5, 203: 3, 204: 2, 205: 4 } } };
    Object.assign(own, { followed: 2, pool: 312_000, training: null });
    lessonsOfToday(player).gained = 186_000;
    startTraining(player, 1);
    // With the first day set back by one, the second day of the training is open.
    own.training!.firstDay = player.server.openDay - 1;
  },

  commands: {
    /** Fills the pool of professions. */
    lessons(player, amount = 100_000) {
      ownProfessions(player).pool += Math.max(0, amount);
      tellPool(player);
    },
  },
};
