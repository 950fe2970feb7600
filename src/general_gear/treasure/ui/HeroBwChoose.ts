import { GG } from '../../../core/registry/GG';
import type { ItemData } from '../../../shared/items/ItemData';
import { choicePopup } from '../../../ui/widgets/lists/choicePopup';
import { PieceRow } from '../../equipment/ui/PieceRow';
import { HeroTreasureInfo } from '../HeroTreasureInfo';

const powerOf = (item: ItemData): number => HeroTreasureInfo.ofBag(item).power;

class HeroBwItem extends PieceRow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnTake.label = '佩戴';
  }

  protected override noteOn(item: ItemData): string {
    return `战力 : ${powerOf(item)}`;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.icon.setCallBack(this._describe, this);
  }

  /** Describes the treasure without its buttons. The icon drops its callback with each tap, so it is set again. */
  private _describe(): void {
    this.icon.setCallBack(this._describe, this);
    GG.ViewManager.open('HeroBwDetail', this.data, undefined, undefined, true);
  }

  protected override take({ handle }: ItemData): void {
    GG.HeroTreasureModel.SendHeroTreaUpOrDown(HeroBwChoose.zhenWeiId, HeroBwChoose.posId, handle);
    GG.ViewManager.close('HeroBwChoose');
  }
}

/** The treasures of the bag that can be worn in a slot, the strongest first. */
export class HeroBwChoose extends choicePopup('HeroBwChooseSkin', '宝物选择', HeroBwItem, '背包中没有已鉴定的宝物') {
  /** The slot and the place of the formation. */
  static posId = 0;
  static zhenWeiId = 0;

  override OnOpen(slot = 0, place = 0): void {
    super.OnOpen();
    HeroBwChoose.posId = slot;
    HeroBwChoose.zhenWeiId = place;
    this.offer(() => GG.HeroTreasureModel.treasuresInBag().sort((one, other) => powerOf(other) - powerOf(one)));
  }
}
