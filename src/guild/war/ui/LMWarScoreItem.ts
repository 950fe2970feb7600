/*
 * Draws a narrow row with the rank and name of a player, where the rank comes from the row's place
 * in the list and not from the data.
 */
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { rankBadge } from '../../../ui/widgets/small/RankBadge';
import type { WarRank } from '../GuildWarModel';

/**
 * The name starts at 50 and may take the remaining 146 of the 196.
 */
const LMWarScoreItemSkin = skin(
  'LMWarScoreItemSkin',
  { width: 196, height: 44 },
  rankBadge('badge', { x: 0 }),
  label('playerName', { x: 50, verticalCenter: 0, maxWidth: 146, wordWrap: false }),
);

/** One of the leading players. */
export class LMWarScoreItem extends skinned(ItemRenderer<WarRank>, LMWarScoreItemSkin) {
  protected override dataChanged(): void {
    this.badge.rank = this.itemIndex + 1;
    this.playerName.text = this.data.name;
  }
}
