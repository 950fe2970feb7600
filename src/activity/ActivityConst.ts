import { GG } from '../core/registry/GG';
import { ActivityKaiFuJiJieType as Race } from './constants/ActivityKaiFuJiJieType';

const power = '战力';
const steps = '阶';

/** What the race of a server's first days is about, and the unit in which it is told. */
const races: Readonly<Partial<Record<Race, readonly [name: string, unit: string]>>> = {
  [Race.ride]: ['坐骑等级', steps],
  [Race.Power]: ['角色总战力', power],
  [Race.WuJiang]: ['武将总战力', power],
  [Race.WuJiang_count]: ['武将数量', ''],
  [Race.JiangXingPower]: ['将星战力', ''],
  [Race.hiddenPower]: ['暗器战力', power],
  [Race.gemPower]: ['宝石战力', power],
  [Race.Guard]: ['守护等级', steps],
  [Race.halo]: ['光环等级', steps],
  [Race.roleWeapon]: ['神兵等级', steps],
  [Race.newZhenFa]: ['法宝等级', steps],
};

export class ActivityConst {
  /** The rules of all activities of a type, by their ids. */
  static GetConfigByActityType(type: number): Readonly<Record<number, unknown>> | undefined {
    return GG.Config.getTable(`ActivityType${type}Config`) as Record<number, unknown> | undefined;
  }

  static JiJieTypeName2(race: Race): string | undefined {
    return races[race]?.[0];
  }

  static JiJieTypeKind2(race: Race): string | undefined {
    return races[race]?.[1];
  }
}
