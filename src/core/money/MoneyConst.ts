/** The currencies. Rewards and costs of type 0 name them by these ids. */
export enum MoneyConst {
  exp = 0,
  gold = 1,
  yuanbao = 2,
  byb = 3,
  PetSkillPoint = 4,
  GuildContrib = 5,
  GuildFund = 6,
  Medal = 7,
  FriendCion = 8,
  SoldierExp = 9,
  Prestige = 10,
  SoldierCoin = 11,
  StarCion = 12,
  Grading = 13,
  ArenaKing = 14,
  TeachersCoin = 15,
  Soul = 16,
  XingYao = 17,
  EquiptDefine = 18,
  vlwsBi = 19,
  BaGuaBi = 20,
  MansionCoin = 22,
  MansionWood = 23,
  MansionFood = 24,
  MansionSilver = 25,
  MansionPoint = 26,
  MansionHonour = 27,
  shenli = 28,
  JadeSeal = 29,
  petBi = 30,
  ThroneMove = 31,
  ThroneBattle = 32,
  ThroneAttack = 33,
  GeneralThroneHero = 34,
  zlExp = 35,
  zlCoin = 36,
  shuCoin = 37,
  qingbao = 38,
  qxCoin = 39,
  TaleThroneHero = 40,
  hopeSignet = 41,
  armyExp = 42,
  armyMaterial = 43,
  armyContribute = 44,
  armyFarmExp = 45,
  logcoin = 46,
  sxtxflag = 47,
  qxlwcard = 48,
  wjzscoin = 49,
  HeroTalent = 50,
  shiwenJade = 53,
  niaowenJade = 54,
  yuwenJade = 55,
  huawenJade = 56,
  jyRecruitCoin = 57,
  wildSoul = 58,
  wdzyPrestige = 59,
  yld = 61,
  gcldBox = 63,
  mjPoint = 65,
  turntabScore = 66,
  ltny = 67,
  cjFirecrackers = 68,
  vlwsCrossBi = 69,
  RECHARGE = 99,
  ThroneToAvoidWar = 125,
  FORCES = 802,
  GRAIN = 803,
  ARMYORDER = 804,
  JingZhuang = 1001015,
}

/** In the ranges below, a currency's item has the currency's id plus this. */
const firstItem = 100;
const ranges = [
  [0, 3],
  [5, 16],
  [22, 29],
  [31, 37],
  [39, 50],
  [53, 68],
] as const;

/** The item that stands for a currency, with its name, picture and quality. Currencies without one are missing. */
export const MONEYCONST_TO_ITEMCOFIG = new Map<number, number>([
  [MoneyConst.vlwsBi, 117],
  [MoneyConst.BaGuaBi, 118],
  [MoneyConst.petBi, 129],
  [MoneyConst.qingbao, 151],
  [MoneyConst.FORCES, 802],
  [MoneyConst.GRAIN, 803],
  [MoneyConst.ARMYORDER, 804],
]);
for (const [from, to] of ranges) {
  for (let id: number = from; id <= to; id++) if (MoneyConst[id]) MONEYCONST_TO_ITEMCOFIG.set(id, firstItem + id);
}

/** Whether a price is an amount of money. Many tables leave out the type of their prices. */
export const isMoney = (type: number | undefined, id: number): boolean =>
  type === undefined ? MONEYCONST_TO_ITEMCOFIG.has(id) : type === 0;

const notShownAsMoney = new Set([
  MoneyConst.MansionCoin,
  MoneyConst.MansionWood,
  MoneyConst.MansionFood,
  MoneyConst.MansionSilver,
  MoneyConst.MansionPoint,
  MoneyConst.MansionHonour,
  MoneyConst.shenli,
  MoneyConst.petBi,
  MoneyConst.FORCES,
  MoneyConst.GRAIN,
  MoneyConst.ARMYORDER,
]);

/** The items that are money rather than things. */
export const IN_MONEY_KEY: ReadonlySet<number> = new Set(
  [...MONEYCONST_TO_ITEMCOFIG].filter(([id]) => !notShownAsMoney.has(id)).map(([, item]) => item),
);
