import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { Group } from '../../../engine/ui/Group';
import type { Sproto } from '../../../net/schema';
import { PopupView } from '../../../ui/framework/PopupView';

export type Profile = Sproto['sc_show_other_player_request'];

/** About another player, and what one can do with him. Nothing shows, or can be tapped, until he is known. */
export abstract class PlayerCard extends PopupView {
  override readonly resumes = true;
  declare readonly gpCard: Group;

  private _profile: Profile = {};

  protected abstract show(profile: Profile): void;
  protected abstract showTies(follow: string, block: string): void;

  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.observe(MessageDef.PALYER_INFO, this._receive);
  }

  /** Also when the open card is to show somebody else. */
  override OnResume(id = 0): void {
    this._profile = { dbid: id };
    this.gpCard.visible = false;
    this.askEveryMinute(() => GG.PlayerInfoModel.sendOtherId(id));
  }

  /** Whom the card is about, whatever arrives. */
  protected get playerId(): number {
    return this._profile.dbid ?? 0;
  }

  protected get playerName(): string {
    return this._profile.name ?? '';
  }

  protected talk(): void {
    const { job, sex, name } = this._profile;
    GG.ViewManager.open('PlayerChatpanel', { id: this.playerId, job, sex, name });
    this.CloseSelf();
  }

  protected changeFollow(): void {
    const { FriendModel: model } = GG;
    if (model.isFriend(this.playerId)) model.sendDleFriend(this.playerId);
    else model.sendAddFriend(this.playerId);
  }

  protected changeBlock(): void {
    const { FriendModel: model } = GG;
    if (model.isBlacklist(this.playerId)) model.sendRemoveBlacklist(this.playerId);
    else model.sendAddBlacklist(this.playerId);
  }

  /** A practice fight. */
  protected onFightBut(): void {
    if (Deblocking.Check(DeblockingType.TYPE_122)) GG.bwqcModel.challenge(this.playerId);
  }

  /** The reply may belong to another window's request. */
  private _receive(profile: Profile): void {
    if (profile.dbid !== this.playerId) return;
    this._profile = profile;
    this.gpCard.visible = true;
    this.follow(this._show);
  }

  private _show(): void {
    this.show(this._profile);
    const { FriendModel: model } = GG;
    const follow = model.isFriend(this.playerId) ? '取消关注' : '关注';
    this.showTies(follow, model.isBlacklist(this.playerId) ? '取消拉黑' : '拉黑');
  }
}
