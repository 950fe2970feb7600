/*
 * Draws one reward for invitations and handles taps on it. The data pairs a config row with the
 * number of its kind, and the functions found under that number in invitationKinds tell whether
 * the reward is taken or ready and claim it.
 */
import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { type Invitation, invitationKinds } from './invitationKinds';

const InviteFriendAwardSkin = skin(
  'InviteFriendAwardSkin',
  { width: 110, height: 96 },
  itemBaseNotName('item', { horizontalCenter: 0, y: 0, touchEnabled: false, touchChildren: false }),
  image('imgGained', { source: 'tyzy_syicon_ylq', width: 100, height: 52, horizontalCenter: 0, y: 20 }),
  redPoint({ right: 2, top: -4 }),
);

/** A reward for invitations. A tap takes it, or says what is missing. */
export class InviteFriendAwardItem extends skinned(ItemRenderer<Invitation>, InviteFriendAwardSkin) {
  protected override dataChanged(): void {
    const { type, config } = this.data;
    const { isTaken, isReady } = invitationKinds[type]!;
    // The reward is a list, but the cell has room for one item, so only the first entry is shown.
    [this.item.data] = config.reward;
    this.imgGained.visible = isTaken(config.index);
    this.redPoint.visible = isReady(config.index);
  }

  protected override addEvents(): void {
    this.AddClick(this, () => {
      // Read at the tap, not when the handler is added, so a cell that has since been given
      // another reward acts on its current one.
      const { type, config } = this.data;
      const { isTaken, isReady, missing, take } = invitationKinds[type]!;
      if (isTaken(config.index)) return;
      if (isReady(config.index)) take(config.index);
      else GG.UserTips.showTips(missing);
    });
  }
}
