import { ActNoticeType } from '../../activity/constants/ActNoticeType';
import { FightType } from '../../battle/constants/FightType';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import type { ForgeType } from '../../items/constants/ForgeType';
import { ActivityMapCode } from '../../scene/constants/ActivityMapCode';
import { GameMapType } from '../../scene/constants/GameMapType';
import { classNamed } from '../framework/windowClasses';
import type { WindowName } from '../framework/windows';
import { features } from './features';
import { follow, open, type Route, STOP, show, toast, unlocked } from './Route';

/** Ways that lead somewhere only in some cases, or not by opening a window. */

/** The forge, ready for one of its works. */
export const forge = (type: ForgeType): Route => {
  return () => {
    classNamed('ForgeMainPanel').forgeType = type;
    return follow(show('RoleWin', 'ForgeMainPanel'));
  };
};

export const shop = (...types: number[]): Route => {
  return () => classNamed('ShopLayer').open(types);
};

export const treasures = (kind: number): Route => {
  return () => classNamed('ComTreasureBaseMainWin').open([kind]);
};

/** A fixed tab of the events at a server's opening. */
export const openingEvents = (tab: string): Route => {
  return () => classNamed('KFCCMainPanel').OpenWin(tab, false);
};

/** Opens the window only if the player has the item that it uses up. */
export const withItem = (itemId: number, window: WindowName): Route => {
  return () => GG.UserBag.GetCount(itemId) > 0 && follow(show(window));
};

export const inGuild = (inside: Route, outside: Route): Route => {
  return () => follow(GG.actorModel.HasGuild() ? inside : outside);
};

export const dailyRank = (page: 'KaiFuJiJieRankPanel' | 'DailyLeiChongPanel'): Route => {
  return () => follow(classNamed(page).IsShowTar() ? show('DailyRankMainWin', page) : toast('活动已结束'));
};

export function generals(): unknown {
  return follow(open(GG.GeneralModel.CheckHaveBattle() ? 'GeneralZhenRongMainWin' : 'GeneralFormationPanel'));
}

export const generalGems = unlocked(2141, () => {
  const general = GG.GeneralModel.GetHasGeneralInfo();
  return general && follow(show('GeneralMainInfoWin', 'GeneralGemPanel', 0, general));
});

export function quiz(): unknown {
  if (!GG.AnswerController.bOpenAnswer()) return GG.UserTips.showTips('活动未开启');
  if (GG.AnswerController.joinTime > 0) return GG.UserTips.showTips('次数不足');
  return follow(show('AnswerLayer', 'AnswerPanel'));
}

/** Back to the map of an event, for whoever is on it and looks at the city. Answers whether he is. */
function returnToMap(type: FightType): boolean {
  const isThere = GG.ActivityCityModel.getMapType() === type;
  if (isThere) features.GameScene.SetShowState(GameMapType.Fight);
  return isThere;
}

export function worldBoss(): unknown {
  if (returnToMap(FightType.WorldBoss)) return STOP;
  if (!GG.ActivityModel.CheckAcitvityOpen(ActNoticeType.worldBoss)) return stop('活动未开启');
  return features.UserFb.CheckFighting() && GG.UserFb._JoinWorld();
}

/** Nothing opens yet, but the player learns whether it would. */
export function guard(): unknown {
  if (!GG.ActivityModel.CheckAcitvityOpen(ActNoticeType.guardDou)) return stop('活动未开启');
  return Deblocking.Check(1027);
}

/** The city in which players see each other walk. */
export function streets(): unknown {
  const { GameScene } = features;
  GG.ViewManager.closePartPanel();
  return GameScene.GetMapType() !== GameMapType.City && GameScene.SetShowState(GameMapType.City);
}

export function fallingBoxes(): unknown {
  return GG.CityModel.BoxActState === 1 ? streets() : stop('活动未开启');
}

export function guildMap(): unknown {
  if (!features.UserFb.CheckFighting()) return STOP;
  if (!GG.actorModel.HasGuild()) return stop('您还没有加入联盟');
  GG.ViewManager.close('DailyMainWin');
  if (returnToMap(FightType.Gang)) return undefined;
  GG.ActivityCityModel.leave();
  return GG.ActivityCityModel.enterGang(ActivityMapCode.Gang);
}

export function grainRobbing(): unknown {
  const guild = GG.GangModel;
  if (!guild.cropsState) return GG.UserTips.showTips('活动未开启');
  if (!guild.HasGang()) return stop('您还没有加入联盟');
  const enter = unlocked(1080, show('CropsMainPanel', 'CropsPanel'));
  return guild.SendCropsInfo(() => follow(guild.cropsJoin ? enter : toast('本联盟未加入此次活动')));
}

export function conquest(): unknown {
  if (!GG.ViewManager.isShow('GcldMapWin')) return GG.GcldModel.SendEnter();
  GG.ViewManager.close('ShopLayer');
  return STOP;
}

export function serverArena(): unknown {
  return Deblocking.Check(43) ? follow(show('vlwsMainWin', 'vlwsMainPanel')) : STOP;
}

export function invasion(): unknown {
  const { openTime, endTime } = GG.NmrqModel;
  const now = GameServer.serverTime;
  return now >= openTime && now < endTime ? GG.NmrqModel.SendJoinMap() : GG.UserTips.showTips('活动暂未开启');
}

/** Several arguments come as a list. */
export function lifelongCard(param: unknown): unknown {
  const args = Array.isArray(param) ? param : [param];
  return follow(show('FuliWin', 'FuliLifeLongMainPanel', ...args));
}

export function generalTarget(): unknown {
  const isOpen = !LocationProperty.UnRecharge() && GG.NewActivityModel.GetActivityDataByType(74)?.isOpenActivity();
  return isOpen ? follow(open('HeroTargetGift')) : STOP;
}

function stop(text: string): typeof STOP {
  GG.UserTips.showTips(text);
  return STOP;
}
