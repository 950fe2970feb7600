/** Pages of the welfare window by the numbers that others use; `openWelfare` maps them. */
export enum FuLiType {
  SignBoard = 0,
  MonthSign = 1,
  LifelongCard = 2,
  MonthlyCard = 3,
  GoldTree = 4,
  VLPractice = 5,
  ActivationCode = 6,
  LvGiftBag = 7,
}
