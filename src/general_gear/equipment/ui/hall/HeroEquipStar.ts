import type { Attribute } from '../../../../core/attr/AttributeData';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import { sum } from '../../../../shared/growth/attributeSums';
import { starring } from '../../pieceSteps';
import { idOf } from '../../placeStrength';
import { PlaceGrowthPage } from './PlaceGrowthPage';

/** Gives stars to the pieces that can have them. */
export class HeroEquipStar extends PlaceGrowthPage {
  static override ICON = 'wj_sx';
  static override NAME = '升星';
  static override TITLE = '升星';
  static override OPENID = DeblockingType.TYPE_2007;

  protected override readonly unit = '星';
  protected override readonly lastLabel = '已满星';
  protected override readonly track = starring;

  override OnOpen(): void {
    super.OnOpen();
    this.step.text = '升星';
  }

  protected override canStep(place: number, slot: number): boolean {
    return GG.HeroEquipModel.CheckPosCanStar(place, slot);
  }

  protected override attributesAt(itemId: number, star: number): readonly Attribute[] {
    return GG.HeroEquipModel.GetAttrByStar(itemId, star);
  }

  protected override attributesOf(place: number): readonly Attribute[] {
    const pieces = GG.HeroEquipModel.GetHeroEquipData(place) ?? [];
    return sum(...pieces.map((piece) => this.attributesAt(idOf(piece), piece.item?.attrs?.star ?? 0)));
  }

  protected override tapStep(): void {
    const { battleId, placeId } = this.mContext;
    if (this.checkCost()) GG.HeroEquipModel.SendHeroEquipStar(battleId, placeId);
  }
}
