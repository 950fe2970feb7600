/*
 * Describes the messages of the guild war that the server sends, and the records nested in them.
 * The TypeScript types are derived from the same object that define receives, so a layout and its
 * type change together. The number of a field is its tag on the wire: it has to be unique within
 * its record and agree with the server's, while the order of the lines does not matter. one and
 * list refer to another record by its key, as battlelist does to guildbattle_pair.
 */
import { bool, type Defined, define, int, ints, list, one, text } from '../../net/schema';

/** Requests that carry something have their layout in `net/records/guild.ts`. */
const records = define({
  sc_guildbattle_status_info_request: { status: int(0), endtime: int(1), joinlist: ints(2), nomatchs: ints(3) },
  sc_guildbattle_player_info_request: { fightcnt: int(0), boxindex: int(1) },
  /** `offguild` and `offlist` are the receiver's own side. */
  sc_guildbattle_base_info_request: {
    offguild: one('guildbattle_guild', 0),
    defguild: one('guildbattle_guild', 1),
    offlist: list('guildbattle_member', 2),
    deflist: list('guildbattle_member', 3),
    toplist: list('guildbattle_rank', 4),
  },
  sc_guildbattle_update_player_request: { playerlist: list('guildbattle_member', 0) },
  sc_guildbattle_battle_list_request: { battlelist: list('guildbattle_pair', 0) },
  sc_guildbattle_record_list_request: { recordlist: list('guildbattle_record', 0) },
  sc_guildbattle_box_list_request: { boxcnt: int(0), reclist: list('guildbattle_box', 1) },
  sc_guildbattle_rank_list_request: { ranklist: list('guildbattle_rank', 0) },
  sc_guildbattle_player_detail_request: { defplayer: one('guildbattle_member', 0), herolist: ints(1) },

  guildbattle_guild: {
    guildid: int(0),
    serverid: int(1),
    name: text(2),
    rank: int(3),
    winstar: int(4),
    buffcnt: int(5),
    iswin: bool(6),
  },
  /** `curstar` are the stars that are left of the member's stronghold, `defense` the attacks that he has repelled. */
  guildbattle_member: {
    playerid: int(0),
    serverid: int(1),
    name: text(2),
    power: int(3),
    curstar: int(4),
    defense: int(5),
  },
  guildbattle_pair: { offguild: one('guildbattle_guild', 0), defguild: one('guildbattle_guild', 1) },
  guildbattle_record: {
    recordtime: int(0),
    offguildid: int(1),
    offserverid: int(2),
    offname: text(3),
    offguildname: text(4),
    defserverid: int(5),
    defname: text(6),
    iswin: bool(7),
    winstar: int(8),
    offstar: int(9),
    winscore: int(10),
  },
  guildbattle_box: { index: int(0), reward: one('reward_data', 1) },
  guildbattle_rank: { playerid: int(0), name: text(1), sex: int(2), level: int(3), winstar: int(4), winscore: int(5) },
});

/**
 * Merges the derived types into Sproto, where GuildWarModel looks them up by key, as in
 * Sproto['guildbattle_member']. Whoever renames a record has to rename it there too.
 */
declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
