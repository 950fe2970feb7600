import { RoleShowType } from '../../../battle/constants/things';
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { FuLiType } from '../../../recharge/constants/FuLiType';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { openWelfare } from '../../../shared/trade/openWelfare';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { popupSkin } from '../../../ui/framework/PopupView';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { Color } from '../../../ui/widgets/Color';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GangConst } from '../../GangConst';
import type { GangMemberInfo } from '../../GangMemberInfo';
import { askMember, GuildPopup } from '../GuildPopup';

const line = { wordWrap: false } as const;
const card = { width: 64, height: 64, touchEnabled: true } as const;

const GangMemberInfoSkin = popupSkin(
  'GangMemberInfoSkin',
  { title: '信息', width: 640 },
  group(
    { width: 576, height: 400 },
    image({ source: 'ui_js_zhandi', x: -12, width: 330, height: 400 }),
    generalShowPanel('figure', { x: 150, y: 340, scaleX: 0.8, scaleY: 0.8 }),
    column(
      { x: 324, gap: 14 },
      row(
        { gap: 14, align: 'center' },
        playerHeadItem('head'),
        image('imgLife', { source: 'ui_fl_zsk', ...card }),
        image('imgMonth', { source: 'ui_fl_yk', ...card }),
      ),
      label('lbName', line),
      label('lbSex', line),
      label('lbLevel', line),
      label('lbOffice', line),
      label('lbContribute', line),
    ),
    powerLabel('lbPower', { x: 318, y: 340 }),
  ),
  row(
    { gap: 10 },
    button('btnChat', { label: '私聊', skinName: 'BlueButtonSkin', minWidth: 136 }),
    button('btnFollow', { label: '关注', skinName: 'BlueButtonSkin', minWidth: 136 }),
    button('btnOffice', { minWidth: 136 }),
    button('btnKick', { label: '踢出联盟', skinName: 'RedButtonSkin', minWidth: 136 }),
  ),
);

/** Whom a private talk is with. */
export interface ChatTarget {
  id: number;
  job?: number;
  sex?: number;
  name?: string;
}

/** A member of the guild: what he is, and what the player can do with him. */
export class GangMemberInfoView extends skinned(GuildPopup, GangMemberInfoSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;

  private _target: ChatTarget = { id: 0 };
  private _isFollowing = false;

  override OnOpen(id = 0): void {
    super.OnOpen();
    this._target = { id };
    this.observe(MessageDef.PALYER_INFO, this._showPlayer);
    this.observe(MessageDef.FRIEND_DATA_REFRESH, this._followed);
    this.AddClick(this.btnChat, () => GG.ViewManager.open('PlayerChatpanel', this._target));
    this.AddClick(this.btnFollow, this._follow);
    this.AddClick(this.btnOffice, this._changeOffice);
    this.AddClick(this.btnKick, this._kick);
    for (const card of [this.imgLife, this.imgMonth]) card.visible = !LocationProperty.UnRecharge();
    this.AddClick(this.imgLife, () => this._openWelfare(FuLiType.LifelongCard));
    this.AddClick(this.imgMonth, () => this._openWelfare(FuLiType.MonthlyCard));
    for (const control of [this.btnChat, this.btnFollow]) UIHelper.setGray(control, this._isOther);
    for (const show of [this._showCards, this._showMember]) this.follow(show);
    GG.PlayerInfoModel.sendOtherId(id);
  }

  override OnClose(): void {
    this.figure.CleanAvatar();
  }

  private get _member(): GangMemberInfo | undefined {
    return GG.GangModel.GetMemberInfoByPlayerId(this._target.id);
  }

  /** A player may also look at himself. */
  private get _isOther(): boolean {
    return this._target.id !== GG.actorModel.actorID;
  }

  private _showCards(): void {
    const { IsMonth, IsLifelong } = GG.FuliModel.FuliData;
    UIHelper.SetGrayFilter(this.imgLife, !IsLifelong);
    UIHelper.SetGrayFilter(this.imgMonth, !IsMonth);
  }

  /** He may leave the guild meanwhile. */
  private _showMember(): void {
    const member = this._member;
    const { mOffice: own } = GG.GangModel.myGangInfo;
    this.lbOffice.text = member ? `职位：${GangConst.OFFICE_TO_TEXT[member.mOffice] ?? ''}` : '';
    this.lbContribute.text = member ? `贡献：${member.mContribute}` : '';
    this.btnOffice.label = member?.mOffice === GangConst.DEPUTY_OFFICE ? '降职' : '升职';
    const canLead = member !== undefined && this._isOther;
    UIHelper.SetVisible(this.btnOffice, canLead && own === GangConst.MASTER_OFFICE);
    UIHelper.SetVisible(this.btnKick, canLead && own !== GangConst.MEMBER_OFFICE);
  }

  /** The reply may belong to another window's request. */
  private _showPlayer(player: Sproto['sc_show_other_player_request']): void {
    const { dbid, name = '', sex = 0, job, level = 0, power = 0, shows = [], avatarid } = player;
    if (dbid !== this._target.id) return;
    this._target = { id: dbid, job, sex, name };
    this.lbName.textFlow = [{ text: '昵称：' }, { text: name, style: { color: Color.TitleYellow } }];
    this.lbSex.text = `性别：${sex === 1 ? '女' : '男'}`;
    this.lbLevel.text = `等级：${level}`;
    this.lbPower.text = power;
    this.head.SetHeadInfo(sex, avatarid);
    const shown = (kind: RoleShowType) => shows[kind] ?? 0;
    this.figure.SetUpdateAvatarId2(
      sex,
      shown(RoleShowType.Fashion),
      shown(RoleShowType.God),
      0,
      shown(RoleShowType.Ride),
    );
  }

  private _follow(): void {
    if (GG.FriendModel.isFriend(this._target.id)) GG.UserTips.showTips('你们已经是好友了');
    else {
      this._isFollowing = true;
      GG.FriendModel.sendAddFriend(this._target.id);
    }
  }

  private _followed(): void {
    if (!this._isFollowing || !GG.FriendModel.isFriend(this._target.id)) return;
    this._isFollowing = false;
    GG.UserTips.showTips('关注成功');
  }

  private _changeOffice(): void {
    const { MEMBER_OFFICE, DEPUTY_OFFICE } = GangConst;
    const isDeputy = this._member?.mOffice === DEPUTY_OFFICE;
    const { management: most = 0 } = GG.Config.GuildConfig;
    if (!isDeputy && GG.GangModel.GetDeputyCount() >= most) GG.UserTips.showTips(`副盟主只有${most}位`);
    else GG.GangModel.SendExchangOffice(this._target.id, isDeputy ? MEMBER_OFFICE : DEPUTY_OFFICE);
  }

  private _kick(): void {
    if (!GangConst.GetKickOutRight(GG.GangModel.myGangInfo.mOffice)) GG.UserTips.showTips('你没有这个权限');
    else if (this._member?.mOffice) GG.UserTips.showTips('不可踢出管理人员');
    else askMember('是否要将该成员踢出联盟？', () => this._sendAway());
  }

  private _sendAway(): void {
    GG.GangModel.SendKickOutMember(this._target.id);
    this.CloseSelf();
  }

  private _openWelfare(page: FuLiType): void {
    openWelfare(page);
    this.CloseSelf();
  }
}
