/*
 * Hands game classes and route functions to the navigation code through two shared places,
 * `features` and the routes of the view manager. Go-to ids that need them work only after
 * `connectRoutes` has run.
 */
import { GG } from '../core/registry/GG';
import { UserFb } from '../fb/campaign/UserFb';
import { GuideConst } from '../hud/guide/GuideConst';
import { SevenDayThemeRule, TenYuanRmbGiftIconRule } from '../hud/icons/rules/activities';
import { GameScene } from '../scene/map/GameScene';
import { NewActivityJumpAssist } from '../shared/activities/NewActivityJumpAssist';
import { GuideHand } from '../shared/screen/GuideHand';
import { type Features, features } from '../ui/navigation/features';
import { viewRoutes } from '../ui/navigation/UIViewUtil';

/** Lets go-to ids lead to windows and features. */
export function connectRoutes(): void {
  Object.assign(features, {
    GameScene,
    GuideHand,
    NewActivityJumpAssist,
    SevenDayThemeRule,
    TenYuanRmbGiftIconRule,
    UserFb,
  } satisfies Features);
  // Spreads into a new object, so `viewRoutes` itself is not changed by adding `afterOpen`.
  GG.ViewManager.routes = { ...viewRoutes, afterOpen: GuideConst.isHideGuideByOpne };
}
