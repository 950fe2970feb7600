import { FightType } from '../../../battle/constants/FightType';
import { compactField } from '../../../config/compact';
import { GG } from '../../../core/registry/GG';

/** What the battle screen calls a battle. */
export function battleName(type: FightType, instance: number): string {
  if (type === FightType.FBoss) return `第${GG.HangMapModel.getCid()}关 `;
  const { InstanceConfig, InstanceConfig_keys } = GG.Config;
  return compactField(InstanceConfig, InstanceConfig_keys, instance, 'name') ?? '';
}
