/*
 * Describes the bodies of announcements and of the quiz, whose pushes bring the questions' state,
 * the ranking and the rewards.
 */
import { action, bool, type Defined, define, int, ints, list, text } from '../schema';

/**
 * The info and update pushes of the quiz look alike but number their fields differently: answerNum
 * is 2 in sc_answer_info_request and 1 in sc_answer_update_request, so they cannot share one set
 * of fields. cs_answer_answer has one kind whatever it holds, so a second answer waits for the
 * first, while cs_announce_enter and cs_answer_answer_ui never wait.
 */
const records = define({
  cs_announce_enter_request: { activity: int(0) },
  sc_announce_hall_request: { activitys: list('announce_brief', 0) },
  sc_announce_info_res_request: { answer: text(0) },
  sc_announce_init_request: { list: list('announce_data', 0) },
  sc_announce_msg_request: { activity: int(0) },
  sc_announce_notice_request: { noticeid: int(0) },
  sc_announce_start_request: { noticeid: int(0) },
  sc_announce_update_request: { noticeid: int(0), starttime: int(1), endtime: int(2), type: int(3) },
  announce_brief: { activity: int(0), isopen: bool(1) },
  announce_data: { noticeid: int(0), starttime: int(1), endtime: int(2), type: int(3) },

  cs_answer_answer_request: action({ no: int(0), answer: int(1) }),
  cs_answer_answer_ui_response: { ret: bool(0) },
  sc_answer_info_request: {
    type: int(0),
    rank: list('answer_rank', 1),
    answerNum: int(2),
    answerNo: int(3),
    answerList: ints(4),
    point: int(5),
    rankNo: int(6),
    operation: int(7),
    timeout: int(8),
    dayNum: int(9),
  },
  sc_answer_rank_res_request: { rank: list('answer_rank', 0) },
  sc_answer_reward_request: { point: int(0), rankNo: int(1), rewards: list('reward_data', 2) },
  sc_answer_update_request: {
    type: int(0),
    answerNum: int(1),
    answerNo: int(2),
    answerList: ints(3),
    point: int(4),
    operation: int(5),
    timeout: int(6),
    currPoint: int(7),
  },
  answer_rank: { name: text(0), point: int(1), level: int(2) },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
