/** How far a task of a training is. */
export enum ZhuanZhiTaskStatu {
  DOING = 1,
  /** Its reward waits. */
  FINISH = 2,
  GETREWARD = 3,
}
