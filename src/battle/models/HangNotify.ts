/*
 * Passes the events of the idle field on to the registered views. Whoever has news calls a method
 * on the shared instance `n`, and that method hands its own name and its arguments to `doFunc`,
 * which does the telling. No state is kept here.
 */
import { BaseNotify } from '../../core/events/BaseNotify';
import type { FightDelType } from '../constants/things';
import type { EntityDamageMessage } from '../hits/SCEntityDamage';
import type { ThingInfo } from '../records/ThingInfo';

/** What the idle field tells its views. */
export interface HangListener {
  addHangEntitys(things: ThingInfo[]): void;
  delHangEntity(handler: number, type: FightDelType): void;
  damageHangEntity(damage: EntityDamageMessage): void;
  /** Someone took up another divine weapon. */
  updateHangGodWeapon(handler: number, weapon: number): void;
  /** The player leads somebody else. */
  updateFightMainPlayer(): void;
}

/**
 * Implementing the listener interface too makes the compiler demand a sender here for each method
 * added to it; the name given to `doFunc` must match that method.
 */
export class HangNotify extends BaseNotify<HangListener> implements HangListener {
  static get n(): HangNotify {
    return HangNotify.ins();
  }

  addHangEntitys(things: ThingInfo[]): void {
    this.doFunc('addHangEntitys', things);
  }

  delHangEntity(handler: number, type: FightDelType): void {
    this.doFunc('delHangEntity', handler, type);
  }

  damageHangEntity(damage: EntityDamageMessage): void {
    this.doFunc('damageHangEntity', damage);
  }

  updateHangGodWeapon(handler: number, weapon: number): void {
    this.doFunc('updateHangGodWeapon', handler, weapon);
  }

  updateFightMainPlayer(): void {
    this.doFunc('updateFightMainPlayer');
  }
}
