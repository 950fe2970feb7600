import type { Sproto } from '../../../src/net/schema';
import { ChatType } from '../../../src/social/constants/ChatType';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer, pushToAll } from '../../game/Player';
import { hasBlocked } from '../blocking';

type Line = Sproto['chat_data'];

const kept = 50;

/** What was said last, the oldest first. */
const linesOf = perServer((): Line[] => []);

/** The world is one server; the other channel reaches all. */
const hears = (player: Player, { type, serverid, id = 0 }: Line): boolean =>
  (type === ChatType.Kuafu || serverid === player.serverId) && !hasBlocked(player, id);

/** Tells everybody who may hear it. */
export function spread(server: GameServer, line: Line): void {
  const lines = linesOf(server);
  lines.push(line);
  lines.splice(0, lines.length - kept);
  const listeners = server.playing.filter((player) => hears(player, line));
  pushToAll(listeners, 'sc_chat_new_msg', { chatData: line });
}

export function tellChannels(player: Player): void {
  const chatDatas = linesOf(player.server).filter((line) => hears(player, line));
  if (chatDatas.length) player.push('sc_chat_init_msg', { chatDatas });
}
