import { FightActionEffectType } from '../constants/battle';
import { FightGodWeapon } from '../constants/things';

type Id = string | number;

export interface ActionEffectRecord {
  type?: number;
  isSend?: number;
  actionId?: Id | readonly Id[];
  actionKey?: string | readonly string[];
  adaptVal?: number;
}

/**
 * An effect that an action shows: an action of another avatar. Those of type `God` differ by the element of the god
 * weapon.
 */
export class FightActionEffect {
  readonly type: FightActionEffectType;
  /** Whether it flies away from its sender. */
  readonly isSend: boolean;

  constructor(private readonly _record: ActionEffectRecord) {
    this.type = _record.type ?? FightActionEffectType.Self;
    this.isSend = _record.isSend === 1;
  }

  getID(godType = FightGodWeapon.None): string {
    return String(this._choose(this._record.actionId, godType) ?? '');
  }

  getKey(godType = FightGodWeapon.None): string {
    return this._choose(this._record.actionKey, godType) ?? '';
  }

  /** 1 centres it on the visible part of the map. */
  getAdaptVal(): number {
    return this._record.adaptVal ?? 0;
  }

  private _choose<T extends Id>(value: T | readonly T[] | undefined, godType: FightGodWeapon): T | undefined {
    if (this.type !== FightActionEffectType.God) return value as T | undefined;
    return (value as readonly T[] | undefined)?.[godType - 1];
  }
}
