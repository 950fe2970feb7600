import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { ActivityAdvancedInfo } from './ActivityAdvancedInfo';
import type { ActivityBaseData, BasicRow } from './data/ActivityBaseData';
import { raceValues } from './raceValues';
import type { RaceTargetRow } from './tables';

/** Activities that start with a server's opening, among them a race that is about something else each day. */
export class ActivityKaiFuModel extends BaseSystem {
  /** Until the page with today's ranks was first opened. */
  fristTip = true;
  readonly advancedInfo = new ActivityAdvancedInfo();
  protected m_activityData = new Map<number, ActivityBaseData<BasicRow>>();

  /** Called by start-up when the tables can be read; there is nothing to prepare. */
  init(): void {}

  GetActivityDataById(id: number): ActivityBaseData<BasicRow> | undefined {
    return this.m_activityData.get(id);
  }

  /** How far the player has come in a race; 0 for one that nobody runs. */
  GetMyAdvancedLevel(race: number): number {
    return (raceValues as Readonly<Record<number, () => number>>)[race]?.() ?? 0;
  }

  /** Whether a target of the day is reached and its reward not taken. */
  ShowRed(): boolean {
    return rowsOf(GG.Config.ProgressCrazyRewardeConfig?.[GameServer.serverOpenDay ?? 0]).some(
      ({ type, value, index }: RaceTargetRow) =>
        this.GetMyAdvancedLevel(type) >= value && !this.advancedInfo.GetCrazyReward(type, index),
    );
  }
}
