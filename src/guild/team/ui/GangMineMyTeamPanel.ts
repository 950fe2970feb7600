/*
 * Shows the members of the player's team and lets its leader set the power needed to join, recruit
 * and send members away. All reads and requests go through the model getter, so a subclass can
 * show another kind of team by replacing it. The followed _showTeam refreshes the rows on every
 * change of the team and closes the window once there are no members.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import type { TeamBaseModel } from '../../../pvp/team/TeamBaseModel';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { GangMineTeamRoleItem, onlyLevel } from './GangMineTeamRoleItem';

const GangMineMyTeamPanelSkin = popupSkin(
  'GangMineMyTeamPanelSkin',
  { title: '组队成员', gap: 18 },
  list('roles', { itemRenderer: GangMineTeamRoleItem, gap: 6, height: 324 }),
  row(
    { gap: 14, align: 'center' },
    label({ text: '入队战力' }),
    textInput('tpower', { width: 220, height: 60, textAlign: 'center', restrict: '0-9', maxChars: 9 }),
    button('setUpBtn', { label: '设置', skinName: 'BlueButtonSkin', minWidth: 140 }),
  ),
  row(
    { gap: 36 },
    button('exitBtn', { label: '退出队伍', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('zaomuBtn', { label: '招募', minWidth: 180 }),
  ),
);

/** The player's team for the guild mine, for as long as he has one. */
export class GangMineMyTeamPanel extends skinned(PopupView, GangMineMyTeamPanelSkin) {
  /** What the team asks for, as long as its leader types nothing else. */
  private _power: number | undefined;

  protected get model(): TeamBaseModel {
    return GG.GangMineTeamModel;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.exitBtn, this._leave);
    this.AddClick(this.setUpBtn, this.setPower);
    this.AddClick(this.zaomuBtn, this.recruit);
    // Must be cleared before _showTeam is followed, because that runs at once and fills the field
    // only if the power differs from this.
    this._power = undefined;
    this.follow(this._showTeam);
  }

  protected setPower(): void {
    // The field admits at most nine digits, so the number is whole and not negative; an empty
    // field gives 0.
    if (this._leads()) this.model.SendGetTeamCondition(onlyLevel, Number(this.tpower.text));
    else this.tpower.text = String(this.model.mTeamInfo.needpower);
  }

  /** The leader invites others through the chat. */
  protected recruit(): void {
    if (this._leads()) GG.ViewManager.open('ChatPanel');
  }

  /**
   * Also tells the player when he does not lead, so callers need no message of their own.
   */
  private _leads(): boolean {
    const leads = this.model.mTeamInfo.IsMyTeam();
    if (!leads) GG.UserTips.InfoTip('您不是队长没有权限操作');
    return leads;
  }

  private _leave(): void {
    const { model } = this;
    this.CloseSelf();
    model.SendLeave(onlyLevel);
  }

  private _showTeam(): void {
    const { model } = this;
    const { members, needpower } = model.mTeamInfo;
    // The window may have been opened without a team.
    if (!members.length) this.closeParentView();
    // A row gets the model along with its member, since it needs it to know the leader and to send
    // a kick.
    this.roles.dataProvider = members.map((member) => ({ model, member }));
    // Other changes of the team must not wipe out what the leader is typing. If he has typed 900
    // while 500 holds and somebody joins, the power is still 500 and his 900 stays.
    if (needpower !== this._power) this.tpower.text = String(needpower);
    this._power = needpower;
  }
}
