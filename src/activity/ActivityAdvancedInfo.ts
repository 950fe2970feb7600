/** What the player has taken in the race of a server's first days. */
export class ActivityAdvancedInfo {
  /** What was recharged today. */
  dayChargeValue = 0;
  /** Rewards for recharging that were taken today. */
  chargerReward: readonly number[] = [];
  /** By race: above 0 for each target whose reward was taken. */
  readonly crazyReward_datas = new Map<number, readonly number[]>();

  GetChargeReward(id: number): boolean {
    return this.chargerReward.includes(id);
  }

  /** Targets count from 1. */
  GetCrazyReward(race: number, target: number): boolean {
    return (this.crazyReward_datas.get(race)?.[target - 1] ?? 0) > 0;
  }
}
