/*
 * Describes the messages about robbing grain and the records inside them. Requests starting with
 * cs go to the server, those starting with sc come from it. Nested records are referred to by
 * name, so a team has the same shape in the overall info, the batch list and the player list.
 * Fields travel by their number, which starts at 0 in each record: renaming one leaves the
 * messages as they are, renumbering one breaks the exchange with the server.
 */
import { action, bool, type Defined, define, int, list, one, text } from '../net/schema';

/** The robbing of grain. */
const records = define({
  cs_teamrob_get_rob_list_request: { teamid: int(0) },
  cs_teamrob_rob_request: action({ targetid: int(0) }),
  cs_teamrob_quick_rob_request: action({ targetid: int(0) }),
  cs_teamrob_get_rank_request: { ranktype: int(0) },

  sc_teamrob_status_info_request: { status: int(0) },
  sc_teamrob_rob_info_request: {
    rank: int(0),
    score: int(1),
    teamrank: int(2),
    robcnt: int(3),
    teaminfo: one('teamrob_team', 4),
    batchlist: list('teamrob_team', 5),
    join: bool(6),
  },
  sc_teamrob_update_rob_info_request: {
    rank: int(0),
    score: int(1),
    teamrank: int(2),
    robcnt: int(3),
    teaminfo: one('teamrob_team', 4),
  },
  sc_teamrob_update_batch_list_request: { batchlist: list('teamrob_team', 0) },
  teamrob_team: { teamid: int(0), name: text(1), score: int(2), power: int(3) },

  sc_teamrob_rob_player_list_request: { roblist: list('teamrob_player', 0), teaminfo: one('teamrob_team', 1) },
  /** `robtime` are the seconds until he can be robbed again. */
  teamrob_player: { playerid: int(0), name: text(1), score: int(2), power: int(3), robtime: int(4) },

  sc_teamrob_rob_record_list_request: { recordlist: list('teamrob_record', 0) },
  /** Type 1: the player robbed, else he was robbed. `robtime` is the server second in which it happened. */
  teamrob_record: { robtime: int(0), robtype: int(1), win: bool(2), name: text(3), score: int(4) },

  sc_teamrob_team_rank_list_request: { list: list('teamrob_rank', 0), rank: int(1), score: int(2) },
  sc_teamrob_player_rank_list_request: { list: list('teamrob_rank', 0), rank: int(1), score: int(2) },
  teamrob_rank: { name: text(0), score: int(1) },
  sc_teamrob_finish_result_request: { teamrewards: list('reward_data', 0), playerrewards: list('reward_data', 1) },
});

/**
 * Merges these records into the shared interface, so that a type such as Sproto['teamrob_record']
 * can be looked up by name wherever the schema is imported.
 */
declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
