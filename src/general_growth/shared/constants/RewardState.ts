/** How it stands with a reward that waits at a target. */
export enum RewardState {
  NotReached = 0,
  CanGet = 1,
  Gotten = 2,
  Undo = 3,
}
