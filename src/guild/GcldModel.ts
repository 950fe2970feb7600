import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';

/** Seconds after which the cities have brought in something again. */
const produceTime = 1200;
/** The kind of task that counts challenges; the others count points. */
const challenges = 1;

/** The conquest of the eleven cities. */
export class GcldModel extends BaseSystem {
  forces = 0;
  grain = 0;
  armyOrder = 0;
  /** What the player's cities have brought in, and when he last took it, in server seconds. */
  produceNum = 0;
  recTime = 0;
  /** Challenges and points of this week, and the tasks whose reward was taken. */
  challenNum = 0;
  totalScore = 0;
  tasks: readonly number[] = [];

  /** Whether the cities have brought in something. */
  HasReward(): boolean {
    const isDue = this.recTime > 0 && GameServer.serverTime - this.recTime >= produceTime;
    return this.produceNum > 0 || isDue;
  }

  /** Whether the reward of a task of this week waits. */
  HasWeekReward(): boolean {
    return rowsOf(GG.Config.PlunderTaskConfig).some(({ id, type, condition }) => {
      const progress = type === challenges ? this.challenNum : this.totalScore;
      return progress >= condition && !this.tasks.includes(id);
    });
  }

  /** Asks to enter; the answer opens the map. */
  SendEnter(): void {
    this.Rpc(C2sProtocol.cs_plunderCity_enter, undefined, ({ ret }) => {
      if (ret) GG.ViewManager.open('GcldMapWin');
      else GG.UserTips.showTips('活动未开启');
    });
  }
}
