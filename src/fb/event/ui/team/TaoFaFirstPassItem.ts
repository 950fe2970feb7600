/*
 * Draws one player of a first pass, as a head with the name below. TaoFaFirstPassPanel uses it for
 * its row of members.
 */
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { playerHeadItem } from '../../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';

const TaoFaFirstPassItemSkin = skin(
  'TaoFaFirstPassItemSkin',
  { width: 168, height: 138 },
  playerHeadItem('head', { horizontalCenter: 0, y: 0 }),
  label('lbName', { look: 'number', horizontalCenter: 0, y: 106, maxWidth: 164, wordWrap: false }),
);

/** One of those who passed a stage before everybody else. */
export class TaoFaFirstPassItem extends skinned(
  ItemRenderer<Sproto['eightyOneHard_player_info']>,
  TaoFaFirstPassItemSkin,
) {
  protected override dataChanged(): void {
    // Name and sex have defaults, but headid has none, so SetHeadInfo receives undefined when the
    // server leaves it out.
    const { name = '', sex = 0, headid } = this.data;
    this.head.SetHeadInfo(sex, headid);
    this.lbName.text = name;
  }
}
