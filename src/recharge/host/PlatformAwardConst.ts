import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { PlatformAwardType } from './PlatformAwardModel';

export class PlatformAwardConst {
  /** What the player gets for doing something on the platform. */
  static GetRewards(type: PlatformAwardType): readonly Cost[] {
    return GG.Config.PlatRewardConfig?.[type]?.reward ?? [];
  }
}
