/*
 * Offers the pieces of the bag that fit one slot and sends the tapped one off to be worn on a
 * place of the formation. Opening stores slot and place in static fields of the popup, and the
 * rows, which hold no link to it, read them there at the tap.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import { GG } from '../../../core/registry/GG';
import { UserBag } from '../../../items/UserBag';
import type { ItemData } from '../../../shared/items/ItemData';
import { choicePopup } from '../../../ui/widgets/lists/choicePopup';
import { PieceRow } from './PieceRow';

class HeroEquipItem extends PieceRow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnTake.label = '佩戴';
  }

  protected override noteOn({ configID }: ItemData): string {
    return `基础战力 : ${ItemConfig.CalcAttrScoreValue(GG.HeroEquipModel.GetHeroEquipBaseAttr(configID))}`;
  }

  protected override take({ handle }: ItemData): void {
    // The order is place, handle, slot. The handle names this one piece of the bag; the detail
    // panel passes 0 there to take a piece off.
    GG.HeroEquipModel.SendHeroEquipUpOrDown(HeroEquipChoose.battleId, handle, HeroEquipChoose.posId);
    GG.ViewManager.close('HeroEquipChoose');
  }
}

/** What the bag has for a slot on a place of the formation. */
export class HeroEquipChoose extends choicePopup('HeroEquipChooseSkin', '装备选择', HeroEquipItem, '暂无装备可佩带') {
  /** The slot and the place. */
  static posId = 0;
  static battleId = 0;

  override OnOpen(slot = 0, place = 0): void {
    super.OnOpen();
    HeroEquipChoose.posId = slot;
    HeroEquipChoose.battleId = place;
    this.offer(() => UserBag.getHeroPartEquip(slot));
  }
}
