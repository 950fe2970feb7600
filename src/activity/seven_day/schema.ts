import { type Defined, define, int, list } from '../../net/schema';

const records = define({
  sc_sevenTheme_init_request: {
    /** Finished tasks, and a bit for each box that was taken. */
    nums: int(0),
    reward: int(1),
    /** The theme, 0 when it is over. */
    actid: int(2),
    daycnt: int(3),
    daylist: list('seven_theme_day', 4),
  },
  sc_sevenTheme_update_request: { nums: int(0), reward: int(1) },
  sc_sevenTheme_update_task_request: { dayno: int(0), taskList: list('seven_theme_task', 1) },
  seven_theme_day: { dayno: int(0), taskList: list('seven_theme_task', 1) },
  seven_theme_task: { id: int(0), status: int(1), progress: int(2) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
