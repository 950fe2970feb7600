import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import { addItems, smeltGroup } from '../../ui/widgets/item/itemSums';
import type { ItemData } from './ItemData';

/** What the player has marked in the decomposing window that is open, by handle. */
export const chosenPieces = new Map<number, ItemData>();

/** Everything up to a quality, the plainest first. */
export const upToQuality = (pieces: readonly ItemData[], quality: number): ItemData[] =>
  pieces
    .filter(({ itemConfig }) => itemConfig.quality <= quality)
    .sort((one, other) => one.itemConfig.quality - other.itemConfig.quality);

/** What becomes of one piece. */
export const remainsOf = (itemId: number): readonly RewardEntry[] =>
  GG.Config.SmeltConfig?.[smeltGroup(itemId)]?.cost ?? [];

export const remainsOfAll = (pieces: readonly ItemData[]): RewardEntry[] =>
  addItems(
    [],
    pieces.flatMap(({ configID }) => remainsOf(configID)),
  );
