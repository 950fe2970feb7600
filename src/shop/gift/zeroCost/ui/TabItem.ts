/*
 * Draws the tab of one refundable gift. The red point follows from the gift's state in the model
 * when the row is set, and the picture is chosen whenever the skin state is worked out, since it
 * depends on both the row and the selection.
 */
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import type { FreeGiftRow } from '../tables';

const TabItemSkin = skin(
  'TabItemSkin',
  { width: 126, height: 64 },
  image('imgTitle', whole),
  redPoint({ right: 0, top: 0 }),
);

/** The tab of a gift. */
export class TabItem extends skinned(ItemRenderer<FreeGiftRow>, TabItemSkin) {
  protected override dataChanged(): void {
    // Places count from 0, gifts from 1.
    this.redPoint.visible = GG.ZeroPurchaseModel.DoOneReceive(this.itemIndex + 1);
    // A new row needs a new picture even if the selection stays the same.
    this.invalidateState();
  }

  protected override getSkinState(): string | undefined {
    const { titleicon } = this.data ?? {};
    // A `titleicon` of "a" shows "a" at rest and "a1" when selected.
    this.imgTitle.source = titleicon && this.selected ? `${titleicon}1` : titleicon;
    return super.getSkinState();
  }
}
