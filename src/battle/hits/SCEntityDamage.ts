/*
 * Turns a loose damage message into a complete record for showing. create fills each number that
 * the message lacks with 0, while the flags about attacker and target come from the caller, as in
 * damageOf.
 */
import type { FightHurtType } from '../constants/battle';

export interface ElementDamage {
  /** Element, attack and defence. */
  readonly ET: number;
  readonly EA: number;
  readonly ED: number;
}

export interface EntityDamageMessage {
  handler?: number;
  target?: number;
  damage?: number;
  type?: number;
  skill?: number;
  damagelist?: readonly { etype?: number; attack?: number; defense?: number }[];
}

/** Life that someone lost or won, as it is shown. */
export class SCEntityDamage {
  handler = 0;
  target = 0;
  /** Below 0 for lost life. */
  dramage = 0;
  type: FightHurtType = 0;
  skill = 0;
  /** By element, when the hit had any. */
  EHS?: readonly ElementDamage[];

  /**
   * A flag that create receives as undefined falls back to these defaults, so an attacker nobody
   * describes counts as one's own.
   */
  constructor(
    readonly isSelf = true,
    readonly isPlayer = false,
    readonly isTargetSelf = false,
    readonly isTargetPlayer = false,
  ) {}

  static create(
    message: EntityDamageMessage,
    isSelf?: boolean,
    isPlayer?: boolean,
    isTargetSelf?: boolean,
    isTargetPlayer?: boolean,
  ): SCEntityDamage {
    const record = new SCEntityDamage(isSelf, isPlayer, isTargetSelf, isTargetPlayer);
    record.handler = message.handler ?? 0;
    record.target = message.target ?? 0;
    record.dramage = message.damage ?? 0;
    record.type = message.type ?? 0;
    record.skill = message.skill ?? 0;
    // An empty list leaves EHS undefined, so whoever finds EHS set by create has at least one
    // element in it. Parts missing from an entry become 0.
    if (message.damagelist?.length) {
      record.EHS = message.damagelist.map(({ etype = 0, attack = 0, defense = 0 }) => {
        return { ET: etype, EA: attack, ED: defense };
      });
    }
    return record;
  }
}
