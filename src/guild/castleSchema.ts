import { bool, type Defined, define, int, ints, list, one, text } from '../net/schema';

/** The battle for the castles. Hit points and shares of damage are told in hundredths of a percent. */
const records = define({
  sc_guild_castle_infos_request: { castleinfos: list('guild_castle', 0) },
  guild_castle: { castleid: int(0), hpperc: int(1), guildid: int(2), guildname: text(3) },
  sc_guild_castle_lines_request: { guildinfos: list('guild_castle_attacker', 0) },
  guild_castle_attacker: { guildname: text(0), castleids: ints(1) },

  /** Only the fields that the mask names are valid: 1 is the status, 5 the bought challenges. */
  sc_guild_castle_status_info_request: {
    mask: ints(0),
    status: int(1),
    starttime: int(2),
    endtime: int(3),
    hastimes: int(4),
    buytimes: int(5),
  },

  sc_guild_castle_get_info_request: { castleid: int(0), hpperc: int(1), ranks: list('guild_castle_share', 2) },
  guild_castle_share: { guildname: text(0), dpercent: int(1) },
  sc_guild_castle_rank_info_request: {
    ranktype: int(0),
    damagerank: list('guild_castle_damage', 1),
    scorerank: list('guild_castle_score', 2),
  },
  guild_castle_damage: { name: text(0), damage: int(1) },
  guild_castle_score: { guildname: text(0), score: int(1) },

  sc_guild_castle_worship_info_request: {
    hasworship: bool(0),
    hasreward: bool(1),
    guildid: int(2),
    guildname: text(3),
    worshipinfo: one('guild_castle_winner', 4),
  },
  guild_castle_winner: { sex: int(0), playername: text(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
