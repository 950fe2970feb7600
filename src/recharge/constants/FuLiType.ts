/** What others want of the welfare window; `openWelfare` knows the pages. */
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
