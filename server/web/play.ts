import type { RawData, WebSocket } from 'ws';
import type { GameServer } from '../game/GameServer';

/** Within a second. A client sends some dozens in its busiest one. */
const mostPackages = 500;
/** Bytes that wait for a client to read them. */
const mostUnread = 4 << 20;

/** Connects a player's socket with the game. Whoever floods it, or reads nothing, is cut off: the others want to play. */
export function play(game: GameServer, socket: WebSocket): void {
  let packages = 0;
  let end = 0;
  const isFlooding = () => {
    const now = performance.now();
    if (now > end) {
      end = now + 1000;
      packages = 0;
    }
    return ++packages > mostPackages;
  };
  const connection = game.connect({
    send: (bytes) => {
      socket.send(bytes);
      if (socket.bufferedAmount > mostUnread) socket.terminate();
    },
    close: () => socket.close(),
  });
  socket.on('message', (data: RawData, isBinary) => {
    if (socket.readyState !== socket.OPEN) return;
    if (isFlooding()) socket.terminate();
    else if (isBinary) connection.receive(new Uint8Array(data as Buffer));
  });
  socket.on('close', () => connection.closed());
  // A broken frame also ends in "close".
  socket.on('error', () => undefined);
}
