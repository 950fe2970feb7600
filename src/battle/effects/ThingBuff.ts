/*
 * Turns the table row of one buff into fields that are read once, when the buff is made, and stay
 * fixed from then on. `ThingBuffInfo` holds these objects and works out what several of them do
 * together.
 */
import { compactField, type EffectRow } from '../../config/compact';
import { GG } from '../../core/registry/GG';
import { type FightActionStateInfo, toState } from '../actions/FightActionStateInfo';
import { FightSpecialState } from '../constants/actions';

/** What a buff shows on its owner. */
export class ThingBuffEffect {
  constructor(
    readonly buffId: number,
    /** Avatar; 0 shows nothing. */
    readonly id: number,
    readonly key: string,
    readonly sender: number,
    /** 1 drops in from above. */
    readonly enterType: number,
  ) {}

  toString(): string {
    return `BuffID:${this.buffId} avatarId:${this.id} avatarKey:${this.key}`;
  }
}

/** One buff on someone. */
export class ThingBuff {
  readonly isBuff: boolean;
  readonly overlayType: number;
  readonly group: number;
  /** An action that the owner is made to play. */
  readonly actionKey: string | undefined;
  readonly effect: ThingBuffEffect;
  /** How the owner takes hits. */
  readonly state: FightActionStateInfo;
  /**
   * `ThingBuffInfo` counts with this as the index into five slots, so it must lie between 0 and 4.
   */
  readonly special: FightSpecialState;

  constructor(
    readonly id: number,
    readonly sender: number,
  ) {
    const { EffectsConfig, EffectsConfig_keys } = GG.Config;
    // A null from the table becomes undefined, so the defaults below replace only what is missing,
    // and a stored 0 stays 0.
    const read = <Name extends keyof EffectRow>(name: Name) =>
      compactField(EffectsConfig, EffectsConfig_keys, id, name) ?? undefined;
    this.isBuff = read('isBuff') === 1;
    this.overlayType = read('overlayType') ?? 0;
    this.group = read('group') ?? 0;
    // An empty key counts as none. Otherwise it would displace the action of an earlier buff, as
    // the last defined key wins.
    this.actionKey = read('actionKey') || undefined;
    this.effect = new ThingBuffEffect(
      id,
      read('effectId') ?? 0,
      read('effectKey') ?? '',
      sender,
      read('buffActType') ?? 0,
    );
    this.state = toState(read('state'));
    this.special = read('special') ?? FightSpecialState.None;
  }
}
