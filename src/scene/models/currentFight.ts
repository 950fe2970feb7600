import { GG } from '../../core/registry/GG';
import { FightType } from '../../fight/model/constants/FightType';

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

  /** Whether it has its own rules for whom to attack. */
  hasTargetRules(): boolean {
    const { InstanceConfig, InstanceConfig_keys } = GG.Config;
    return Boolean(InstanceConfig[this.fbId]?.[InstanceConfig_keys.SelectTarget]);
  },
};
