/** The tasks of the pass, by how long they last. */
export enum PassTaskType {
  Daily = 1,
  Weekly = 2,
  Season = 3,
}

export enum PassTaskStatus {
  Doing = 1,
  Finished = 2,
  Taken = 3,
}
