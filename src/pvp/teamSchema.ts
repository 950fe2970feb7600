import { type Defined, define, int, list, text } from '../net/schema';

const records = define({
  cs_team_list_request: { raidtype: int(0), level: int(1) },
  cs_team_create_request: { raidtype: int(0), level: int(1) },
  cs_team_create_response: { ret: int(0) },
  cs_team_join_request: { raidtype: int(0), level: int(1), leaderid: int(2) },
  cs_team_join_response: { ret: int(0) },
  cs_team_quick_request: { raidtype: int(0), level: int(1) },
  cs_team_quick_response: { ret: int(0) },
  cs_team_leave_request: { raidtype: int(0), level: int(1) },
  cs_team_leave_response: { ret: int(0) },
  cs_team_kick_request: { raidtype: int(0), level: int(1), memberid: int(2) },
  cs_team_fight_request: { raidtype: int(0), level: int(1) },
  sc_team_info_request: {
    raidtype: int(0),
    leaderid: int(1),
    level: int(2),
    needpower: int(3),
    members: list('team_member', 4),
  },
  sc_team_list_request: { raidtype: int(0), level: int(1), teamlist: list('team_data', 2) },
  team_data: { leaderid: int(0), members: list('team_member', 1), needpower: int(2), count: int(3) },
  team_member: { id: int(0), name: text(1), level: int(2), sex: int(3), power: int(4) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
