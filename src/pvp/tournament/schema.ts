import { action, bool, type Defined, define, int, ints, list, one, text } from '../../net/schema';

const league = { cross: bool(0) } as const;

/** The knockout tournament. `cross` is the league of all servers. */
const records = define({
  cs_warriors_fight_request: action({ ...league, matchid: int(1), type: int(2) }),
  cs_warriors_query_request: { ...league, id: int(1), round: int(2) },
  cs_warriors_rank_request: league,
  /** `target` is 0 for the owner of the match and 1 for his enemy. */
  cs_warriors_guess_request: action({ ...league, matchid: int(1), target: int(2), money: int(3) }),
  cs_warriors_guess_response: { accepted: bool(0) },
  cs_warriors_get_guess_request: league,
  cs_warriors_last_rank_request: league,

  sc_warriors_info_request: { rank: int(0), score: int(1), money: int(2) },
  sc_warriors_status_request: { status: int(0) },
  /**
   * `type` is 0 for the rounds before the knockout. `bet` is the side on which the player has bet already, 1 for the
   * owner, and `gain` what he may still win.
   */
  sc_warriors_round_request: {
    ...league,
    type: int(1),
    round: int(2),
    readyTime: int(3),
    guessTime: int(4),
    fightTime: int(5),
    overTime: int(6),
    bet: int(8),
    gain: int(9),
  },
  sc_warriors_pk_result_request: { result: int(0) },
  sc_warriors_match_update_request: { list: list('warriors_match', 0) },
  /** The match to bet on, if `guess` says so, with the odds of both sides in hundredths. */
  sc_warriors_guess_update_request: {
    matchid: int(0),
    type: int(1),
    round: int(2),
    result: int(3),
    owner: one('warriors_player', 4),
    enemy: one('warriors_player', 5),
    odds: ints(6),
    guess: bool(7),
  },
  sc_warriors_guess_list_request: { list: list('warriors_match', 0) },
  sc_warriors_knockout_detail_request: {
    id: int(0),
    round: int(1),
    result: int(2),
    owner: one('warriors_player', 3),
    enemy: one('warriors_player', 4),
  },
  sc_warriors_knockout_list_request: { list: list('warriors_seat', 0) },
  sc_warriors_rank_request: { list: list('warriors_rank', 0) },
  sc_warriors_final_top_request: { list: list('warriors_seat', 0) },
  sc_warriors_last_rank_request: { ...league, list: list('warriors_peak', 1) },
  sc_warriors_history_info_request: { lastRank: int(0), maxRank: int(1), crossLastRank: int(2), crossMaxRank: int(3) },

  warriors_player: {
    name: text(0),
    level: int(1),
    power: int(2),
    sex: int(3),
    list: list('warriors_general', 4),
  },
  warriors_general: { id: int(0), star: int(1), level: int(2) },
  /** `result` is 1 when the owner has won, 2 when his enemy has; `money` is what the player has bet. */
  warriors_match: {
    matchid: int(0),
    type: int(1),
    round: int(2),
    result: int(3),
    owner: one('warriors_player', 4),
    enemy: one('warriors_player', 5),
    money: int(6),
  },
  /** `round` counts the rounds that were won. */
  warriors_seat: { name: text(0), sex: int(1), round: int(2) },
  warriors_rank: { name: text(0), power: int(1), score: int(2) },
  warriors_peak: { name: text(0), power: int(1), sex: int(2), outride: int(3), outtiannv: int(4), skin: int(5) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
