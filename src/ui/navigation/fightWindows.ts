import { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import type { WindowName } from '../framework/windows';
import { GuideIndexDef } from './constants/GuideIndexDef';
import { features } from './features';
import { follow, go, inOrder, open, type Route, show } from './Route';

interface FightWindows {
  /** What gets out of the way when the fight begins. */
  closes: readonly WindowName[];
  /** Where the player is led back to. It is told whether the fight was won. */
  exit: Route;
}

const vipTarget = 1002;
const claimable = 2;

/** The quest is done with that fight: its guide leads on from here. */
const unlessQuest = (type: GuideIndexDef, route: Route): Route => {
  return (isWin) => GG.UserTask.GetCurTaskType() !== type && follow(route, isWin);
};

const activity = (id: number): Route => {
  return () => features.NewActivityJumpAssist.JumpToWin(id);
};

const noteStageWin: Route = (isWin) => {
  GG.RaidModel.isWin = isWin === true;
};

const materials: Route = () => {
  const { IsMaterialFb, NowFb, NowAdvancedFb } = features.UserFb;
  if (IsMaterialFb) return follow(open('MaterialFbPanel', NowFb));
  const quests: number[] = [GuideIndexDef.GUIDE_330001, GuideIndexDef.GUIDE_350001];
  const isGuided = quests.includes(GG.UserTask.GetCurTaskType());
  if (isGuided || GG.goldSystemModel.getTaskStatu(vipTarget) === claimable) return undefined;
  return follow(open('AdvancedFbPanel', NowAdvancedFb));
};

/** The fight was what the quest asks for: the hand shows the way back out of the window that has opened again. */
const resumeGuide = (type: GuideIndexDef): Route => {
  return () => GG.GuideUtil.GetTargetGuideViewById(type);
};

/** The windows around each kind of fight. */
export const fightWindows: Readonly<Partial<Record<FightType, FightWindows>>> = {
  [FightType.FBoss]: { closes: ['NewMapMain', 'fightBossInfoView'], exit: noteStageWin },
  [FightType.MyBoss]: { closes: ['BossMainPanel'], exit: unlessQuest(GuideIndexDef.GUIDE_60020, go(1029)) },
  [FightType.PublicBoss]: { closes: ['BossMainPanel'], exit: unlessQuest(GuideIndexDef.GUIDE_60030, go(1030)) },
  [FightType.VipBoss]: { closes: ['BossMainPanel'], exit: go(1031) },
  [FightType.Material]: {
    closes: ['FbLayer', 'MaterialFbPanel', 'AdvancedFbPanel'],
    exit: inOrder(materials, resumeGuide(GuideIndexDef.GUIDE_180002)),
  },
  [FightType.TreasureMap]: { closes: ['ZzLayer'], exit: inOrder(go(60060), resumeGuide(GuideIndexDef.GUIDE_60060)) },
  [FightType.HeavenFb]: { closes: ['ZzLayer'], exit: unlessQuest(GuideIndexDef.GUIDE_450001, go(60070)) },
  [FightType.CrossTeamFb]: { closes: ['FbLayer'], exit: unlessQuest(GuideIndexDef.GUIDE_130001, go(1034)) },
  [FightType.Activity]: { closes: ['ActivityGroupWin'], exit: activity(4039) },
  [FightType.GuildFb]: { closes: ['GangMainWin', 'GangFuBenPanel'], exit: go(1035) },
  [FightType.Escort]: {
    closes: ['DailyMainWin', 'QujingRecordWin', 'QujingMainPanel'],
    exit: show('QujingMainPanel', 'QujingPanel'),
  },
  [FightType.GuildBoss]: { closes: ['GangMainWin'], exit: go(1043) },
  [FightType.Arena]: {
    closes: ['UnparalledPromotPanle', 'ArenaWin'],
    exit: unlessQuest(GuideIndexDef.GUIDE_60040, go(1033)),
  },
  [FightType.ArenaKing]: { closes: ['UnparalledPromotPanle', 'ArenaWin'], exit: go(1036) },
  [FightType.ArenaWorld]: { closes: ['UnparalledPromotPanle', 'ArenaWin'], exit: show('ArenaWin', 'ArenaWorldPanel') },
  [FightType.JianMneGuan]: { closes: ['FbLayer', 'JianMenGuanMainPanel'], exit: open('JianMenGuanMainPanel') },
  [FightType.Decisive]: {
    closes: ['PlayerDetailsPanel', 'CityPlayerDetailsPanel', 'FriendMainPanel', 'ChatPanel'],
    exit: () => undefined,
  },
  [FightType.KFBoss]: { closes: [], exit: go(1044) },
  [FightType.GuildWar]: {
    closes: ['LMChallengeInfo', 'LMChallengeInfo2', 'LMWarAttackView', 'LMWarWin', 'GangMainWin'],
    exit: go(2020),
  },
  [FightType.Exp]: { closes: ['FbLayer', 'ExpFbPanel'], exit: go(80006) },
  [FightType.Qualifying]: { closes: ['ArenaWin', 'vlwsMainWin', 'vlwsMyRecordWin', 'vlwsRecordWin'], exit: go(1042) },
  [FightType.XuanShang]: { closes: ['DailyFomalhautMain', 'DailyMoreWin'], exit: open('DailyMoreWin') },
  [FightType.OrangePetFb]: { closes: ['KFCCMainPanel'], exit: go(1077) },
  [FightType.JunTuan]: { closes: [], exit: show('CropsMainPanel', 'CropsPanel') },
  [FightType.Wild]: { closes: ['WildFbPanel', 'FbLayer'], exit: open('WildFbPanel') },
  [FightType.CrossTowerTeamFb]: { closes: [], exit: go(1040) },
  [FightType.CrossBoss]: { closes: [], exit: go(80049) },
  [FightType.CropBoss]: { closes: [], exit: go(80039) },
  [FightType.RedCliff]: { closes: ['ZzLayer'], exit: show('ZzLayer', 'RedCliffMainPanel') },
  [FightType.Syqj]: { closes: ['FbLayer', 'SyqjFbPanel'], exit: open('SyqjFbPanel') },
  [FightType.King]: { closes: ['lmzbMapView'], exit: open('lmzbMapView') },
  [FightType.Gcld]: {
    closes: ['GcldCityWin', 'GcldMapWin', 'ZzLayer'],
    exit: inOrder(open('GcldMapWin'), open('GcldCityWin')),
  },
  [FightType.TaoFaMJ]: {
    closes: ['FbLayer', 'TaoFaMJWin', 'TaoFaMJChallengeWin'],
    exit: inOrder(open('TaoFaMJWin'), open('TaoFaMJChallengeWin')),
  },
  [FightType.SiShuiGuan]: { closes: ['FbLayer', 'SiShuiGuanWin'], exit: open('SiShuiGuanWin') },
  [FightType.ActivityBoss]: { closes: ['ActivityGroupWin'], exit: activity(4034) },
  [FightType.BookTower]: { closes: ['ZzLayer'], exit: show('ZzLayer', 'BookTowerPanel') },
  [FightType.NightBoss]: { closes: ['ZzLayer'], exit: show('ZzLayer', 'NightAttackPanel') },
  [FightType.NightPk]: { closes: ['ZzLayer', 'NightAttackRobPanle'], exit: show('ZzLayer', 'NightAttackPanel') },
  [FightType.Experience]: { closes: ['ActivityGroupWin', 'ExpriencePopPanel'], exit: activity(4035) },
  [FightType.Athletics]: { closes: ['ActivityGroupWin'], exit: activity(4036) },
  [FightType.ZhuanZhiTower]: { closes: ['ZzLayer'], exit: show('ZzLayer', 'ZhuanZhiTowerPanel') },
};
