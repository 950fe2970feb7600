import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { type DaySpan, isWithin } from '../core/time/daySpan';
import { C2sProtocol } from '../net/ids/c2s';
import type { TimeOfDay } from './tables';

const spanOf = (from: TimeOfDay, to: TimeOfDay): DaySpan => ({
  star: `${from.hour}:${from.minute}`,
  ends: `${to.hour}:${to.minute}`,
});

/** Teams across servers. */
export class CrossTeamModel extends BaseSystem {
  /** Runs left today that are rewarded. */
  mCount = 0;

  SendGetInfos(): void {
    this.Rpc(C2sProtocol.cs_cross_team_reward_count);
  }

  GetDescForDaily(): string {
    return GG.Config.CrossTeamConfig?.des ?? '';
  }

  /** By day, and at night over midnight. */
  IsDoubleReward(): boolean {
    const { doubleBeginTime, doubleEndTime, doubleBeginTimeSecond, doubleEndTimeSecond } =
      GG.Config.CrossTeamConfig ?? {};
    const spans = [
      [doubleBeginTime, doubleEndTime],
      [doubleBeginTimeSecond, doubleEndTimeSecond],
    ];
    return spans.some(([from, to]) => from && to && isWithin(spanOf(from, to)));
  }
}
