import { action, type Defined, define, int, list, text } from '../../net/schema';

const level = { raidtype: int(0), level: int(1) } as const;
const answer = { ret: int(0) } as const;

/** `raidtype` is the kind of the battle (`FightType`), `level` what each kind counts: a stage, a dungeon, a player's level. */
const records = define({
  cs_team_list_request: level,
  cs_team_create_request: action(level),
  cs_team_create_response: answer,
  cs_team_join_request: action({ ...level, leaderid: int(2) }),
  cs_team_join_response: answer,
  cs_team_quick_request: action(level),
  cs_team_quick_response: answer,
  cs_team_leave_request: action(level),
  cs_team_leave_response: answer,
  cs_team_kick_request: action({ ...level, memberid: int(2) }),
  cs_team_fight_request: action(level),
  cs_team_condition_request: { ...level, needpower: int(2) },
  /** The player's own team; without a kind he is in none. */
  sc_team_info_request: { ...level, leaderid: int(2), needpower: int(3), members: list('team_member', 4) },
  /** Open teams of a level, and then each one that changes. */
  sc_team_list_request: { ...level, teamlist: list('team_data', 2) },
  sc_team_one_request: { ...level, leaderid: int(2), needpower: int(3), members: list('team_member', 4) },
  /** Runs left that are rewarded, and how often the player has won, by level. */
  sc_cross_team_reward_count_request: { count: int(0), clear: list('cross_team_clear', 1) },
  cross_team_clear: { level: int(0), count: int(1) },
  team_data: { leaderid: int(0), members: list('team_member', 1), needpower: int(2), count: int(3) },
  team_member: {
    dbid: int(0),
    name: text(1),
    level: int(2),
    sex: int(3),
    power: int(4),
    avatarid: int(5),
    job: int(6),
    serverid: int(7),
  },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
