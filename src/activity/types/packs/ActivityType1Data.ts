import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';

/** Packs that are bought first, and pay back when the player has come far enough. */
export class ActivityType1Data extends ActivityBaseData {
  protected rewardGot: readonly boolean[] = [];

  override update({ checklist = [] }: ActivityInfo): void {
    this.rewardGot = checklist;
  }

  /** Whether a pack is left that has not paid back. */
  IsShowIcon(): boolean {
    return this.isOpenActivity() && this.GetConfig().some((_pack, at) => !this.rewardGot[at]);
  }
}
