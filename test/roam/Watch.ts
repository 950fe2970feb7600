import { features } from '../../server/features';
import { GameSocket } from '../../src/net/GameSocket';
import { c2sMessages } from '../../src/net/protocol';
import { Findings } from './Findings';

const isKnown = (name: string) => features.some(({ requests }) => requests && name in requests);

/** The message, and the first line of ours that it came from. */
function describe(error: unknown): string {
  if (!(error instanceof Error)) return String(error);
  const place = /\/((?:src|server|sample|host)\/[^\s)]+:\d+):\d+/.exec(error.stack ?? '')?.[1];
  return `${error.name}: ${error.message}${place ? ` (${place})` : ''}`;
}

/** Hears what the client complains of and what it asks the server, from the first moment on. */
export class Watch {
  readonly errors = new Findings();
  /** Requests that the server does not know, and those whose reply did not come. */
  readonly unanswered = new Findings();
  /** What the client asked for in vain when it entered, mostly for features that the server does not have yet. */
  unansweredAtStart: readonly string[] = [];
  /** Windows that a tap asked for and that do not exist yet. */
  readonly unbuilt = new Findings();
  /** How the player came to where he is. */
  road: readonly string[] = [];
  private readonly _waiting = new Set<{ name: string }>();

  constructor() {
    for (const method of ['log', 'info'] as const) console[method] = () => {};
    console.error = (...words: unknown[]) => this.errors.add(words.map(describe).join(' '), this.road);
    console.warn = (text: unknown) => {
      const name = /^(\w+) is not built yet/.exec(String(text))?.[1];
      if (name) this.unbuilt.add(name, this.road);
    };
    this._listenToRequests();
  }

  /** The player is in the game and begins to tap. */
  begin(): void {
    this.endWait();
    this.unansweredAtStart = this.unanswered.names;
    this.unanswered.clear();
  }

  note(errors: readonly unknown[]): void {
    for (const error of errors) this.errors.add(describe(error), this.road);
  }

  /** To be told when every reply must have come. */
  endWait(): void {
    for (const { name } of this._waiting) this.unanswered.add(name, this.road);
    this._waiting.clear();
  }

  private _listenToRequests(): void {
    const watch = this;
    const { Rpc } = GameSocket.prototype;
    GameSocket.prototype.Rpc = function (id, record, handler, owner) {
      const request = { name: c2sMessages.nameOf(id) ?? String(id) };
      if (!isKnown(request.name)) watch.unanswered.add(request.name, watch.road);
      if (!handler) return Rpc.call(this, id, record);
      watch._waiting.add(request);
      return Rpc.call(this, id, record, (reply) => {
        watch._waiting.delete(request);
        handler.call(owner, reply);
      });
    };
  }
}
