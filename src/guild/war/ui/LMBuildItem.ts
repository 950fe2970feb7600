/*
 * Draws one stronghold as a picture with a rank badge, its owner's name and power, and opens it on
 * a tap. The data carries the member, the rank and the side, and the tap hands the same three
 * values to openStronghold.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { Color } from '../../../ui/widgets/Color';
import { rankBadge } from '../../../ui/widgets/small/RankBadge';
import type { WarMember } from '../GuildWarModel';
import { openStronghold, strongholdPicture } from './openStronghold';
import { fromServer, inColor } from './warTexts';

export interface Stronghold {
  member: WarMember;
  /** Its place among those of the guild. */
  rank: number;
  isMyGuild: boolean;
}

const line = { look: 'number', horizontalCenter: 0, wordWrap: false } as const;

/**
 * With touchChildren off, a tap on the picture or a label counts as a tap on the item itself,
 * which is where the click handler sits.
 */
const LMBuildItemSkin = skin(
  'LMBuildItemSkin',
  { width: 224, height: 170, touchEnabled: true, touchChildren: false },
  image('buildImg', { width: 144, height: 120, horizontalCenter: 0, y: 0 }),
  rankBadge('badge', { x: 16, y: 8 }),
  label('playerName', { ...line, y: 120, maxWidth: 220 }),
  label('power', { ...line, y: 146 }),
);

/** The stronghold of a member. */
export class LMBuildItem extends skinned(ItemRenderer<Stronghold | undefined>, LMBuildItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, () => {
      // Reads the data at the time of the tap, so the handler stays right when the item is given
      // another stronghold.
      if (this.data) openStronghold(this.data.member, this.data.rank, this.data.isMyGuild);
    });
  }

  protected override dataChanged(): void {
    // Undefined data is allowed and hides the whole item, so an owner can clear a fixed place, as
    // LMWarOpen does for an empty guild.
    this.visible = this.data !== undefined;
    if (!this.data) return;
    const { member, rank } = this.data;
    this.buildImg.source = strongholdPicture(member);
    this.badge.rank = rank;
    this.playerName.textFlow = [inColor(fromServer(member.serverid), Color.Gold), { text: member.name ?? '' }];
    this.power.text = `战力：${CommonUtils.overLength(member.power ?? 0)}`;
  }
}

export const lmBuildItem = part(LMBuildItem);
