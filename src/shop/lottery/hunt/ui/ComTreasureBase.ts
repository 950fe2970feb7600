import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { huntSkin } from './huntSkins';
import { TreasurePage } from './TreasurePage';

const height = 390;

const ComTreasureSkin = huntSkin(
  'ComTreasureSkin',
  height,
  label({ text: '珍稀奖池', look: 'heading', x: 30, y: height + 28 }),
  scroller(
    { x: 30, y: height + 74, width: 660, height: 230 },
    gridList('list', { itemRenderer: ItemBaseNotName, columns: 6, gap: 22, padding: 4 }),
  ),
);

/** A treasure hunt with its prizes. */
export class ComTreasureBase extends skinned(TreasurePage, ComTreasureSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.item.setCallBack(this._tapReward, this);
  }

  override UpdateContent(): void {
    super.UpdateContent();
    this.list.dataProvider = this.pool.showitem ?? [];
  }

  /** Until it can be taken, a tap describes it. The icon drops its callback with each tap, so it is set again. */
  private _tapReward(): void {
    this.item.setCallBack(this._tapReward, this);
    if (this.progress.canTake) this.takeReward();
    else this.item.showDetail();
  }
}
