import { LocationProperty } from '../../core/host/LocationProperty';
import { type Button, button } from '../../engine/ui/Button';
import { type Group, group } from '../../engine/ui/Group';
import type { Image } from '../../engine/ui/Image';
import { image } from '../../engine/ui/parts';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../engine/ui/skin';
import { BaseEuiView } from './BaseEuiView';
import { LayerManager } from './LayerManager';
import { shade, whole } from './skinParts';

interface PosterParts {
  backdrop: Group;
  imgBg: Image;
  btnClose: Button;
}

/** The skin of a popup that is a picture of any shape, with its content in places of its own. */
export function posterSkin<C extends SkinNode[]>(
  name: string,
  { source, ...size }: { width: number; height: number; source?: string },
  ...content: C
): Skin<PosterParts & PartsOf<C>> {
  return skin(
    name,
    {},
    group('backdrop', { ...whole, touchEnabled: true }, shade(0.65)),
    group(
      { ...size, horizontalCenter: 0, verticalCenter: 0 },
      image('imgBg', { source, ...whole, touchEnabled: true }),
      ...content,
      button('btnClose', { skinName: 'CloseButtonSkin', right: 10, top: 10 }),
    ),
  ) as never;
}

/** Base of such popups. They close by their cross and by a tap beside what is drawn. */
export class PosterPopup extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  declare readonly backdrop: Group;
  declare readonly imgBg: Image;
  declare readonly btnClose: Button;

  override OnOpen(..._args: unknown[]): void {
    // There the whole rectangle counts: it is easier to hit.
    this.imgBg.pixelHitTest = !LocationProperty.SmallSys();
    this.AddClick(this.backdrop, this.CloseSelf);
    this.btnClose.isClose = true;
    this.AddClick(this.btnClose, this.CloseSelf);
  }
}
