import { AllSkinMainPanel } from '../actor/skin/ui/AllSkinMainPanel';
import { ShiZhuanMainPanel } from '../actor/skin/ui/ShiZhuanMainPanel';
import { TitleMainPanel } from '../actor/skin/ui/TitleMainPanel';
import { ChangedRoleNamePanel } from '../actor/ui/ChangedRoleNamePanel';
import { ChangedRoleSexPanel } from '../actor/ui/ChangedRoleSexPanel';
import { CreateDefaultRoleView } from '../actor/ui/CreateDefaultRoleView';
import { RoleAttrsShowWin } from '../actor/ui/RoleAttrsShowWin';
import { RoleSkillUnlockPanel } from '../actor/ui/RoleSkillUnlockPanel';
import { RoleTipView } from '../actor/ui/RoleTipView';
import { RoleWin } from '../actor/ui/RoleWin';
import { MainHualunView } from '../fight/hud/MainHualunView';
import { FightInspirePanle } from '../fight/hud/side/FightInspirePanle';
import { FightShowAttrsWin } from '../fight/hud/side/FightShowAttrsWin';
import { BaguaSkillShowPanel } from '../fight/hud/splash/BaguaSkillShowPanel';
import { FightCrossingView } from '../fight/hud/splash/FightCrossingView';
import { HeJiEffectPanel } from '../fight/hud/splash/HeJiEffectPanel';
import { SkillImgShowPanel } from '../fight/hud/splash/SkillImgShowPanel';
import { WinEffect } from '../fight/hud/splash/WinEffect';
import { FubenTopPlanel } from '../fight/hud/top/FubenTopPlanel';
import { BossShellRewardsPanel } from '../fight/result/BossShellRewardsPanel';
import { CommonRewardsPanel } from '../fight/result/CommonRewardsPanel';
import { CropsFinishResultPanel } from '../fight/result/CropsFinishResultPanel';
import { CropsResultFailPanel } from '../fight/result/CropsResultFailPanel';
import { CrossResultWinPanel } from '../fight/result/CrossResultWinPanel';
import { GuildBossResultWin } from '../fight/result/GuildBossResultWin';
import { KFBossResultWin } from '../fight/result/KFBossResultWin';
import { PVPResultFailPanel } from '../fight/result/PVPResultFailPanel';
import { PVPResultSuccessPanel } from '../fight/result/PVPResultSuccessPanel';
import { ResultExpWinPanel } from '../fight/result/ResultExpWinPanel';
import { ResultFailPanel } from '../fight/result/ResultFailPanel';
import { ResultWinBarPanel } from '../fight/result/ResultWinBarPanel';
import { ResultWinNoStarPanel } from '../fight/result/ResultWinNoStarPanel';
import { ResultWinPanel } from '../fight/result/ResultWinPanel';
import { ResultBattleStatisticsWin } from '../fight/result/statistics/ResultBattleStatisticsWin';
import { WorldFinalResultPanel } from '../fight/result/WorldFinalResultPanel';
import { WorldResultPanel } from '../fight/result/WorldResultPanel';
import { GangMapSceneWin } from '../guild/ui/GangMapSceneWin';
import { FateMainPanel } from '../hud/ui/FateMainPanel';
import { FuncOpenPreview } from '../hud/ui/FuncOpenPreview';
import { GameCityPanel } from '../hud/ui/GameCityPanel';
import { GameSceneView } from '../hud/ui/GameSceneView';
import { MainBottomPanel } from '../hud/ui/MainBottomPanel';
import { MainSupensionPanel } from '../hud/ui/MainSupensionPanel';
import { MainTop2Panel } from '../hud/ui/MainTop2Panel';
import { MainTopPanel } from '../hud/ui/MainTopPanel';
import { NewMainCity } from '../hud/ui/NewMainCity';
import { PlayFunView } from '../hud/ui/PlayFunView';
import { StartStory } from '../hud/ui/StartStory';
import { TianJiangBox } from '../hud/ui/TianJiangBox';
import { ArenaPKResultPanel } from '../pvp/ui/ArenaPKResultPanel';
import { BaGuaPTipsPanel } from '../role_growth/ui/BaGuaPTipsPanel';
import { ComActAndAttrUp } from '../role_growth/ui/ComActAndAttrUp';
import { ChangeLinerWin } from '../scene/ui/ChangeLinerWin';
import type { PanelClass } from '../ui/framework/BaseView';
import { registerWindowClass } from '../ui/framework/windowClasses';
import type { WindowStatics } from '../ui/navigation/features';
import { BoostPowerView } from '../ui/tips/BoostPowerView';
import { CommonWarnPanel } from '../ui/tips/CommonWarnPanel';
import { FuncOpenTipsView } from '../ui/tips/FuncOpenTipsView';
import { GetRewardTips } from '../ui/tips/GetRewardTips';
import { RewardBoxTippanel } from '../ui/tips/RewardBoxTippanel';
import { ShopGoodsWarn } from '../ui/tips/ShopGoodsWarn';
import { TipsBestEquip } from '../ui/tips/TipsBestEquip';
import { TipsView } from '../ui/tips/TipsView';
import { TipView } from '../ui/tips/TipView';
import { WarnWin } from '../ui/tips/WarnWin';

/** Every window that is built. They are opened by these names, so nobody else needs to import them. */
const windows: Record<string, PanelClass> = {
  ChangeLinerWin,
  MainHualunView,
  FubenTopPlanel,
  FightInspirePanle,
  FightShowAttrsWin,
  BaguaSkillShowPanel,
  FightCrossingView,
  HeJiEffectPanel,
  SkillImgShowPanel,
  WinEffect,
  GameCityPanel,
  GameSceneView,
  MainBottomPanel,
  MainSupensionPanel,
  MainTop2Panel,
  MainTopPanel,
  PlayFunView,
  NewMainCity,
  FateMainPanel,
  FuncOpenPreview,
  StartStory,
  TianJiangBox,
  GangMapSceneWin,
  AllSkinMainPanel,
  ChangedRoleNamePanel,
  ChangedRoleSexPanel,
  CreateDefaultRoleView,
  RoleAttrsShowWin,
  RoleSkillUnlockPanel,
  RoleTipView,
  RoleWin,
  ShiZhuanMainPanel,
  TitleMainPanel,
  BaGuaPTipsPanel,
  TipsView,
  TipsBestEquip,
  BoostPowerView,
  FuncOpenTipsView,
  GetRewardTips,
  RewardBoxTippanel,
  ComActAndAttrUp,
  ShopGoodsWarn,
  TipView,
  CommonWarnPanel,
  WarnWin,
  BossShellRewardsPanel,
  CommonRewardsPanel,
  CropsFinishResultPanel,
  CropsResultFailPanel,
  CrossResultWinPanel,
  GuildBossResultWin,
  KFBossResultWin,
  PVPResultFailPanel,
  PVPResultSuccessPanel,
  ResultExpWinPanel,
  ResultFailPanel,
  ResultWinBarPanel,
  ResultWinNoStarPanel,
  ResultWinPanel,
  WorldFinalResultPanel,
  WorldResultPanel,
  ResultBattleStatisticsWin,
  ArenaPKResultPanel,
} satisfies Partial<WindowStatics> & Record<string, PanelClass>;

export function registerWindows(): void {
  for (const [name, cls] of Object.entries(windows)) registerWindowClass(name, cls);
}
