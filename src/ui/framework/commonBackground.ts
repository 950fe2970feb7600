import { StageUtils } from '../../core/display/StageUtils';
import { DisplayEvent } from '../../engine/display/DisplayObject';
import { Image } from '../../engine/ui/Image';

let background: Image | undefined;

/** The picture behind all full windows, as high as the stage and hidden while none is open. */
export function GetComBg(): Image {
  if (background) return background;
  const image = new Image('tyzy_Bg1');
  const fill = () => {
    const height = StageUtils.ins().getHeight();
    image.height = height;
    image.width = (960 * height) / 1280;
    image.y = -StageUtils.ins().getUIStage().y;
  };
  image.visible = false;
  image.horizontalCenter = 0;
  fill();
  StageUtils.ins().getStage().addEventListener(DisplayEvent.RESIZE, fill);
  background = image;
  return image;
}
