/** How often goods of the race's shop can be bought: in all, as often as one likes, each day. */
export enum ActivityKaiFuShopLimitBuyType {
  long = 1,
  noTimes = 2,
  day = 3,
}
