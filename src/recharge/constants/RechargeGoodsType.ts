/** What an order is for. */
export enum RechargeGoodsType {
  YUAN_BAO = 0,
  MONTY_CARD = 1,
  INVEST = 2,
  GOD_01 = 3,
  GOD_02 = 4,
  RED_BAG = 5,
}
