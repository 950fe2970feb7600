import { getStage } from '../../../engine/display/Stage';
import { Ease, Tween } from '../../../engine/time/tween';
import type { Image } from '../../../engine/ui/Image';

const OUTSIDE = -700;
const SLIDE = 1000;

/** A picture that slides to the middle of the screen, and is gone when it is there. */
export class Banner {
  constructor(
    private readonly _image: Image,
    private readonly _width: number,
  ) {}

  /** Restarts a slide that is under way. */
  slide(onEnd?: () => void): void {
    const { _image: image } = this;
    this.stop();
    image.visible = true;
    image.x = OUTSIDE;
    Tween.get(image)
      .to({ x: Math.floor((getStage().stageWidth - this._width) / 2) }, SLIDE, Ease.backOut)
      .call(() => {
        image.visible = false;
        onEnd?.();
      });
  }

  stop(): void {
    Tween.removeTweens(this._image);
    this._image.visible = false;
  }
}
