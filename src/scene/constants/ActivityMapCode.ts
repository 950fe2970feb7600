/** Ids of maps that are entered at the player's own wish. */
export enum ActivityMapCode {
  Gang = 30001,
}
