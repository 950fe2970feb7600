import { FightType } from '../../battle/constants/FightType';
import type { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import { GG } from '../../core/registry/GG';
import type { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { GameMapChildType } from '../../ui/framework/mapHost';
import type { WindowName } from '../../ui/framework/windows';

/** A window that works for the map which is shown. */
interface MapWindow {
  updateCtl(ctl: FightCtrlInfo | undefined): void;
}

/** Windows beside the battle's own, by kind of battle. */
const battlePanels: readonly (readonly [WindowName, ...FightType[]])[] = [
  ['ExpBossP', FightType.Exp],
  ['WorldInPanel', FightType.WorldBoss],
  ['PublicInMapPanel', FightType.PublicBoss],
  ['CrossPublicInMapPanel', FightType.CrossPublicBoss],
  ['FbossInFightPanel', FightType.FBoss, FightType.HeavenFb, FightType.TreasureMap],
  ['GuildBossInPanel', FightType.GuildBoss],
  ['NmrqFightView', FightType.Nmrq],
];

const activityPanels: readonly (readonly [WindowName, FightType])[] = [
  ['GangMapSceneWin', FightType.Gang],
  ['WorldInMapPanel', FightType.WorldBoss],
  ['GuildBossRankPanel', FightType.GuildBoss],
  ['NmrqMapPanel', FightType.Nmrq],
];

/** Opens the windows that belong to a map, and closes those of the others. */
export class MapUIHandler {
  /** Without a context no map is shown. */
  checkUI(ctl: FightCtrlInfo | undefined, map: GameMapChildType): void {
    const isFight = map === GameMapChildType.Fight;
    const fightType = isFight ? (ctl?.dataCache.getFightType() ?? FightType.None) : FightType.None;
    const isActivity = map === GameMapChildType.Activity;
    const activityType = isActivity ? GG.ActivityCityModel.getMapType() : FightType.None;

    this._check('MainHualunView', true, ctl);
    this._check('FubenTopPlanel', isFight, ctl);
    for (const [name, ...types] of battlePanels) this.checkPanel(name, isFight && types.includes(fightType));
    for (const [name, type] of activityPanels) this.checkPanel(name, isActivity && type === activityType);
    this.checkPanel('NewMainCity', map === GameMapChildType.MainCity);
    GG.ViewManagerImpl.CheckMapViewUIState();
  }

  /** Answers the window while it is open. */
  checkPanel(name: WindowName, isWanted: boolean): BaseEuiView | undefined {
    const manager = GG.ViewManager;
    const isShown = manager.isShow(name);
    if (!isWanted) {
      if (isShown) manager.close(name);
      return undefined;
    }
    return isShown ? manager.getView(name) : manager.openEasy(name);
  }

  private _check(name: WindowName, isWanted: boolean, ctl: FightCtrlInfo | undefined): void {
    (this.checkPanel(name, isWanted) as (BaseEuiView & MapWindow) | undefined)?.updateCtl(ctl);
  }
}
