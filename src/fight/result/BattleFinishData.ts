import { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import type { WindowName } from '../../ui/framework/windows';

/** The record with which the server let the player into a battle. */
export type FightEntry = Sproto['enter_map_request'];

export class BUnitAction {
  /** Takes the reward of the boss. */
  SendGetBossReward(): void {
    GG.GameSocket.Rpc(C2sProtocol.cs_raid_get_boss_reward);
  }
}

/** How a battle ended, until its result was shown. */
export class BattleFinishData extends BUnitAction {
  ret = 0;
  isWin = false;
  /** Replaced by the kind of the running battle. */
  fightType = FightType.Scene;
  /** A closing dialogue came after the last blow: no slow motion then. */
  isAfterTalk = false;
  /** The battle that ended; undefined for a result without one. */
  entry: FightEntry | undefined;

  /** Shows the result. */
  DoExecute(): void {}

  /** Leaves the battle, unless the player has left it already: he may be in the next one. */
  protected exit(): void {
    if (this.isOfCurrentBattle()) GG.UserFb.sendExitFb();
  }

  protected isOfCurrentBattle(): boolean {
    const fight = GG.getFightModel();
    return Boolean(fight?.isInMap()) && fight!.fightInfo === this.entry;
  }

  /**
   * Opens the window of the result, which calls `onClose` once when it closes. Where there is no window to be seen, or
   * the next battle is on, that happens at once: no battle stays open, and no reward is lost. A result without a battle
   * is shown whatever is on.
   */
  protected show(window: WindowName, onClose: () => void, ...args: unknown[]): void {
    const isLate = this.entry && GG.getFightModel()?.isInMap() && !this.isOfCurrentBattle();
    if (isLate || !openAnew(window, ...args)) onClose();
  }
}

/** Opens a window anew. If it still shows an earlier result, that one is closed first, and its close action runs. */
export function openAnew(window: WindowName, ...args: unknown[]): boolean {
  GG.ViewManager.close(window);
  return Boolean(GG.ViewManager.open(window, ...args));
}
