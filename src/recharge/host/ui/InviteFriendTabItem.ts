import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { invitationKinds } from './invitationKinds';

const InviteFriendTabSkin = skin(
  'InviteFriendTabSkin',
  { width: 180, height: 60 },
  image('icon', whole),
  redPoint({ right: -2, top: -4 }),
);

/** The tab of one kind of invitations, whose number is its data. */
export class InviteFriendTabItem extends skinned(ItemRenderer<number>, InviteFriendTabSkin) {
  override get selected(): boolean {
    return super.selected;
  }
  override set selected(value: boolean) {
    super.selected = value;
    this._showPicture();
  }

  protected override dataChanged(): void {
    this._showPicture();
    this.redPoint.visible = invitationKinds[this.data]?.isReady() ?? false;
  }

  private _showPicture(): void {
    const { picture } = invitationKinds[this.data] ?? {};
    if (picture) this.icon.source = `ui_hyyq_zi_${picture}${this.selected ? 1 : 2}`;
  }
}
