/** How far the player is with a gift that is sold for money. */
export enum GiftStatus {
  Offered,
  Bought,
  Taken,
}
