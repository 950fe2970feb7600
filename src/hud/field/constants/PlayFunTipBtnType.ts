/** What the small buttons on the field are about. */
export enum PlayFunTipBtnType {
  MAIL = 1,
  QUJING_AWARD = 2,
  QUJING_ROBBED = 3,
  PRIVATE_CHAT = 4,
  BECOMESTRONG = 6,
  WILD = 7,
  HELPER = 8,
  SHELL = 10,
}
