import { type Defined, define, int, ints, list, one } from '../../net/schema';

/** The state of a day: the first push has all of it, later ones only what has changed. */
const day = {
  lv: int(0),
  exp: int(1),
  active: int(2),
  activeReward: int(3),
  find: int(4),
  teamFB: one('dailyTask_target', 5),
  chapterWar: one('dailyTask_target', 6),
  monster: one('dailyTask_monster', 7),
  today: list('dailyTask_task', 8),
  yesterday: list('dailyTask_task', 9),
  findExp: list('dailyTask_task', 10),
  findItem: list('dailyTask_task', 11),
} as const;

const records = define({
  sc_dailyTask_info_request: day,
  sc_dailyTask_update_request: day,
  dailyTask_task: { no: int(0), num: int(1), count: int(2) },
  dailyTask_target: { num: int(0), reward: int(1) },
  dailyTask_monster: { monsterList: ints(0), num: int(1), time: int(2), reward: int(3) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
