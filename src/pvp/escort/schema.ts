import { action, bool, type Defined, define, int, list, one, text } from '../../net/schema';

const records = define({
  cs_escort_perform_request: action({}),
  cs_escort_get_reward_request: action({}),
  cs_escort_quick_complete_request: action({}),
  sc_escort_info_update_request: {
    escortCount: int(0),
    robCount: int(1),
    status: int(2),
    quality: int(3),
    finishTime: int(4),
    escortTotalCount: int(5),
  },
  /** A convoy has arrived: what it brings, and who attacked it on its way. */
  sc_escort_reward_show_request: { reachReward: list('reward_data', 0), record: list('escort_attack', 1) },
  /** Whether the attacker won. */
  escort_attack: { name: text(0), isWin: bool(1) },
  sc_escort_record_data_request: { records: list('escort_record', 0) },
  sc_escort_record_update_request: { record: one('escort_record', 0) },
  escort_record: {
    recordId: int(0),
    type: int(1),
    playerId: int(2),
    name: text(3),
    quality: int(4),
    power: int(5),
    time: int(6),
    isWin: bool(7),
    operate: bool(8),
    sex: int(9),
  },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
