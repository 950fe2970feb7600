/*
 * Remembers for which place and slot a popup was opened and looks up the piece there each time it
 * is asked for, instead of keeping it. Place and slot have to be set before anything is drawn,
 * since the lookup depends on both.
 */
import { GG } from '../../../core/registry/GG';
import { PopupView } from '../../../ui/framework/PopupView';
import type { ItemIcon } from '../../../ui/widgets/item/ItemIcon';
import { idOf, type WornPiece } from '../placeStrength';

/** Base of popups about one piece that is worn on a place of the formation. */
export abstract class WornPiecePopup extends PopupView {
  declare readonly icon: ItemIcon;
  protected position = 0;
  protected slot = 0;

  override OnOpen(position = 0, slot = 0): void {
    super.OnOpen();
    this.position = position;
    this.slot = slot;
    this.follow(this.showPiece);
  }

  protected get piece(): WornPiece {
    // An empty slot answers an empty object, so showPiece falls back to 0 for both attributes.
    return GG.HeroEquipModel.GetHeroEquipPosData(this.position, this.slot) ?? {};
  }

  protected showPiece(): void {
    const { zhenying = 0, shengjie = 0 } = this.piece.item?.attrs ?? {};
    this.icon.SetItemId(idOf(this.piece));
    this.icon.setEquipCampAndAwake(zhenying, shengjie);
  }
}
