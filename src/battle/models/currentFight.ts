import { compactField, type TargetRule } from '../../config/compact';
import { GG } from '../../core/registry/GG';
import { FightType } from '../constants/FightType';

/** The battle that was entered last, and the one before it. */
export const currentFight = {
  fbId: 0,
  fbType: FightType.Scene,
  oldFbId: 0,
  oldFbType: FightType.Scene,

  set(id: number, type: FightType): void {
    this.oldFbId = this.fbId;
    this.oldFbType = this.fbType;
    this.fbId = id;
    this.fbType = type;
  },

  /** The battle's own rules for whom to attack, if it has any. */
  getTargetRules(): readonly TargetRule[] | undefined {
    const { InstanceConfig, InstanceConfig_keys } = GG.Config;
    return compactField(InstanceConfig, InstanceConfig_keys, this.fbId, 'SelectTarget') || undefined;
  },

  hasTargetRules(): boolean {
    return this.getTargetRules() !== undefined;
  },
};
