import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

export interface Actor {
  readonly id: number;
  readonly account: string;
  readonly serverId: number;
  name: string;
  sex: number;
  job: number;
  /** Server seconds. */
  readonly createdAt: number;
  /** What the features keep, each under its own name. */
  slices: Record<string, unknown>;
}

interface Saved {
  openedAt: number;
  lastId: number;
  /** Seconds by which game masters moved the clock forward. */
  ahead: number;
  /** Real time in milliseconds, when the server last looked at it. */
  latest: number;
  /** The greatest server second that there was. */
  newest: number;
  /** Accounts by the hash of their token: the file never holds a token itself. */
  sessions: Record<string, string>;
  actors: Actor[];
  /** What features keep for everybody, each under its own name. */
  shared: Record<string, unknown>;
}

/** Throws an error of its own, since the parser's message would quote the file. */
function read(file: string): Partial<Saved> {
  try {
    const saved = JSON.parse(readFileSync(file, 'utf8')) as Partial<Saved>;
    if (Array.isArray(saved.actors)) return saved;
  } catch (error) {
    if (!(error instanceof SyntaxError || error instanceof TypeError)) throw error;
  }
  throw new Error(`${file} is damaged. Put a copy of it back, or move it away to begin with an empty world.`);
}

/** Everything that outlives a restart; kept in memory, and in a file when there is one. */
export class World {
  readonly saved: Saved;
  /** Whoever has come last may be missing until somebody is looked for. Nobody ever goes. */
  private readonly _byId = new Map<number | undefined, Actor>();

  constructor(
    now: number,
    private readonly _file?: string,
  ) {
    const fresh: Saved = {
      openedAt: now,
      lastId: 10000,
      ahead: 0,
      latest: 0,
      newest: 0,
      sessions: {},
      actors: [],
      shared: {},
    };
    this.saved = _file && existsSync(_file) ? { ...fresh, ...read(_file) } : fresh;
  }

  save(): void {
    if (!this._file) return;
    mkdirSync(dirname(this._file), { recursive: true });
    // Written to a new file first: a crash in between must not destroy the old one.
    writeFileSync(`${this._file}.new`, JSON.stringify(this.saved), { mode: 0o600 });
    renameSync(`${this._file}.new`, this._file);
  }

  findActor(id: number | undefined): Actor | undefined {
    const { actors } = this.saved;
    for (const actor of actors.slice(this._byId.size)) this._byId.set(actor.id, actor);
    return this._byId.get(id);
  }

  actorsOf(account: string, serverId: number): Actor[] {
    return this.saved.actors.filter((actor) => actor.account === account && actor.serverId === serverId);
  }

  nextId(): number {
    return ++this.saved.lastId;
  }
}
