import { SaveData } from '../../../src/core/funcopen/savedSettings';
import type { Sproto } from '../../../src/net/schema';
import { ChatType } from '../../../src/social/constants/ChatType';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { hasBlocked } from '../blocking';
import { hasSet } from '../character';
import { lineOf, wordsOf } from './speaking';

const kept = 50;

/** What two players have said to each other, the oldest first. */
const talks = perWorld('privateTalks', (): Record<string, Sproto['chat_data'][]> => ({}));

/** Talks in which somebody has written while the player was away. */
const missed = slice('missedTalks', () => ({ sessions: [] as string[] }));

const sessionOf = (one: number, other: number): string => `${Math.min(one, other)}:${Math.max(one, other)}`;

function partnerOf(player: Player, id: number): Actor {
  if (id === player.actor.id) player.refuse('不能和自己私聊');
  return player.server.world.findActor(id) ?? player.refuse('玩家不存在');
}

function write(server: GameServer, from: Actor, to: Actor, text: string) {
  const session = sessionOf(from.id, to.id);
  const chatData = lineOf(from, ChatType.Normal, text, server);
  const talk = (talks(server)[session] ??= []);
  talk.push(chatData);
  talk.splice(0, talk.length - kept);
  return { session, chatData };
}

function miss(actor: Actor, session: string): void {
  const own = missed({ actor });
  if (actor.account && !own.sessions.includes(session)) own.sessions.push(session);
}

/** What was said to somebody whose line may have been dead by then. */
export function missLast({ actor, server, surelyHeardUntil }: Player): void {
  for (const [session, talk] of Object.entries(talks(server))) {
    const isHis = session.split(':').map(Number).includes(actor.id);
    if (isHis && (talk.at(-1)?.time ?? 0) > surelyHeardUntil) miss(actor, session);
  }
}

/** The player reads it when he comes next. */
export function leaveWord(server: GameServer, from: Actor, to: Actor, text: string): void {
  miss(to, write(server, from, to, text).session);
}

/** Both see the line; whoever is away sees it when he comes. */
export function whisper(server: GameServer, from: Actor, to: Actor, text: string): void {
  const line = write(server, from, to, text);
  for (const actor of [from, to]) {
    const player = server.playerOf(actor);
    if (player) player.push('sc_chat_private_new_msg', line);
    else miss(actor, line.session);
  }
}

export function sayPrivately(player: Player, id: number, str: string): Actor {
  const partner = partnerOf(player, id);
  if (hasBlocked(player, id)) player.refuse('请先取消拉黑对方');
  if (hasBlocked({ actor: partner }, player.actor.id) || hasSet(partner, SaveData.SAVE_RUFUSECHAR))
    player.refuse('对方拒绝私聊');
  whisper(player.server, player.actor, partner, wordsOf(player, str));
  return partner;
}

export function tellTalk(player: Player, id: number): void {
  const session = sessionOf(player.actor.id, partnerOf(player, id).id);
  player.push('sc_chat_private_init_msg', { session, chatData: talks(player.server)[session] ?? [] });
}

/** Whoever only lost his connection still shows the talk as it was then: he gets all of it, the last line as news. */
export function tellMissed(player: Player): void {
  const own = missed(player);
  for (const session of own.sessions) {
    const talk = talks(player.server)[session] ?? [];
    const chatData = talk.at(-1);
    if (!chatData) continue;
    player.push('sc_chat_private_init_msg', { session, chatData: talk.slice(0, -1) });
    player.push('sc_chat_private_new_msg', { session, chatData });
  }
  own.sessions = [];
}
