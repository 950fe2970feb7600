/*
 * Draws the tab of one kind of invitations, with a picture whose name ends in 1 while selected and
 * in 2 otherwise.
 */
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { PictureTab } from '../../../ui/widgets/lists/PictureTab';
import { invitationKinds } from './invitationKinds';

const InviteFriendTabSkin = skin(
  'InviteFriendTabSkin',
  { width: 180, height: 60 },
  image('icon', whole),
  redPoint({ right: -2, top: -4 }),
);

/** The tab of one kind of invitations, whose number is its data. */
export class InviteFriendTabItem extends skinned(PictureTab<number>, InviteFriendTabSkin) {
  protected override dataChanged(): void {
    const kind = invitationKinds[this.data];
    if (kind) this.icon.source = `ui_hyyq_zi_${kind.picture}${this.selected ? 1 : 2}`;
    // Asked without an index, unlike in the award cells, because the tab stands for its whole
    // kind. A number without a kind gets no red point.
    this.redPoint.visible = kind?.isReady() ?? false;
  }
}
