import { bool, type Defined, define, int, list, one } from '../net/schema';

const records = define({
  sc_godbook_init_info_request: { list: list('godbook_info', 0), taskList: list('godbook_tasks', 1) },
  sc_godbook_update_request: { info: one('godbook_info', 0) },
  godbook_info: {
    id: int(0),
    levelData: one('godbook_progress', 1),
    jingjieData: one('godbook_progress', 2),
    zhulingData: one('godbook_progress', 3),
  },
  godbook_progress: { level: int(0), exp: int(1) },
  godbook_tasks: { id: int(0), tasks: list('godbook_task', 1) },
  godbook_task: { id: int(0), progress: int(1), status: bool(2) },
  sc_dunshu_init_request: { list: list('dunshu_info', 0), equiplist: list('dunshu_slot', 1) },
  sc_dunshu_update_request: { data: one('dunshu_info', 0) },
  dunshu_info: {
    id: int(0),
    level: int(1),
    refine: int(2),
    refinenum: int(3),
    honeattr: list('attribute_data', 4),
    inject: int(5),
    injectnum: int(6),
  },
  dunshu_slot: { id: int(0) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
