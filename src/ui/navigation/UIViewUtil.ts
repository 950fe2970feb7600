import { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import type { ViewRoutes } from '../framework/ViewManager';
import { features } from './features';
import { fightExits } from './fightExits';
import { questRoutes } from './questRoutes';
import { follow, STOP } from './Route';
import { routes } from './routes';

/** Leads the player to where a go-to id, a main quest or the end of a fight points. */
export class UIViewUtil {
  /** An id that a running activity claims leads there, whatever else it stands for. */
  static Open(id: number, param?: unknown): void {
    UIViewUtil._GotoView(id, param ?? null);
  }

  static _GotoView(id: number, param: unknown): void {
    if (features.NewActivityJumpAssist.IsActivityJump(id)) {
      features.NewActivityJumpAssist.JumpToWin(id);
      return;
    }
    const route = routes[id];
    if (!route) console.warn(`not def goto index => ${id}`);
    else if (follow(route, param) !== STOP) GG.ViewManager.close('ChatPanel');
  }

  static _TaskGotoView(type: number, value: unknown): void {
    const route = questRoutes[type];
    if (route) follow(route, value);
    else console.warn(`not def goto index => ${type}`);
  }

  /** A fight begins on its map: the player sees it, whatever window he is in. */
  static EnterFight(type: FightType): void {
    if (type > FightType.Scene) GG.ViewManager.closePartPanel();
  }

  /** Back to where the fight was begun. */
  static ExitFight(type: FightType, isWin: boolean): void {
    const exit = fightExits[type];
    if (exit) follow(exit, isWin);
  }
}

/** For the window manager. */
export const viewRoutes: ViewRoutes = {
  Guide: UIViewUtil.Open,
  TaskGuide: UIViewUtil._TaskGotoView,
  EnterFight: UIViewUtil.EnterFight,
  ExitFight: UIViewUtil.ExitFight,
};
