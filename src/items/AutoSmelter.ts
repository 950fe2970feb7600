import { FuncOpenModel } from '../core/funcopen/FuncOpenModel';
import { SaveData } from '../core/funcopen/savedSettings';
import { GG } from '../core/registry/GG';
import { TimerManager } from '../core/timer/TimerManager';
import type { BagEquipment } from './BagEquipment';

/** Milliseconds after the last change of the bag, and between two requests. */
const pause = 1000;

/** Melts useless equipment when the bag is nearly full, if the player has switched that on. */
export class AutoSmelter {
  /** Handles of the last request; empty while nothing is being melted. */
  private _sent: readonly number[] = [];

  constructor(private readonly _bag: BagEquipment) {}

  /** To be called with every change of the bag. It is checked once the changes have ended. */
  watch(): void {
    TimerManager.ins().doTimer(pause, 1, this._begin, this);
  }

  private _begin(): void {
    if (!this._sent.length && this._bag.isNearlyFull()) this._melt();
  }

  /** Melts until nothing useless is left. Pieces that remain after a request were refused, so it stops then. */
  private _melt(): void {
    const isRefused = this._sent.some((handle) => this._bag.getItemDataByHandler(handle));
    const isWanted = !isRefused && FuncOpenModel.HasSaveData(SaveData.SAVE_BAG_RONG_LIAN);
    const pieces = isWanted ? this._bag.getOutEquips() : [];
    if (pieces.length && !this._sent.length) GG.UserTips.InfoTip('自动熔炼');
    this._sent = pieces.map(({ handle }) => handle);
    if (!GG.UserEquip.sendSmeltEquip(pieces)) return;
    TimerManager.ins().doTimer(pause, 1, this._melt, this);
  }
}
