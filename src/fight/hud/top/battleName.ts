import { compactField } from '../../../config/compact';
import { GG } from '../../../core/registry/GG';
import { FightType } from '../../model/constants/FightType';

/** What the battle screen says of a battle, and with how much power it can be skipped; 0 for never. */
export interface BattleTitle {
  name: string;
  skipPower: number;
}

export function battleTitle(type: FightType, instance: number): BattleTitle {
  const { HangMapModel, bookTowerModel, ZhuanZhiTowerModel } = GG;
  if (type === FightType.FBoss) {
    return { name: `第${HangMapModel.getCid()}关 `, skipPower: HangMapModel.getSkipPower() };
  }
  const { InstanceConfig, InstanceConfig_keys } = GG.Config;
  const name = compactField(InstanceConfig, InstanceConfig_keys, instance, 'name') ?? '';
  if (type === FightType.BookTower) return { name, skipPower: bookTowerModel.getJumpTower() };
  if (type === FightType.ZhuanZhiTower) return { name, skipPower: ZhuanZhiTowerModel.getJumpTower() };
  return { name, skipPower: compactField(InstanceConfig, InstanceConfig_keys, instance, 'jbutton') ?? 0 };
}
