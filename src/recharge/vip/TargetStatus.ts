/** Of something to do for a VIP level. */
export enum TargetStatus {
  open = 1,
  reached = 2,
  taken = 3,
}
