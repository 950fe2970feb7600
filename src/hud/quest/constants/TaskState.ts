export enum TaskState {
  NONE = 0,
  /** In progress. */
  FINISH = 1,
  /** Done: the reward can be claimed. */
  GET = 2,
}
