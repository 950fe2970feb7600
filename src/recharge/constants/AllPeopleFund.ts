/** What many buy together. */
export enum AllPeopleFund {
  PUTONGZHANLING = 1,
  ZHANJIANGZHANLING = 2,
  WELFAREFUND = 3,
}
