import { GG } from '../../../core/registry/GG';
import type { ItemData } from '../../../shared/items/ItemData';
import { showItemDetails } from '../../../ui/widgets/item/itemDetails';
import { BagType } from '../../constants/BagType';
import { ItemType, ItemUseType as Use } from '../../constants/itemKinds';
import { useTerms } from '../../useArg';

/** Kinds of use that ask for a number. */
const counted: ReadonlySet<Use> = new Set([
  Use.TYPE01,
  Use.TYPE02,
  Use.TYPE03,
  Use.TYPE04,
  Use.TYPE05,
  Use.TYPE06,
  Use.TYPE08,
  Use.TYPE012,
  Use.TYPE014,
  Use.TYPE016,
]);

/** The tip tells that the item lies in the bag, and offers what can be done with it there. */
const fromBag = 1;

/** Opens what a tap on an item of the bag asks for. Answers false when that is the item's ordinary description. */
export function openFromBag(item: ItemData): boolean {
  const { configID, itemConfig, count } = item;
  const { type, useType, relationsys } = itemConfig;
  const windows = GG.ViewManager;
  if (type === ItemType.SOUL || type === ItemType.MW) return true;
  if (type === ItemType.HERO_EQUIP) windows.open('EquipComDetailedWin', configID, item);
  else if (type === ItemType.HERO_TREASURE) windows.open('HeroBwDetail', item);
  else if (isWaiting(item)) return false;
  else if (useType === Use.TYPE00) showItemDetails(configID, item, count, fromBag);
  else if (!counted.has(useType)) return false;
  else {
    const hasFigure = useType === Use.TYPE014 && relationsys > 0;
    const store = useType === Use.TYPE04 ? BagType.OTHTER : BagType.BOX;
    windows.open(hasFigure ? 'ItemUseModelTipsWin' : 'ItemUseTipsWin', store, configID);
  }
  return true;
}

/** What belongs to something that the player does not have yet can only be looked at. */
function isWaiting(item: ItemData): boolean {
  const { relatetype, relateid } = useTerms(item.itemConfig);
  return Boolean(relatetype && relateid) && !item.getCanbeUsed();
}
