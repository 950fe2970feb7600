import { ItemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { chosenPieces } from './decomposing';
import type { ItemData } from './ItemData';

/** A piece to mark with a tap, which therefore does not describe it. */
export class ResolveCell extends ItemBaseNotName {
  constructor() {
    super();
    this.destruct();
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.itemIcon.setImgFrameVisible(chosenPieces.has((this.data as ItemData | undefined)?.handle ?? 0));
  }
}
