import { UpLoadDataCenter } from '../../../core/host/UpLoadDataCenter';
import { GameServer } from '../../../core/time/GameServer';
import { PopupView } from '../../../ui/framework/PopupView';

/** Base of popups that report to the analytics how long they were open, and taps on their main button. */
export abstract class TrackedPopup extends PopupView {
  /** Names for the analytics; without them nothing is reported. */
  protected abstract readonly tracked: readonly [windowId: number, buttonId: string] | undefined;
  private _since = 0;

  override OnOpen(..._args: unknown[]): void {
    super.OnOpen();
    this._since = GameServer.serverTime;
  }

  override OnClose(): void {
    if (this.tracked) UpLoadDataCenter.UploadWindow(this.tracked[0], this._since);
  }

  protected trackClick(): void {
    if (this.tracked) UpLoadDataCenter.UploadClick(...this.tracked);
  }
}
