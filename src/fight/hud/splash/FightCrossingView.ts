/*
 * Puts a dark backdrop over the screen and plays one clip on it, then closes when the clip
 * completes, fails to load or takes longer than five seconds.
 */
import { getStage } from '../../../engine/display/Stage';
import { skin, skinned } from '../../../engine/ui/skin';
import { Backdrop } from '../../../ui/framework/Backdrop';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { heightBeyondLayers, LayerManager } from '../../../ui/framework/LayerManager';
import { ClipShow } from './ClipShow';

const LONGEST = 5000;

/** Darkens everything while a clip leads over to another place. */
export class FightCrossingView extends skinned(BaseEuiView, skin('FightCrossingSkin', {})) {
  static override LAYER_LEVEL = LayerManager.UI_Tips;
  /** Begins a war of guilds. */
  static readonly START_MC = 'eff_ui_lianmeng_a';

  private readonly bg = this.addChild(new Backdrop('ui_tyzy_hd'));
  private readonly _show = new ClipShow();

  override OnOpen(effect: string = FightCrossingView.START_MC): void {
    const { stageWidth, stageHeight } = getStage();
    this.bg.width = stageWidth;
    this.AddTimer(LONGEST, 1, this.CloseSelf);
    this._show.play(
      this,
      (clip) => {
        clip.x = Math.floor(stageWidth / 2);
        // Centres the clip in the height that remains without heightBeyondLayers: 1280 with 80
        // beyond gives y 600.
        clip.y = Math.floor((stageHeight - heightBeyondLayers()) / 2);
        clip.loadUIEft(effect);
      },
      () => this.CloseSelf(),
    );
  }

  override OnClose(): void {
    // Cleaning also empties the list inside ClipShow, so a late event of the clip cannot call
    // CloseSelf again.
    this._show.clean();
  }
}
