/*
 * Plays one clip twice and a second one once, scaled to the stage, and then closes; a clip that
 * fails counts as played, and after 3800 ms the view closes in any case.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { getStage } from '../../../engine/display/Stage';
import { group } from '../../../engine/ui/Group';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { ClipShow } from './ClipShow';

const LONGEST = 3800;
const MIDDLE = { x: 360, y: 640 };

const WinEffectSkin = skin(
  'WinEffectSkin',
  { touchEnabled: false, touchChildren: false },
  group('heJiEffect2', { x: 0, y: 0, width: 720, height: 1280 }),
);

/** Flashes over the whole screen when a battle is won. */
export class WinEffect extends skinned(BaseEuiView, WinEffectSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;
  private readonly _show = new ClipShow();

  override OnOpen(): void {
    this.AddTimer(LONGEST, 1, this.CloseSelf);
    this._play('shanping1', 2, () => this._play('shanping2', 1, () => this.CloseSelf()));
  }

  override OnClose(): void {
    this._show.clean();
  }

  private _play(name: string, times: number, onEnd: () => void): void {
    const begin: Parameters<ClipShow['play']>[1] = (clip) => {
      Object.assign(clip, MIDDLE);
      clip.loadFile(`${ResDataPath.ROOT_MOVIE}ui/${name}`, true, times, () => {
        const { stageWidth, stageHeight } = getStage();
        // The size is read in the load callback, and the larger ratio leaves no gap: a 360 by 640
        // clip on a 720 by 1440 stage is scaled by max(2, 2.25) = 2.25. The 1 avoids a division by
        // zero.
        clip.scaleX = clip.scaleY = Math.max(stageWidth / (clip.width || 1), stageHeight / (clip.height || 1));
      });
    };
    this._show.play(this.heJiEffect2, begin, onEnd);
  }
}
