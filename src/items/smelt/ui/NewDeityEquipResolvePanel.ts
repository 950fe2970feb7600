import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { chosenPieces, remainsOfAll } from '../../../shared/items/decomposing';
import type { ItemData } from '../../../shared/items/ItemData';
import { ResolvePanel } from '../../../shared/items/ResolvePanel';
import { BagType } from '../../constants/BagType';
import { ITEM_QUALITY, ItemType } from '../../constants/itemKinds';

/** Decomposes the role's deity equipment. */
export class NewDeityEquipResolvePanel extends ResolvePanel {
  protected override _quaData: readonly number[] = [ITEM_QUALITY.RED_QUALITY];

  protected override _getBagListData(): readonly ItemData[] {
    return GG.UserBag.getItemListByItemType(BagType.DEITYEQUIP, ItemType.DEITY_EQUIP);
  }

  protected override _getAwardListData(): RewardEntry[] {
    return remainsOfAll([...chosenPieces.values()]);
  }

  /** Some pieces may have left the bag since they were shown. */
  protected override _sendResolvel(): void {
    const held = this._getBagListData();
    GG.UserEquip.sendSmeltEquip([...chosenPieces.values()].filter((piece) => held.includes(piece)));
  }
}

/** Decomposes the equipment of generals. */
export class GenerEquipResolvePanel extends NewDeityEquipResolvePanel {
  protected override _quaData = [1, 2, 3, 4, 5, 6];

  protected override _getBagListData(): readonly ItemData[] {
    return [ItemType.HERO_EQUIP, ItemType.HERO_TREASURE].flatMap((kind) =>
      GG.UserBag.getItemListByItemType(BagType.HERO_EQUIP, kind),
    );
  }
}
