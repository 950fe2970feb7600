import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';

const TimeReadySkin = skin(
  'TimeReadySkin',
  { touchEnabled: false, touchChildren: false },
  label('lbTime', { look: 'title', size: 150, stroke: 8, horizontalCenter: 0, verticalCenter: -120 }),
);

/** Counts the last seconds before something begins. */
export class TimeReadyPanel extends skinned(BaseEuiView, TimeReadySkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  override readonly resumes = true;

  private _left = 0;
  private _whenOver: (() => void) | undefined;

  /** Opened again while it counts, it starts over. */
  override OnResume(seconds = 0, whenOver?: () => void): void {
    super.OnResume();
    this._left = seconds;
    this._whenOver = whenOver;
    this.AddTimer(1000, 0, this._tick);
    this._tick();
  }

  private _tick(): void {
    if (this._left < 1) {
      this.CloseSelf();
      this._whenOver?.();
      return;
    }
    this.lbTime.text = String(this._left--);
  }
}
