/** What the race of a server's first days is about. */
export enum ActivityKaiFuJiJieType {
  ride = 2,
  Gem = 5,
  GuangKa = 6,
  Power = 7,
  Guard = 8,
  halo = 9,
  roleWeapon = 10,
  newZhenFa = 11,
  JiangXingPower = 14,
  gemPower = 16,
  /** The slot of the role's equipment that has come least far: strengthened, refined, with gems. */
  QH = 21,
  JL = 22,
  GemMaster = 23,
  HeCheng = 24,
  JJC = 27,
  ZhaoMu = 40,
  Equipt = 41,
  GuangZhi = 42,
}
