import { column, group } from '../../engine/ui/Group';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../engine/ui/skin';
import { BaseEuiView } from './BaseEuiView';
import { type CommonDialog, commonDialog } from './CommonDialog';
import { LayerManager } from './LayerManager';
import { whole } from './skinParts';

interface PopupLook {
  /** Of the frame; the content has 64 less. */
  width?: number;
  /** Without it the popup is as high as its content. */
  height?: number;
  title?: string;
  gap?: number;
}

/**
 * The skin of a popup: its frame, and the content one below the other and centred.
 *
 *   const GiftSkin = popupSkin('GiftSkin', { title: '礼包' }, label('lbText'), button('btnTake', { label: '领取' }));
 *   class GiftWin extends skinned(PopupView, GiftSkin) {}
 */
export function popupSkin<C extends SkinNode[]>(
  name: string,
  { width = 620, height, title = '', gap = 24 }: PopupLook,
  ...content: C
): Skin<{ commonDialog: CommonDialog } & PartsOf<C>> {
  const frame = commonDialog('commonDialog', { title, ...whole });
  const inner = column({ left: 32, right: 32, top: 72, bottom: 32, gap, align: 'center' }, ...content);
  const size = height === undefined ? { width } : { width, height };
  return skin(name, {}, group({ ...size, horizontalCenter: 0, verticalCenter: 0 }, frame, inner)) as Skin<
    { commonDialog: CommonDialog } & PartsOf<C>
  >;
}

/** Base of popups without tabs. They close by their cross and by a tap beside them. */
export class PopupView extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  declare commonDialog: CommonDialog;
  override readonly isDialog = true;

  override OnOpen(..._args: unknown[]): void {
    this.commonDialog.OnAdded(this);
  }
}
