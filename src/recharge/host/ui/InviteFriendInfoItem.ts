/*
 * Draws an invited friend with head, name and level, or a free place that invites the next one.
 * showFriend does the drawing for any object with the right parts, so the popup for the first
 * friend uses it as well as the list cell here. The cell reports its taps under invitePage, which
 * InviteFriendWin shares, so both count as the same button.
 */
import { UpLoadDataCenter } from '../../../core/host/UpLoadDataCenter';
import { GG } from '../../../core/registry/GG';
import type { Image } from '../../../engine/ui/Image';
import type { Label } from '../../../engine/ui/Label';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { type PlayerHeadItem, playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';

/** By which the analytics know the window of the invitations and its buttons. */
export const invitePage = [10001, 'invite'] as const;

/**
 * Passed to SetHeadIcon where a friend's sex would go. It has to differ from 0, which stands in
 * for a friend whose sex is not given.
 */
const freePlace = -1;
const line = { horizontalCenter: 0, wordWrap: false, maxWidth: 130 } as const;

const InviteFriendInfoSkin = skin(
  'InviteFriendInfoSkin',
  { width: 136, height: 190 },
  playerHeadItem('playerHead', { horizontalCenter: 0, y: 0 }),
  image('imgInvite', { horizontalCenter: 0, y: 84 }),
  label('labName', { ...line, look: 'body', y: 126 }),
  label('labLevel', { ...line, look: 'note', y: 158 }),
);

/**
 * A skin that showFriend is to fill must use exactly these ids for its parts.
 */
interface FriendParts {
  playerHead: PlayerHeadItem;
  imgInvite: Image;
  labName: Label;
  labLevel: Label;
}

/** Shows a friend who came, or that his place is free. */
export function showFriend(parts: FriendParts, friend: Sproto['invited_friend'] | undefined | null, nameless = '') {
  parts.playerHead.SetHeadIcon(friend ? (friend.sex ?? 0) : freePlace);
  parts.imgInvite.source = friend ? 'ui_hyyq_an_yqhy2' : 'ui_hyyq_an_yqhy';
  // An empty name is replaced like a missing one. The list cell passes no substitute, so there the
  // name stays blank.
  parts.labName.text = friend ? friend.name || nameless : '';
  parts.labLevel.text = friend ? `等级: ${friend.level ?? 0}` : '';
}

/** An invited friend, or with null the place of the next one. */
export class InviteFriendInfoItem extends skinned(ItemRenderer<Sproto['invited_friend'] | null>, InviteFriendInfoSkin) {
  protected override dataChanged(): void {
    showFriend(this, this.data);
  }

  protected override addEvents(): void {
    this.AddClick(this, () => {
      // A place taken by a friend ignores taps.
      if (this.data) return;
      GG.InviteFriendModel.InviteFriend();
      UpLoadDataCenter.UploadClick(...invitePage);
    });
  }
}
