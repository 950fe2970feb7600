import { NewActivityJumpAssist } from '../activity/NewActivityJumpAssist';
import { GG } from '../core/registry/GG';
import { UserFb } from '../fb/campaign/UserFb';
import { FightGuideConfig } from '../hud/FightGuideConfig';
import { GuideConst } from '../hud/guide/GuideConst';
import { GuideHand } from '../hud/guide/GuideHand';
import { SevenDayThemeRule, TenYuanRmbGiftIconRule } from '../hud/icons/rules/activities';
import { GameScene } from '../scene/map/GameScene';
import { setFeatures } from '../ui/navigation/features';
import { viewRoutes } from '../ui/navigation/UIViewUtil';

/** Lets go-to ids lead to windows and features. */
export function connectRoutes(): void {
  setFeatures({
    FightGuideConfig,
    GameScene,
    GuideHand,
    GuideUtil: GG.GuideUtil,
    NewActivityJumpAssist,
    SevenDayThemeRule,
    TenYuanRmbGiftIconRule,
    UserFb,
  });
  GG.ViewManager.routes = { ...viewRoutes, afterOpen: GuideConst.isHideGuideByOpne };
}
