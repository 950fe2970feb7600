/** What a chapter of the pass of Sishui offers. */
export enum PassEvent {
  Boss = 1,
  Buff = 2,
  Medicine = 3,
  Shop = 4,
  Chest = 5,
}
