/** State of a target for a VIP level. */
export enum TargetStatus {
  open = 1,
  reached = 2,
  taken = 3,
}
