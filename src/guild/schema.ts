import { action, type Defined, define, int, list, one, text } from '../net/schema';

/** Players as guilds know them. `logouttime` is 0 while they are online, else the server second in which they left. */
const person = { playerid: int(0), playername: text(1), vip: int(2), job: int(3), sex: int(4), power: int(5) };

/** Who belongs to a guild, and how it is led. */
const records = define({
  sc_guild_info_request: {
    id: int(0),
    name: text(1),
    summary: one('guild_summary', 2),
    variable: one('guild_variable', 3),
  },
  sc_guild_list_request: { guilds: list('guild_summary', 0) },
  guild_summary: {
    id: int(0),
    name: text(1),
    level: int(2),
    playercount: int(3),
    leaderinfo: one('guild_member', 4),
    needPower: int(5),
    totalpower: int(6),
  },
  guild_variable: { level: int(0), fund: int(1), notice: text(2), autoJoin: int(3), needPower: int(4) },

  /** Result 0 means that it was founded. */
  sc_guild_create_ret_request: { result: int(0), id: int(1) },
  sc_guild_apply_list_request: { guilds: list('guild_summary', 0) },
  /** What became of an application; result 0 means refused. */
  sc_guild_notice_apply_request: { result: int(0), id: int(1) },

  sc_guild_apply_request: { applyinfo: list('guild_applicant', 0) },
  guild_applicant: { ...person, level: int(6), logouttime: int(7) },
  cs_guild_member_recruit_request: action({}),
  sc_guild_members_request: { members: list('guild_member', 0) },
  guild_member: {
    ...person,
    level: int(6),
    logouttime: int(7),
    office: int(8),
    contribute: int(9),
    todayContri: int(10),
  },
  sc_guild_playerinfo_request: { office: int(0), curcontribute: int(1), contribute: int(2) },
  sc_guild_change_office_ret_request: { playerid: int(0), office: int(1) },
  sc_guild_kick_ret_request: { playerid: int(0) },

  sc_guild_autoadd_ret_request: { autoJoin: int(0), needPower: int(1) },
  sc_guild_fund_request: { fund: int(0) },
  sc_guild_change_notice_ret_request: { text: text(0) },
  sc_guild_rename_ret_request: { errorInfo: text(0), newGuildName: text(1) },

  sc_guild_record_data_request: { records: list('guild_record', 0) },
  sc_guild_record_add_request: { record: one('guild_record', 0) },
  /** Its type tells which of the two is set. */
  guild_record: { type: int(0), historyRecord: one('guild_history', 1), chatRecord: one('guild_chat', 2) },
  guild_history: { type: int(0), time: int(1), name1: text(2) },
  guild_chat: {
    type: int(0),
    playerid: int(1),
    name: text(2),
    job: int(3),
    sex: int(4),
    vip: int(5),
    share: one('share_date', 6),
    content: text(7),
    time: int(8),
    stage: int(9),
    avatarid: int(10),
  },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
