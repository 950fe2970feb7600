/*
 * Turns a loose record of a monster, from the table or the server, into one with every default
 * filled in. `create` checks the scale and reads the blocked cells first, then overwrites all
 * fields, so a target that is used again keeps nothing of its former record.
 */
import { random } from '../../engine/base/random';
import { FightActionState } from '../constants/actions';
import { AttributeType } from '../constants/things';

export enum MonsterType {
  None = 0,
  General = 1,
  Monster = 2,
  Boss = 3,
  Prop = 4,
}

/** Cells that a thing blocks, beginning at its own. */
export interface Hinder {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** A monster as the table or the server describes it. */
export interface MonsterRecord {
  id?: number;
  name?: string;
  type?: number;
  level?: number;
  speed?: number;
  ms?: number;
  actionid?: number;
  actionkey?: string;
  head?: string;
  /** The table keeps it as JSON. */
  hinder?: string | Partial<Hinder>;
  atttype?: number;
  skill?: readonly number[];
  /** Percent. */
  scale?: number;
  state?: number;
  gt?: number;
  gl?: number;
  talk?: string;
  HPquantity?: number;
  ptime?: number;
  hp?: number;
  attrs?: readonly { type?: number; value?: number }[];
}

/**
 * Other state numbers, 0 among them, give undefined.
 */
const kept: Readonly<Record<number, FightActionState | undefined>> = {
  1: FightActionState.SuperDam,
  2: FightActionState.Invincible,
};
const SMALLEST = 0.3;
const LARGEST = 3;
const usualLife = 100;

/**
 * An empty string means that nothing is blocked; fields left out count as 0. Broken JSON throws.
 */
function readHinder(source: MonsterRecord['hinder']): Hinder | undefined {
  const hinder = typeof source === 'string' ? source && (JSON.parse(source) as Partial<Hinder>) : source;
  return hinder ? { x: hinder.x ?? 0, y: hinder.y ?? 0, w: hinder.w ?? 0, h: hinder.h ?? 0 } : undefined;
}

/**
 * Values are stored by attribute type; of two with the same type the later wins. With a list, `hp`
 * is not read here.
 */
function readAttributes({ attrs, hp }: MonsterRecord): number[] {
  const values: number[] = [];
  if (attrs?.length) {
    for (const { type = 0, value = 0 } of attrs) values[type] = value;
    return values;
  }
  const life = hp || usualLife;
  values[AttributeType.atHP] = values[AttributeType.atMaxHP] = life;
  // With a life of 1000 the attack is 100 times 0.35 to just under 0.85, so 35 to 84, drawn anew
  // for each record.
  values[AttributeType.atAttack] = Math.trunc((life / 10) * (0.5 * random() + 0.35));
  return values;
}

/** What is known of one kind of monster. */
export class MonsterCF {
  id = 0;
  name = '';
  type = MonsterType.None;
  level = 0;
  speed = 0;
  /** Pixels a second. */
  ms = 0;
  actionid = 0;
  actionkey: string | undefined;
  head: string | undefined;
  hinder: Hinder | undefined;
  atttype = 0;
  skill: readonly number[] | undefined;
  scale = 1;
  /** How it always takes hits. */
  state: FightActionState | undefined;
  gt = 0;
  gl = 0;
  talk: string | undefined;
  /** Layers of its life bar. */
  HPquantity = 1;
  ptime = 0;
  attr: number[] = [];
  hp = 0;

  /** Fills a record, or a new one. An impossible scale throws before anything is changed. */
  static create(source: MonsterRecord, target = new MonsterCF()): MonsterCF {
    // A scale of 0 or none counts as 100 percent; 30 to 300 percent are allowed.
    const scale = (source.scale || 100) / 100;
    if (scale < SMALLEST || scale > LARGEST) {
      throw new Error(`Monsters2SConfig || MonstersConfig id=${source.id} scale=${scale} is Error! `);
    }
    // Parsed before the target is touched, so that a failure here leaves it as it was too.
    const hinder = readHinder(source.hinder);
    const { id = 0, level = 0, speed = 0, ms = 0, actionid = 0, actionkey, head, atttype = 0, skill, talk } = source;
    Object.assign(target, { id, level, speed, ms, actionid, actionkey, head, atttype, skill, talk, scale, hinder });
    target.name = source.name ?? '';
    target.type = source.type ?? MonsterType.None;
    target.state = kept[source.state ?? 0];
    target.gt = source.gt || 0;
    target.gl = source.gl || 0;
    target.HPquantity = source.HPquantity || 1;
    target.ptime = source.ptime || 0;
    target.attr = readAttributes(source);
    // The greatest life among the attributes comes first; `hp` of the record counts only when the
    // list lacks it or has 0.
    target.hp = target.attr[AttributeType.atMaxHP] || source.hp || 0;
    return target;
  }

  hasProtect(): boolean {
    return this.ptime > 0;
  }
}
