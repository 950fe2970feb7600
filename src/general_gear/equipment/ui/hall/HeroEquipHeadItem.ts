import { Image } from '../../../../engine/ui/Image';
import { PlaceHead } from '../../../../shared/formation/PlaceHead';
import { generalOn } from './EquipmentHost';

export interface EquipmentPlace {
  place: number;
  isChosen: boolean;
  hasWork: boolean;
}

const half = 5;

/** Whoever stands on a place of the formation, marked by whether he fights or assists. */
export class HeroEquipHeadItem extends PlaceHead {
  private readonly _mark = this.addChild(new Image());

  protected override dataChanged(): void {
    const { place, isChosen, hasWork } = this.data as EquipmentPlace;
    const general = generalOn(place);
    this.showPlace(general, 0);
    this._mark.source = general ? (place < half ? 'ui_wjxt_zzhan1' : 'ui_wjxt_zzhan2') : '';
    this._mark.left = 5;
    this._mark.top = 40;
    this.imgChoose.visible = isChosen;
    this.redPoint.visible = general !== undefined && hasWork;
  }
}
