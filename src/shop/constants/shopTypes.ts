/** The shops, as the server numbers them. */
export enum ShopType {
  EN_SHOP_EQUIP = 0,
  EN_SHOP_YUANBAO = 1,
  EN_SHOP_ARENA = 2,
  EN_SHOP_ZHP = 3,
  EN_SHOP_VLWS = 4,
  EN_SHOP_WJFJ = 5,
  EN_SHOP_ZAHOXIAN = 6,
  EN_SHOP_WJZB = 7,
  EN_SHOP_WJBW = 8,
  /** For the conquest of the cities. */
  EN_SHOP_GCLD = 9,
  /** For the pass of Jianmen. */
  EN_SHOP_JMG = 10,
  /** For the arena of all servers. */
  EN_SHOP_ARENAWORLD = 11,
  /** For the knockout tournament. */
  EN_SHOP_DFRANK = 12,
  /** For practice fights. */
  EN_SHOP_SPARRING = 15,
  /** At the red cliff. */
  EN_SHOP_ZHANCHONG = 101,
  /** For the points of the turntables. */
  EN_SHOP_TURNTABLE = 102,
  EN_SHOP_MYSTERY = 10001,
  /** For those who have recharged enough; it has no number on the server. */
  EN_SHOP_RECHARGE = 10002,
  /** Prices in bound ingots. */
  EN_SHOP_BANGYUAN = 10000001,
  /** Cards of generals. Its goods and those prices are never asked for together. */
  EN_SHOP_MINGJIANG = EN_SHOP_BANGYUAN,
}
