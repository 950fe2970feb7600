import type { Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { ActivityKaiFuJiJieType } from './constants/ActivityKaiFuJiJieType';

interface ActivityRow {
  /** 0: the activity runs for some days after the server's opening. */
  timeType: number;
  /** With the time type 0, the open day stands before the first "-". */
  startTime: string;
  endTime: string;
}

declare module '../config/tables' {
  interface ConfigTables {
    ActivityConfig: Table<ActivityRow>;
  }
}

/** One activity as the server has set it up. */
export interface KaiFuActivity {
  isOpenActivity(): boolean;
}

/** Activities that start with a server's opening. */
export class ActivityKaiFuModel extends BaseSystem {
  protected activities = new Map<number, KaiFuActivity>();

  /** Called by start-up when the tables can be read; there is nothing to prepare. */
  init(): void {}

  /** How far the player is with what the race is about. */
  GetMyAdvancedLevel(race: ActivityKaiFuJiJieType): number {
    switch (race) {
      case ActivityKaiFuJiJieType.ride:
        return GG.RideModel.GetRideSumLevel();
      case ActivityKaiFuJiJieType.Guard:
        return GG.GuardModel.GetGuardLv();
      case ActivityKaiFuJiJieType.halo:
        return GG.ghModel.getGHSteps();
      case ActivityKaiFuJiJieType.roleWeapon:
        return GG.RoleGodSoldierModel.GetRoleGSStage();
      case ActivityKaiFuJiJieType.newZhenFa:
        return GG.NewZhenFaModel.GetRideSumLevel();
      default:
        return 0;
    }
  }

  GetActivityDataById(id: number): KaiFuActivity | undefined {
    return this.activities.get(id);
  }
}
