import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { CommonZhanLingType } from './constants/CommonZhanLingType';
import './tables';

/** The tasks of the pass, by how long they last. */
export enum PassTaskType {
  Daily = 1,
  Weekly = 2,
  Season = 3,
}

interface PassTask {
  type: PassTaskType;
  status: number;
}

/** A pass for clearing the tower. */
interface TowerPass {
  /** Above 0 when it was bought. */
  rgtype?: number;
  /** By row: bit 0 when its free reward was taken, bit 1 the one for buyers. */
  data?: readonly { id?: number; status?: number }[];
}

const done = 2;
const [free, paid, both] = [1, 2, 3];

/** The season's battle pass, and those that go with the tower. */
export class ZhanLingModel extends BaseSystem {
  zhanLingLv = 0;
  /** Above 0 when it was bought. */
  unlockType = 0;
  /** Levels whose free reward was taken, and the one for buyers. */
  getNormRew: readonly number[] = [];
  getHighRew: readonly number[] = [];
  /** 1 when today's experience was taken. */
  dailyExpState = 0;
  /** The coins of the pass. */
  zlCoin = 0;
  /** Server seconds. */
  seasonEndTime = 0;
  readonly taskList = new Map<number, PassTask>();
  readonly commonZhanLingMap = new Map<CommonZhanLingType, TowerPass>();

  /** Whether the reward of a reached level waits. */
  CheckLvRewardRp(): boolean {
    return rowsOf(GG.Config.OrderLevelConfig).some(({ level, reward, highreward }) => {
      if (level > this.zhanLingLv) return false;
      if (reward && !this.getNormRew.includes(level)) return true;
      return this.unlockType > 0 && highreward !== undefined && !this.getHighRew.includes(level);
    });
  }

  /** Buyers get experience each day, as long as there is a next level. */
  CheckDailyExpRp(): boolean {
    const isAtTop = !rowsOf(GG.Config.OrderLevelConfig).some(({ level }) => level > this.zhanLingLv);
    return this.unlockType > 0 && !isAtTop && this.dailyExpState !== 1;
  }

  /** Whether the reward of a task waits. Those of the season are for buyers. */
  CheckTaskRewardRp(type: PassTaskType): boolean {
    if (type === PassTaskType.Season && !this.unlockType) return false;
    return [...this.taskList.values()].some((task) => task.type === type && task.status === done);
  }

  CheckIsAdvancedOrderByType(type: CommonZhanLingType): boolean {
    return (this.commonZhanLingMap.get(type)?.rgtype ?? 0) > 0;
  }

  /** Whether nothing of a tower's pass is left. */
  isGetAllReward(type: CommonZhanLingType): boolean {
    const pass = this.commonZhanLingMap.get(type);
    return pass !== undefined && (pass.data ?? []).every(({ status = 0 }) => status >= both);
  }

  /** Whether a cleared floor has earned something. */
  CheckCommonOrderLvRewardRp(type: CommonZhanLingType): boolean {
    const { OrderZhanjiangConfig, OrderZhanjiang2Config } = GG.Config;
    const rows = type === CommonZhanLingType.GGZJ1 ? OrderZhanjiangConfig : OrderZhanjiang2Config;
    const layer = GG.GGZJModel.tFbTiantingServerData?.layer ?? -1;
    const wanted = this.CheckIsAdvancedOrderByType(type) ? free | paid : free;
    return (this.commonZhanLingMap.get(type)?.data ?? []).some(({ id = 0, status = 0 }) => {
      const floor = rows?.[id]?.floor ?? Infinity;
      return floor <= layer && (status & wanted) !== wanted;
    });
  }
}
