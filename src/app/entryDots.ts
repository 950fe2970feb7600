import { LocationProperty } from '../core/host/LocationProperty';
import { TagType } from '../redpoint/constants/TagType';
import { hasWindow } from '../ui/framework/windowClasses';
import type { WindowName } from '../ui/framework/windowNames';

/** Where the buttons with a red dot lead. */
const entries: Readonly<Partial<Record<TagType, WindowName>>> = {
  // The menu at the foot of every map
  [TagType.Role]: 'RoleWin',
  [TagType.General]: 'GeneralMainWin',
  [TagType.CityGeneralPosition]: 'GeneralZhenRongMainWin',
  [TagType.RoleRide]: 'RideMainPanel',
  [TagType.Gang]: 'GangMainWin',
  [TagType.Bag]: 'BagWin',
  // Over the field
  [TagType.Worship]: 'RankingWin',
  [TagType.HeroDispatch]: 'HeroDispatch',
  // Over the city
  [TagType.Daily]: 'DailyMainWin',
  [TagType.Email]: 'FriendMainPanel',
  [TagType.FriendMain]: 'FriendMainPanel',
  [TagType.NewHandbook]: 'NewHandbookMainWin',
  [TagType.AchievenmentTask]: 'AchievementPanle',
  [TagType.Target]: 'ZhuzaiMainWin',
  [TagType.ShouChong]: 'NewRechargeAwardPanel',
  [TagType.DailyTotalRecharge]: 'DailyTotalRechargeWin',
  [TagType.OneYuanSuperGift]: 'OneYuanSuperGiftWin',
  [TagType.KingRechargeGift]: 'KingRechargeGiftWin',
  [TagType.BagMenu]: 'BagMenuPanel',
  [TagType.LimitFirstCharge]: 'LimitFirstChargeWin',
  [TagType.Fuli]: 'FuliWin',
  [TagType.AntiFraud]: 'FuliWin',
  [TagType.KFCC]: 'KFCCMainPanel',
  [TagType.ZhanLing]: 'ZhanLingMainPanel',
  [TagType.LoginDay]: 'OpenDayGifWin',
  [TagType.SevenTheme]: 'SevenDayThemePanel',
  [TagType.luckTurntable]: 'TurntableMainPanel',
  [TagType.OpenSerRank]: 'DailyRankMainWin',
  [TagType.CrazyDraw]: 'CrazyLuckDrawPanel',
  [TagType.HeroTargetGift]: 'HeroTargetGift',
  [TagType.TenYuanGift]: 'TenYuanRMBGiftWin',
  [TagType.DragonTreasure]: 'DragonTreasurePanel',
  [TagType.AdventureLog]: 'AdventureLogPanel',
  [TagType.xbdt]: 'ComTreasureBaseMainWin',
  [TagType.KFHD]: 'ActivityGroupWin',
  // Buildings of the city
  [TagType.Zhengzhan]: 'ZzLayer',
  [TagType.Ranking]: 'RankingWin',
  [TagType.Arenas]: 'ArenaWin',
  [TagType.Instance]: 'FbLayer',
  [TagType.Boss]: 'BossMainPanel',
  [TagType.Treasure]: 'TreasureHuntMainPanel',
  [TagType.GeneralComp]: 'GeneralCompWin',
  // The role's window
  [TagType.NewDeityEquip]: 'NewDeityEquipWin',
  [TagType.Dunshu]: 'DunshuWin',
  [TagType.GeneralSoulMain]: 'GeneralSoulMainWin',
  [TagType.NewDunShu]: 'NewDunShuWin',
  [TagType.BaGuaP]: 'BaGuaPWin',
  [TagType.ZhuanZhi]: 'ZhuanZhiMainWin',
  [TagType.HeroBw]: 'HeroTreasureWin',
};

/** Their icons never show: whoever wants there finds another way. */
const hidden: ReadonlySet<TagType> = new Set([TagType.QZDB, TagType.DailyFirstCharge, TagType.NewChargeDaily]);

/** Their buttons are hidden while nothing may cost money. */
const paid: ReadonlySet<TagType> = new Set([
  TagType.Target,
  TagType.ShouChong,
  TagType.SpecGifg,
  TagType.Fuli,
  TagType.AntiFraud,
  TagType.ZhanLing,
  TagType.BagMenu,
  TagType.DailyTotalRecharge,
  TagType.OneYuanSuperGift,
  TagType.KingRechargeGift,
  TagType.LimitFirstCharge,
  TagType.SevenTheme,
  TagType.HeroTargetGift,
  TagType.DragonTreasure,
  TagType.AdventureLog,
  TagType.ActivityType9,
  TagType.ConditionGift,
  TagType.ZhanJiangZhanLingReward,
]);

/** Nobody is called to a window that is not built yet, or whose button he does not see. */
export function leadsSomewhere(tag: TagType): boolean {
  if (hidden.has(tag) || (paid.has(tag) && LocationProperty.UnRecharge())) return false;
  const window = entries[tag];
  return !window || hasWindow(window);
}
