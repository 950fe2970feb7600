/*
 * Gives the windows of the pass a common frame and look. A subclass puts passFrame into its skin,
 * which supplies the commonDialog and imgCorner that initUI then sets up. Further parts passed to
 * passFrame come after the frame's own.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import type { SkinNode } from '../../../engine/ui/skin';
import { commonDialog } from '../../../ui/framework/CommonDialog';
import { PagedPopup } from '../../../ui/framework/PagedPopup';
import { whole } from '../../../ui/framework/skinParts';
import { PropTabBarSeItem } from '../../../ui/framework/tabItems';

/** The frame around the pages of the pass; its title is a picture. */
export const passFrame = <C extends SkinNode[]>(...more: C) =>
  group(
    { width: 644, height: 920, horizontalCenter: 0, verticalCenter: -30 },
    commonDialog('commonDialog', whole),
    image('imgTitle', { horizontalCenter: 0, top: -6 }),
    image('imgCorner', { right: -20, bottom: -20, touchEnabled: false }),
    ...more,
  );

/** Base of the windows of the pass. */
export class PassWindow extends PagedPopup {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  /**
   * `declare` only tells the type. A plain field could be initialised to undefined and hide the
   * part that the skin supplies.
   */
  declare readonly imgCorner: { source: unknown };

  protected override initUI(): void {
    super.initUI();
    this.commonDialog.setTabItemSkin(PropTabBarSeItem);
    this.commonDialog.setImgBg('ui_zl_bg2');
    this.commonDialog.showReturnBtn(LocationProperty.SmallSys());
    // Season 1 is the exception; any other seasonId gets the corner picture.
    this.imgCorner.source = GG.ZhanLingModel.seasonId === 1 ? '' : 'ui_zl_zs';
  }
}
