import type { Sproto } from '../../../src/net/schema';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { hasBlocked } from '../blocking';
import { type Guild, guildSlice, playersOf } from './state';

type Entry = Sproto['guild_record'];

const [ofMembers, ofChat] = [1, 2];
const kept = 50;

/** Kinds of entries. */
export const happened = { joined: 1, left: 2, expelled: 3, promoted: 4, leads: 5 } as const;

/** The oldest first: who came and went, and what members said to each other. */
const historyOf = guildSlice('history', (): { members: Entry[]; chat: Entry[] } => ({ members: [], chat: [] }));

/** Whoever has blocked a member reads nothing of what he says. */
const reads = (player: Player, { chatRecord }: Entry): boolean => !hasBlocked(player, chatRecord?.playerid ?? 0);

function add(server: GameServer, guild: Guild, list: Entry[], record: Entry): void {
  list.push(record);
  list.splice(0, list.length - kept);
  for (const player of playersOf(server, guild)) {
    if (reads(player, record)) player.push('sc_guild_record_add', { record });
  }
}

export function note(server: GameServer, guild: Guild, type: number, name1: string, time = server.time): void {
  add(server, guild, historyOf(guild).members, { type: ofMembers, historyRecord: { type, time, name1 } });
}

/** A line in the guild's channel. */
export function say(server: GameServer, guild: Guild, line: Sproto['guild_chat']): void {
  add(server, guild, historyOf(guild).chat, { type: ofChat, chatRecord: { ...line, time: server.time } });
}

export function tellHistory(player: Player, guild: Guild): void {
  const { members, chat } = historyOf(guild);
  player.push('sc_guild_record_data', { records: [...members, ...chat.filter((record) => reads(player, record))] });
}
