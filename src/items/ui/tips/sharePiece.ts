import { GG } from '../../../core/registry/GG';
import type { ItemBaseData } from '../../../shared/items/ItemBaseData';

/** The chat's line about a piece of equipment, and the kind of link in it. */
const [pieceLine, equipLink] = [2, 5];

/** Only what lies in the bag or is worn can be shown to others. */
export const canShare = (piece: ItemBaseData | undefined): boolean => Boolean(piece?.itemConfig);

export function sharePiece(piece: ItemBaseData | undefined): void {
  if (!piece?.itemConfig) return;
  const { configID: value, itemConfig } = piece;
  GG.Chat.chatShareInfo(pieceLine, [{ type: equipLink, value, valueEx: itemConfig.subType }]);
}
