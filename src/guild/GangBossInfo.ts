/** The boss of the guild; status 1 while it stands and can be fought. */
export class GangBossInfo {
  mStatus = 0;

  UpdateInfo({ status = 0 }: { status?: number }): void {
    this.mStatus = status;
  }
}
