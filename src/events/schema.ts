/*
 * Defines the records of the turnjob messages and merges their types into Sproto. Records refer to
 * each other by name: a turnjob_info holds its talents and its days, and each day holds its tasks.
 */
import { bool, type Defined, define, int, list, one } from '../net/schema';

/**
 * Sproto identifies a field by its number, so a number must stay with its field even if the name
 * changes.
 */
const records = define({
  sc_turnjob_info_request: {
    turnjobinfo: list('turnjob_info', 0),
    round: int(1),
    currentday: int(2),
    exp: int(3),
    buyexpcount: int(4),
    todayget: int(5),
    equipjob: int(6),
  },
  sc_turnjob_update_request: { turnjobinfo: one('turnjob_info', 0), round: int(1), currentday: int(2) },
  turnjob_info: {
    jobid: int(0),
    isactive: bool(1),
    level: int(2),
    isusingdrag: bool(3),
    talentpoint: int(4),
    talentskill: list('turnjob_talent', 5),
    tasklist: list('turnjob_day', 6),
  },
  turnjob_talent: { skillid: int(0), level: int(1) },
  turnjob_day: { day: int(0), taskinfo: list('turnjob_task', 1) },
  turnjob_task: { taskid: int(0), progress: int(1), status: int(2) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
