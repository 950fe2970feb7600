/*
 * Lays out one row of the war ranking and fills it from a `WarRank`. In a list, `dataChanged`
 * takes the row's data and its place and hands both to `show`. A view that holds the row through
 * `lmWarRankItem` can call `show` itself with a rank of its own choice, so everything that is
 * drawn from the data goes through that one method.
 */
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { rankBadge } from '../../../ui/widgets/small/RankBadge';
import type { WarRank } from '../GuildWarModel';

export const width = 600;
const line = { verticalCenter: 0, wordWrap: false } as const;

const LMWarRankItemSkin = skin(
  'LMWarRankItemSkin',
  { width, height: 84 },
  image('background', { source: pictures.row, ...whole }),
  rankBadge('badge', { x: 16, verticalCenter: 0 }),
  playerHeadItem('playerHead', { x: 76, verticalCenter: 0, scaleX: 0.75, scaleY: 0.75 }),
  label('playerName', { x: 162, y: 16, maxWidth: 200, wordWrap: false }),
  label('level', { look: 'note', x: 162, y: 46, wordWrap: false }),
  row(
    { x: 380, gap: 4, align: 'center', verticalCenter: 0 },
    image({ source: 'ui_lmz_xing', width: 28, height: 28 }),
    label('starCount', { look: 'outlined', wordWrap: false }),
  ),
  label('score', { look: 'heading', size: 22, right: 20, ...line }),
);

/** A player of the ranking. */
export class LMWarRankItem extends skinned(ItemRenderer<WarRank>, LMWarRankItemSkin) {
  protected override dataChanged(): void {
    // `itemIndex` counts from 0 and ranks from 1, so the third row, with index 2, gets badge 3.
    this.show(this.data, this.itemIndex + 1);
  }

  /** 0 as the rank of a player who is not in the ranking. */
  show({ sex = 0, level = 0, name, winstar = 0, winscore = 0 }: WarRank, rank: number): void {
    // Fields that are undefined have become 0 by now, but `name` has no such default and is passed
    // on as it came.
    this.badge.rank = rank;
    this.playerHead.SetHeadInfo(sex);
    this.playerName.text = name;
    this.level.text = `Lv.${level}`;
    this.starCount.text = winstar;
    this.score.text = winscore;
  }
}

export const lmWarRankItem = part(LMWarRankItem);
