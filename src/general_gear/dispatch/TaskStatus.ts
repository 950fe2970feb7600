export enum TaskStatus {
  Open = 0,
  /** Generals are on their way, or back already. */
  Running = 1,
  /** The reward was taken. */
  Finished = 2,
}
