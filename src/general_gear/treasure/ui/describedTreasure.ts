import { GG } from '../../../core/registry/GG';
import { isBagItem, isTreasure, type KnownPiece } from '../../../ui/widgets/item/itemForms';
import { HeroTreasureInfo } from '../HeroTreasureInfo';

/** What is known of a treasure that is to be described. */
export interface Described {
  itemId: number;
  /** Only of one that is identified. */
  info?: HeroTreasureInfo;
  /** In the bag, of one that is to be identified. */
  unknownHandle?: number;
  /** A reward that nobody has yet. */
  isPreset?: boolean;
}

function presetOf(itemId: number, preset: number): HeroTreasureInfo {
  const { atter = [], baowuskillid = [], baowuzyskillid = 0 } = GG.Config.baowuDingConfig?.[preset] ?? {};
  const info = new HeroTreasureInfo();
  return Object.assign(info, { itemid: itemId, attrs: atter, skillIds: baowuskillid, campId: baowuzyskillid });
}

/** Takes something of the bag, a treasure that is worn, an entry of a reward, or an item's id. */
export function describedTreasure(data?: KnownPiece | number): Described {
  if (isBagItem(data)) {
    const { configID: itemId, handle } = data;
    return GG.HeroTreasureModel.IsIdentify(data)
      ? { itemId, info: HeroTreasureInfo.ofBag(data) }
      : { itemId, unknownHandle: handle };
  }
  if (isTreasure(data)) return { itemId: data.id, info: data };
  if (typeof data === 'number') return { itemId: data };
  const { id = 0, add } = data ?? {};
  return add ? { itemId: id, info: presetOf(id, add), isPreset: true } : { itemId: id };
}
