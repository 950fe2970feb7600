/** What shops are paid with: currencies, and items. */
export enum SHOP_MONEY {
  yinbi = 1,
  yuanbao = 2,
  bangyuan = 3,
  banggong = 5,
  Soldier = 11,
  grad = 14,
  vlwsBi = 19,
  petBi = 30,
  jinzhuang = 2055,
  youqing = 4401,
  huanshou = 2000026,
  xianlv = 2000027,
  pingfu = 2000028,
  weiwang = 2000030,
  gongxun = 2000031,
}
