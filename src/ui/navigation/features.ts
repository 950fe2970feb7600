import type { NewActivityJumpAssist } from '../../activity/NewActivityJumpAssist';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { UserFb } from '../../fb/campaign/UserFb';
import type { SevenDayThemeRule, TenYuanRmbGiftIconRule } from '../../hud/icons/rules/activities';
import type { GameMapType } from '../../scene/constants/GameMapType';
import { findWindow } from '../framework/windowClasses';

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

/**
 * Windows and pages that are opened in a way of their own, or that are told or asked something first. Their classes
 * take the types from here: `static open: WindowStatics['ShopLayer']['open'] = ...`.
 */
export interface WindowStatics {
  ShopLayer: { open(shopTypes: readonly number[]): void };
  ComTreasureBaseMainWin: { open(kinds: readonly number[]): void };
  KFCCMainPanel: { OpenWin(tab: string, byParam: boolean): void };
  ForgeMainPanel: { forgeType: number };
  /** `goLevel`: the level of the boss that the page begins with, 0 for any. */
  PublicBossPanel: { goLevel: number };
  KaiFuJiJieRankPanel: { IsShowTar(): boolean };
  DailyLeiChongPanel: { IsShowTar(): boolean; isFromLeiChong: boolean };
  LianXuRechargePanel: { IsShowTar(): boolean; isFormLianXuRecharge: boolean };
  TotalRechargePanel: { IsShowTar(): boolean; isFormTotalRecharge: boolean };
}

export function windowStatics<Name extends keyof WindowStatics>(name: Name): WindowStatics[Name] {
  return findWindow(name) as unknown as WindowStatics[Name];
}
