import type { RewardEntry } from '../../core/helpers/Util';
import { ask } from '../../core/registry/dialogs';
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

/** Whether a piece has grown: what that cost is lost when it is taken apart. */
function isTrained({ attrs }: ItemData): boolean {
  const { strengthen = 0, refine = 0, refinexp = 0, star = 0, starexp = 0, shengjie = 0 } = attrs ?? {};
  return Math.max(strengthen, refine) > 1 || refinexp + star + starexp + shengjie > 0;
}

/** Takes pieces apart. Before rare or trained ones go, the player is asked. */
export function decompose(pieces: readonly ItemData[], send: () => void, isRare = false): void {
  const hasTrained = pieces.some(isTrained);
  if (!isRare && !hasTrained) send();
  else {
    const text = `分解列表中存在${isRare ? '稀有品质' : '已培养的装备'}，是否确认分解`;
    ask({ text, onConfirm: send, canRefuse: true });
  }
}

/** What becomes of one piece. */
export const remainsOf = (itemId: number): readonly RewardEntry[] =>
  GG.Config.SmeltConfig?.[smeltGroup(itemId)]?.cost ?? [];

export const remainsOfAll = (pieces: readonly ItemData[]): RewardEntry[] =>
  addItems(
    [],
    pieces.flatMap(({ configID }) => remainsOf(configID)),
  );
