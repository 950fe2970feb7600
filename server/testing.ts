import { ThingCamp } from '../src/battle/constants/things';
import { C2sProtocol } from '../src/net/ids/c2s';
import { readPackage, writePackage } from '../src/net/packages';
import { s2cMessages } from '../src/net/protocol';
import { kindOf } from '../src/net/schema';
import { battleOf } from './battle/hall';
import { features } from './features';
import { character, currency } from './features/character';
import { campaign, wavesToBoss } from './features/stage';
import { powerOf } from './features/strength';
import type { PushBody, PushName, ReplyBody, RequestBody, RequestName } from './game/feature';
import { GameServer, type GameServerOptions } from './game/GameServer';
import type { Player } from './game/Player';

/** Noon of a Monday, wherever the test runs: when tests begin, unless they need another hour. */
export const mondayNoon = new Date(2027, 0, 4, 12).getTime();

/** Not begun by a tap, or free to be repeated: commands, signing in, and leaving a battle. */
const exceptions: readonly RequestName[] = ['cs_sene_gm_command', 'EnterGame', 'cs_raid_exit_raid'];

/** Whatever costs or gives something must say so, or a double tap would do it twice. */
function checkKind(request: RequestName, body: object): void {
  if (exceptions.includes(request) || kindOf(request, body)) return;
  throw new Error(`${request} costs something or begins a battle: its schema must call it an action`);
}

/** A server for one test: it remembers nothing, and any error of its own fails the test. Its time stands still. */
export function createTestServer(options: Partial<GameServerOptions> = {}): GameServer {
  const report = (error: unknown) => {
    throw error;
  };
  const traded: GameServerOptions['traded'] = (request, body, isPaid) => {
    checkKind(request, body);
    options.traded?.(request, body, isPaid);
  };
  return new GameServer(features, { report, now: () => mondayNoon, ...options, traded });
}

/** The same world on a server that was started anew. */
export function restart({ options, world }: GameServer): GameServer {
  const server = createTestServer(options);
  Object.assign(server.world.saved, JSON.parse(JSON.stringify(world.saved)));
  return server;
}

/** As if the player had beaten the waves of his stage. */
export function readyForBoss(server: GameServer, account = 'tester'): void {
  campaign(server.findPlayer(account)!).waves = wavesToBoss;
}

/** The player's own man strikes all foes, so that leaving is a defeat. */
export function landBlow(player: Player): void {
  const battle = battleOf(player)!;
  const fighters = [...battle.fighters.values()];
  const { handler } = fighters.find(({ owner }) => owner === player.actor.id)!;
  const targets = fighters.filter(({ entity }) => entity.camp !== ThingCamp.Blue).map((foe) => foe.handler);
  battle.report(player, [{ type: 1, damage: { handler, target: targets[0]!, targets, skillid: 1, number: 1 } }]);
}

/** A client without a socket: answers come within the call, in the real protocol. */
export class TestClient {
  readonly pushes: { name: string; body: unknown }[] = [];
  isClosed = false;
  private _session = 0;
  /** What the server has told of the player's money. */
  private readonly _money = new Map<number, number>();
  private readonly _waiting = new Map<number, { name: string; reply?: unknown }>();
  private readonly _connection;
  private readonly _player: Player;

  constructor(readonly server: GameServer) {
    this._connection = server.connect({
      send: (bytes) => this._receive(bytes),
      close: () => {
        this.isClosed = true;
      },
    });
    this._player = [...server.players].at(-1)!;
  }

  /** Signs in, creates a role where there is none, and enters the game. */
  static enter(server: GameServer, account = 'tester'): TestClient {
    const client = new TestClient(server);
    const { actorid } = client.request('checkAccount', { token: server.signIn(account), serverid: 1 })!;
    const created = actorid || client.request('CreateActor', { actorname: account, sex: 0, job: 1 })!.actorid;
    client.request('EnterGame', { actorid: created });
    return client;
  }

  /** Gives the account a role, as if it had played before. */
  static createRole(server: GameServer, account = 'tester'): void {
    if (!server.world.actorsOf(account, 1).length) TestClient.enter(server, account).close();
  }

  request<Name extends RequestName>(name: Name, body?: RequestBody<Name>): ReplyBody<Name> {
    if (!features.some(({ requests = {} }) => name in requests)) {
      throw new Error(`No feature of server/features/index.ts answers ${name}.`);
    }
    const session = ++this._session;
    const waiting = { name, reply: undefined };
    this._waiting.set(session, waiting);
    const power = this._power;
    this.sendRaw(writePackage({ type: C2sProtocol[name], session }, `${name}_request`, body as object | undefined));
    if (power) this._checkPower(name, power);
    this._checkMoney(name);
    return waiting.reply as ReplyBody<Name>;
  }

  /** 0 until the role is in the game. */
  private get _power(): number {
    return this._player.isInGame ? powerOf(this._player.actor) : 0;
  }

  /** Whatever makes a player stronger or weaker must tell him. */
  private _checkPower(request: RequestName, before: number): void {
    if ([before, this.last('sub_role_att_change')?.power].includes(this._power)) return;
    throw new Error(`${request} changes the player's power: it must call \`tellStrength\``);
  }

  /** Whoever takes or gives money tells its owner, also if somebody else has asked for it. */
  private _checkMoney(request: RequestName): void {
    if (!this.server.players.has(this._player) || !this._player.isInGame) return;
    const untold = Object.entries(character(this._player).money).find(
      ([id, amount]) => amount !== (this._money.get(Number(id)) ?? 0),
    );
    if (untold) throw new Error(`${request} finds money ${untold[0]} changed in silence: \`setMoney\` tells its owner`);
  }

  private _noteMoney(name: string, body: unknown): void {
    if (name === 'gold_change') {
      const { type = 0, value = 0 } = body as NonNullable<PushBody<'gold_change'>>;
      this._money.set(type, value);
    }
    if (name !== 'sc_actor_base') return;
    const { gold = 0, yuanbao = 0, byb = 0, currencys = [] } = body as NonNullable<PushBody<'sc_actor_base'>>;
    this._money.clear();
    for (const { type = 0, value = 0 } of currencys) this._money.set(type, value);
    this._money.set(currency.gold, gold).set(currency.yuanbao, yuanbao).set(currency.boundYuanbao, byb);
  }

  /** Commands of the game masters. */
  command(...commands: string[]): void {
    for (const cmd of commands) this.request('cs_sene_gm_command', { cmd });
  }

  /** What the server has refused since the last call. */
  refusals(): string[] {
    const isRefusal = ({ name }: { name: string }) => name === 'sc_error_code';
    const found = this.pushes.filter(isRefusal).map(({ body }) => (body as { msg: string }).msg);
    this.pushes.splice(0, Infinity, ...this.pushes.filter((push) => !isRefusal(push)));
    return found;
  }

  /** The text of a request's refusal; undefined if it succeeds. */
  refusalOf<Name extends RequestName>(name: Name, body?: RequestBody<Name>): string | undefined {
    this.refusals();
    this.request(name, body);
    return this.refusals()[0];
  }

  sendRaw(bytes: Uint8Array): void {
    this._connection.receive(bytes);
  }

  /** Takes the gifts of all mails. */
  takeMail(): void {
    this.request('cs_mail_get_reward', { handle: Array.from({ length: 99 }, (_, at) => at + 1) });
  }

  close(): void {
    this._connection.closed();
  }

  /** The latest push of this name. */
  last<Name extends PushName>(name: Name): PushBody<Name> | undefined {
    return this.pushes.findLast((push) => push.name === name)?.body as PushBody<Name> | undefined;
  }

  private _receive(bytes: Uint8Array): void {
    const { type, session, body } = readPackage(bytes, (header) =>
      header.type
        ? `${s2cMessages.nameOf(header.type)}_request`
        : `${this._waiting.get(header.session!)?.name}_response`,
    );
    if (type) {
      const name = s2cMessages.nameOf(type);
      this.pushes.push({ name, body });
      this._noteMoney(name, body);
    } else this._waiting.get(session!)!.reply = body;
  }
}
