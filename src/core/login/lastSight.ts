import { Bitmap } from '../../engine/display/Bitmap';
import { snapshot } from '../../engine/display/pixels';
import { getStage } from '../../engine/display/Stage';
import { Tween } from '../../engine/time/tween';
import { StageUtils } from '../display/StageUtils';
import { whenSeen } from '../host/launcher';

const fade = 250;

/** Keeps all windows in the picture as they are, and takes their taps, until there is something else to see. */
export function holdLastSight(): void {
  const stage = getStage();
  const windows = StageUtils.ins().getUIStage();
  const texture = snapshot(windows, stage.stageWidth, stage.stageHeight);
  const picture = stage.addChild(new Bitmap(texture));
  picture.touchEnabled = true;
  picture.y = windows.y;
  const remove = () => {
    picture.removeFromParent();
    texture.dispose();
  };
  whenSeen(() => void Tween.get(picture).to({ alpha: 0 }, fade).call(remove));
}
