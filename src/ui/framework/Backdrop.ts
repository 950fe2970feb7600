import { StageUtils } from '../../core/display/StageUtils';
import { DisplayEvent } from '../../engine/display/DisplayObject';
import { Image } from '../../engine/ui/Image';
import { part } from '../../engine/ui/skin';
import { heightBeyondLayers } from './LayerManager';

/** A picture that fills the page behind a window: layers end before the edges of a high page, a backdrop does not. */
export class Backdrop extends Image {
  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.horizontalCenter = 0;
    this._fit();
    this.stage?.addEventListener(DisplayEvent.RESIZE, this._fit, this);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    StageUtils.ins().getStage().removeEventListener(DisplayEvent.RESIZE, this._fit, this);
  }

  /** Keeps its shape; what does not fit lies beside the page. */
  protected override measure(): void {
    const { texture, height } = this;
    if (texture) this.setMeasuredSize((texture.width * height) / texture.height, height);
  }

  private _fit(): void {
    const beyond = heightBeyondLayers();
    this.y = -beyond;
    this.height = StageUtils.ins().getHeight() + beyond;
  }
}

/** For the skins of windows that fill their layer: `backdrop('imgBg', { source: 'ui_cj_map' })`. */
export const backdrop = part(Backdrop);
