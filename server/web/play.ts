import type { RawData, WebSocket } from 'ws';
import type { GameServer } from '../game/GameServer';

/** Within a second, with those of before that still wait. A client sends some dozens in its busiest one. */
const mostPackages = 500;
/** Most bytes that may wait for a slow client. */
const mostUnread = 4 << 20;
/** Milliseconds without a word. A client that lives sends its heartbeats. */
const longestSilence = 180_000;
/** Milliseconds of work for one client, after which the others have their turn. */
const longestTurn = 10;

/** Runs tasks one after the other, and lets everything else of the process run in between. */
class Line {
  private _tasks: (() => void)[] = [];

  get length(): number {
    return this._tasks.length;
  }

  add(task: () => void): void {
    if (this._tasks.push(task) === 1) setImmediate(() => this._work());
  }

  clear(): void {
    this._tasks = [];
  }

  private _work(): void {
    const end = performance.now() + longestTurn;
    while (this._tasks.length && performance.now() < end) this._tasks.shift()!();
    if (this._tasks.length) setImmediate(() => this._work());
  }
}

/**
 * Connects a player's socket with the game. A client that sends too much, reads nothing or has fallen silent is cut
 * off, to protect the others.
 */
export function play(game: GameServer, socket: WebSocket): void {
  const line = new Line();
  let packages = 0;
  let end = 0;
  const isFlooding = () => {
    const now = performance.now();
    if (now > end) {
      end = now + 1000;
      packages = line.length;
    }
    return ++packages > mostPackages;
  };
  const cutOff = () => {
    line.clear();
    socket.terminate();
  };
  const silence = setTimeout(cutOff, longestSilence);
  const connection = game.connect({
    send: (bytes) => {
      socket.send(bytes);
      if (socket.bufferedAmount > mostUnread) cutOff();
    },
    close: () => socket.close(),
  });
  socket.on('message', (data: RawData, isBinary) => {
    if (socket.readyState !== socket.OPEN) return;
    silence.refresh();
    if (isFlooding()) cutOff();
    else if (isBinary) line.add(() => connection.receive(new Uint8Array(data as Buffer)));
  });
  socket.on('close', () => {
    clearTimeout(silence);
    line.add(() => connection.closed());
  });
  // A broken frame also ends in "close".
  socket.on('error', () => undefined);
}
