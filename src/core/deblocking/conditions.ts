import { GG } from '../registry/GG';
import { StringUtils } from '../text/StringUtils';
import { DateUtils } from '../time/DateUtils';
import { GameServer } from '../time/GameServer';
import { DeblockType } from './DeblockType';

/** What most conditions test, read once for many rules. */
export interface TestedValues {
  stage: number;
  level: number;
  vip: number;
  openDay: number;
  loginDay: number;
  isInGuild: boolean;
  maxRecharge: number;
}

export function readTestedValues(): TestedValues {
  const actor = GG.actorModel;
  return {
    stage: Math.max(0, GG.UserFb.guanqiaID || 0),
    level: actor.level || 1,
    vip: actor.vipLv || 0,
    openDay: GameServer.serverOpenDay || 1,
    loginDay: GameServer.loginDay || 1,
    isInGuild: actor.guildID > 0,
    maxRecharge: GG.RechargeModel.MaxRechargeNum,
  };
}

interface Condition {
  holds(n: number, values: TestedValues): boolean;
  /** Says what is missing. */
  lockText(n: number): string;
}

const lastDrillStage = (): number => GG.SCYWModel.shaChangData?.data?.at(-1)?.fubenNo ?? 0;

/** By kind; a kind without an entry always holds. `OpenWeek` needs its rule and is tested there. */
export const conditions: ReadonlyMap<number, Condition> = new Map<number, Condition>([
  [DeblockType.Point, { holds: (n, { stage }) => n <= stage, lockText: (n) => `通关到第${n}关` }],
  [DeblockType.Level, { holds: (n, { level }) => n <= level, lockText: (n) => (n === 10000 ? '暂未' : `${n}级`) }],
  [DeblockType.VIP, { holds: (n, { vip }) => n <= vip, lockText: (n) => `VIP${n}级` }],
  [DeblockType.OpenDay, { holds: (n, { openDay }) => n <= openDay, lockText: (n) => (n === 2 ? '明日' : `第${n}天`) }],
  [DeblockType.LoginDay, { holds: (n, { loginDay }) => n <= loginDay, lockText: (n) => `登录第${n}天` }],
  [DeblockType.Union, { holds: (_, { isInGuild }) => isInGuild, lockText: () => '加入联盟' }],
  [DeblockType.FirstRecharge, { holds: (n, { maxRecharge }) => n <= maxRecharge, lockText: () => '首充' }],
  [
    DeblockType.DunShu,
    {
      holds: (n) => (GG.DunshuModel.GetInfo(n)?.level ?? -1) >= 0,
      lockText: (n) => `激活神剑-${GG.Config.dunshuListConfig?.[n]?.name ?? ''}`,
    },
  ],
  [DeblockType.Nobli, { holds: (n) => (GG.actorModel.mNobilityLv || 0) >= n, lockText: (n) => `贵族等级达到${n}级` }],
  [
    DeblockType.NewDunShu,
    {
      holds: (n) => Boolean(GG.NewDunShuModel.GetNewDSInfo(n)),
      lockText: (n) => `激活遁书-${GG.Config.newdunshuListConfig?.[n]?.name ?? ''}开启`,
    },
  ],
  [
    DeblockType.BookTower,
    { holds: (n) => n <= GG.bookTowerModel.historyMaxId, lockText: (n) => `历史最高通关通天塔${n}关开启` },
  ],
  [DeblockType.ShaChangYanWu, { holds: (n) => n <= lastDrillStage(), lockText: (n) => `沙场演武达到${n}关` }],
  [DeblockType.OpenJob, { holds: (n) => n <= GG.ZhuanZhiModel.GetOpenJobNum(), lockText: (n) => `开启${n}个职业` }],
]);

/** Whether the first such weekday (Monday is 1) on or after an open day of the server has come. */
export function isWeekdayReached(weekday: number, openDay: number): boolean {
  // Once open is open for good: nothing may open before the server has told its day.
  if (!GameServer.serverOpenDay) return false;
  const start = DateUtils.getOpenDayMS(openDay);
  const wait = (weekday - DateUtils.GetDay(new Date(start)) + 7) % 7;
  return GameServer.serverTimeMilli >= start + wait * DateUtils.MS_PER_DAY;
}

export const weekdayText = (weekday: number): string => `第一个周${StringUtils.numTenToChinese(weekday)}`;
