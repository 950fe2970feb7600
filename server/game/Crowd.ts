import type { Sproto } from '../../src/net/schema';
import type { Player } from './Player';
import type { Place } from './places';

export type Person = Sproto['map_entity'];

export interface Step {
  dir: number;
  x: number;
  y: number;
}

/** The messages by which those on a map are told of each other. */
export interface CrowdWords {
  here(player: Player, people: Person[]): void;
  gone(player: Player, id: number): void;
  moved(player: Player, id: number, step: Step): void;
  dressed(player: Player, id: number, shows: Person['shows']): void;
}

const STANDING = 5;

/** People who see each other on one map. Some are bots. */
export class Crowd {
  private readonly _people = new Map<number, Person>();
  private readonly _players = new Map<number, Player>();

  constructor(private readonly _words: CrowdWords) {}

  get size(): number {
    return this._people.size;
  }

  get players(): Player[] {
    return [...this._players.values()];
  }

  has(player: Player): boolean {
    return this._players.get(player.actor.id) === player;
  }

  find(id: number): Person | undefined {
    return this._people.get(id);
  }

  /** Adds a bot. */
  addLocal(person: Person): void {
    this._people.set(person.playerid!, person);
  }

  /** He sees everyone, himself too, and everyone sees him. */
  enter(player: Player, shows: Person['shows'], place: Place): void {
    const playerid = player.actor.id;
    const person: Person = { playerid, ...place, status: 1, shows };
    for (const other of this.players) this._words.here(other, [person]);
    this._people.set(playerid, person);
    this._players.set(playerid, player);
    this._words.here(player, [...this._people.values()]);
  }

  /** Answers false for someone who is not there. */
  leave(player: Player): boolean {
    if (!this.has(player)) return false;
    const { id } = player.actor;
    this._players.delete(id);
    this._people.delete(id);
    for (const other of this.players) this._words.gone(other, id);
    return true;
  }

  /** Everyone sees him in other clothes, himself too. */
  dress(player: Player, shows: Person['shows']): void {
    if (!this.has(player)) return;
    const { id } = player.actor;
    this._people.get(id)!.shows = shows;
    for (const other of this.players) this._words.dressed(other, id, shows);
  }

  /** Whoever comes later finds him there. */
  move(id: number, { dir = STANDING, x = 0, y = 0 }: Partial<Step>): void {
    const person = this._people.get(id);
    if (!person) return;
    person.x = x;
    person.y = y;
    for (const [other, player] of this._players) if (other !== id) this._words.moved(player, id, { dir, x, y });
  }
}
