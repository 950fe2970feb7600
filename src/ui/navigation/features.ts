import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { UserFb } from '../../fb/campaign/UserFb';
import type { SevenDayThemeRule, TenYuanRmbGiftIconRule } from '../../hud/icons/rules/activities';
import type { GameMapType } from '../../scene/constants/GameMapType';
import type { NewActivityJumpAssist } from '../../shared/activities/NewActivityJumpAssist';

/** A hand that points at a control until it is tapped. */
export interface HandPointer {
  ShowHandGuide(window: unknown, target: DisplayObject, owner: unknown): void;
  OnClose(): void;
}

/** Classes of the features above this folder to which some ways lead. */
export interface Features {
  NewActivityJumpAssist: Pick<typeof NewActivityJumpAssist, 'IsActivityJump' | 'JumpToWin'>;
  UserFb: Pick<typeof UserFb, 'CheckFighting' | 'IsMaterialFb' | 'NowFb' | 'NowAdvancedFb'>;
  SevenDayThemeRule: Pick<typeof SevenDayThemeRule, 'OpenWin'>;
  TenYuanRmbGiftIconRule: Pick<typeof TenYuanRmbGiftIconRule, 'OpenTenYuanRmbGift'>;
  GuideHand: new () => HandPointer;
  GameScene: { GetMapType(): GameMapType; SetShowState(state: GameMapType): boolean };
}

/** The start of the client fills them in. */
export const features = {} as Features;
