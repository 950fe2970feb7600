import { AttributeType } from '../../src/battle/constants/things';
import type { Sproto } from '../../src/net/schema';
import { attribute, type Entity } from './rules';

export type Answer = Sproto['event_entity_sc'];

/** Types of the events that are sent to clients. */
export const [damage, leave, armor, action, buffAdd, buffDel] = [1, 2, 3, 4, 5, 6];
const buffTime = 3000;
/** Milliseconds until broken armour is whole again. */
const armorTime = 6000;
/** Armour of a fighter in a duel, as a part of his life. */
const armorOfDuel = 0.25;
/** Hits that follow each other within this time count as a combo. */
const rowTime = 2500;
const longestRow = 30;

/** Somebody in a battle, with his armour, buffs and combo. Methods that change these answer the events for clients. */
export class Fighter {
  /** Hits of the present combo. */
  row = 0;
  private _struckAt = 0;
  /** When its broken armour is whole again. */
  private _armorAt = Infinity;
  private readonly _buffs = new Map<number, { sender: number; until: number }>();

  constructor(
    readonly entity: Entity,
    /** The player whose client controls this fighter; 0 for those that the leader's client controls. */
    readonly owner: number,
    readonly handler: number,
  ) {
    entity.handler = handler;
  }

  get life(): number {
    return attribute(this.entity, AttributeType.atHP);
  }

  set life(life: number) {
    this.entity.attrs![AttributeType.atHP] = life;
  }

  knows(skill: number): boolean {
    return this.entity.skills?.some(({ id }) => id === skill) ?? false;
  }

  isComboOver(now: number): boolean {
    return now - this._struckAt > rowTime;
  }

  /** Answers how many hits the combo has with one that falls now. */
  countHit(now: number): number {
    const row = this.isComboOver(now) ? 1 : Math.min(longestRow, this.row + 1);
    this._struckAt = now;
    return row;
  }

  // Armour takes the hits until it breaks

  putOnArmor(): void {
    const whole = Math.round(armorOfDuel * attribute(this.entity, AttributeType.atMaxHP));
    this.entity.superarmor = this.entity.maxarmor = whole;
  }

  wearArmor(loss: number, now: number): Answer[] {
    const { entity } = this;
    if (!entity.superarmor) return [];
    entity.superarmor = Math.max(0, entity.superarmor - loss);
    if (!entity.superarmor) this._armorAt = now + armorTime;
    return [this._tellArmor()];
  }

  private _mendArmor(now: number): Answer[] {
    if (this._armorAt > now) return [];
    this._armorAt = Infinity;
    this.entity.superarmor = this.entity.maxarmor;
    return [this._tellArmor()];
  }

  private _tellArmor(): Answer {
    const { superarmor, maxarmor } = this.entity;
    return { type: armor, superarmor: { handler: this.handler, superarmor, maxarmor } };
  }

  // Buffs

  get buffs(): Iterable<number> {
    return this._buffs.keys();
  }

  addBuffs(ids: readonly number[], sender: number, now: number, time = buffTime): Answer[] {
    const { handler } = this;
    return ids.flatMap((buffid) => {
      const isNew = !this._buffs.has(buffid);
      this._buffs.set(buffid, { sender, until: now + time });
      return isNew ? [{ type: buffAdd, buffadd: { handler, buffid, sender } }] : [];
    });
  }

  tellBuffs(): Answer[] {
    const { handler } = this;
    return [...this._buffs].map(([buffid, { sender }]) => ({ type: buffAdd, buffadd: { handler, buffid, sender } }));
  }

  private _endBuffs(now: number): Answer[] {
    const over = [...this._buffs].filter(([, { until }]) => until <= now);
    for (const [buffid] of over) this._buffs.delete(buffid);
    return over.map(([buffid]) => ({ type: buffDel, buffdel: { handler: this.handler, buffid } }));
  }

  /** What is over by now. */
  recover(now: number): Answer[] {
    return [...this._endBuffs(now), ...this._mendArmor(now)];
  }
}
