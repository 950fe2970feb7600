/*
 * Picks the action with which someone reacts to a hit, from one key or a list by element, and
 * falls back to the common beating or floating action.
 */
import { ActionKey } from '../constants/actions';
import { FightToTriggerType } from '../constants/battle';
import { FightGodWeapon } from '../constants/things';

export interface TriggerToRecord {
  type?: number;
  beating?: string | readonly string[];
  floating?: string | readonly string[];
}

/** What those do whom a trigger hits; for attackers with a god weapon there is one key for each element. */
export class FightTriggerToInfo {
  readonly type: FightToTriggerType;

  constructor(private readonly _record: TriggerToRecord) {
    this.type = _record.type ?? FightToTriggerType.None;
  }

  /**
   * An empty key counts as none and gives the default too.
   */
  findBeating(godType: FightGodWeapon): string {
    return this._choose(this._record.beating, godType) || ActionKey.Beating;
  }

  findFloating(godType: FightGodWeapon): string {
    return this._choose(this._record.floating, godType) || ActionKey.Floating1;
  }

  private _choose(keys: string | readonly string[] | undefined, godType: FightGodWeapon): string | undefined {
    // Without a god weapon, the first key of a list is taken.
    if (this.type === FightToTriggerType.None) return typeof keys === 'string' ? keys : keys?.[0];
    // Elements count from 1 and positions from 0, so element 2 reads `keys[1]`. A single text is
    // not used here and leads to the default.
    return Array.isArray(keys) ? keys[godType - 1] : undefined;
  }
}

export const entryTypeFor = (godType: FightGodWeapon): FightToTriggerType =>
  godType === FightGodWeapon.None ? FightToTriggerType.None : FightToTriggerType.God;
