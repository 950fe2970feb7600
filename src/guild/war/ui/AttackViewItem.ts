/*
 * Draws one member of the opposing guild as a row with rank, picture, name, power and remaining
 * stars, and a button that leads to the stronghold. dataChanged fills the parts from the row's
 * data and itemIndex, and the button hands the same two to openStronghold.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { rankBadge } from '../../../ui/widgets/small/RankBadge';
import type { WarMember } from '../GuildWarModel';
import { lmWarStarItem } from './LMWarStarItem';
import { openStronghold, strongholdPicture } from './openStronghold';
import { fromServer } from './warTexts';

export const width = 580;
const line = { wordWrap: false } as const;

const AttackViewItemSkin = skin(
  'AttackViewItemSkin',
  { width, height: 116 },
  image({ source: pictures.row, ...whole }),
  rankBadge('badge', { x: 12, verticalCenter: 0 }),
  image('buildImg', { width: 108, height: 90, x: 64, verticalCenter: 0 }),
  label('playerName', { look: 'heading', size: 22, x: 186, y: 12, maxWidth: 220, ...line }),
  label('power', { look: 'note', x: 186, y: 44, ...line }),
  lmWarStarItem('stars', { x: 184, y: 72 }),
  label('tips', { text: '已攻破', look: 'note', x: 318, y: 80, ...line }),
  button('btnChallenge', { label: '挑战', right: 14, verticalCenter: 0, width: 140, height: 60 }),
);

/** A stronghold of the opposing guild. */
export class AttackViewItem extends skinned(ItemRenderer<WarMember>, AttackViewItemSkin) {
  protected override addEvents(): void {
    // Data and index are read at the tap and not when the handler is added, so a row that has
    // since received another member opens that one.
    this.AddClick(this.btnChallenge, () => openStronghold(this.data, this.itemIndex + 1));
  }

  protected override dataChanged(): void {
    const { serverid, name, power = 0, curstar = 0 } = this.data;
    // The first row has itemIndex 0 and rank 1. The button passes the same number, so both have to
    // change together.
    this.badge.rank = this.itemIndex + 1;
    this.buildImg.source = strongholdPicture(this.data);
    this.playerName.text = fromServer(serverid, name);
    this.power.text = `战力：${CommonUtils.overLength(power)}`;
    this.stars.SetStarCount(curstar);
    // No stars left, or no number sent, counts as broken. The button stays visible even then.
    this.tips.visible = !curstar;
  }
}
