import type { FightModel } from '../../fight/model/FightModel';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import { MathUtils } from '../helpers/MathUtils';
import { reportRenderMode } from '../host/ErrorReporter';
import { LocationProperty } from '../host/LocationProperty';
import { launcher, showGame } from '../host/launcher';
import { hostPage } from '../host/page';
import { BaseSystem } from '../registry/BaseSystem';
import { GG } from '../registry/GG';
import { Create_Actor_Error, LONGIN_ERROR_CODE, passing } from './resultTexts';
import { CreateRoleScene, MainScene, SceneManager } from './SceneManager';

/** The state of a lost battle. Lower ones are undecided, higher ones won. */
const lost: ReturnType<FightModel['getFightState']> = 3;

export type AccountReply = Sproto['checkAccount_response'];
type CreateReply = Sproto['CreateActor_response'];
type EnterReply = Sproto['EnterGame_response'];

const alert = (text: string): void => launcher().WindowData.alert(text);

/** Leads from an accepted account into the game, on the way creating a role where there is none. */
export class RoleMgr extends BaseSystem {
  static readonly LONGIN_ERROR_CODE = LONGIN_ERROR_CODE;
  static readonly Create_Actor_Error = Create_Actor_Error;
  /** The role that was created in this run. */
  static actorid = 0;
  /** Milestone: the first map is shown. */
  static readonly POINT_TYPE7 = 4007;

  /** From the request for a new role until it is refused or in the game: a second tap must not ask for another. */
  private _isCreating = false;
  /** Why the account was refused last. It is tried again and again, and told once. */
  private _refusal: number | undefined;

  /** Tells the launcher how far a player got who has not played before. */
  static SendPoint(point: number): void {
    const { HttpHelper, GameServerData } = launcher();
    if (HttpHelper?.SendPoint && GameServerData?.HasRecentSvr?.() === false) HttpHelper.SendPoint(point);
  }

  /** 0: there is no role yet, 1: there is one, 2: there are several and the first is taken. */
  static GetRoleState({ actorlist, actorid }: AccountReply): number {
    if (actorlist?.length) return actorlist.length === 1 ? 1 : 2;
    return actorid ? 1 : 0;
  }

  static GetFirstRole({ actorlist, actorid }: AccountReply): number {
    return actorlist?.[0]?.dbid ?? actorid ?? 0;
  }

  static EnterGame(): void {
    if (RoleMgr.actorid) GG.RoleMgr.sendEnterGame(RoleMgr.actorid);
    else console.log('RoleMgr roleid == 0');
  }

  /** The server's verdict on the account. */
  doCheckAccount(reply: AccountReply): void {
    const isAccepted = reply.result === 0;
    GG.GameSocket.CheckAccount(isAccepted);
    if (isAccepted) {
      console.log('验证成功');
      this._refusal = undefined;
      this._chooseRole(reply);
      return;
    }
    console.log('验证失败');
    if (reply.result !== this._refusal)
      alert(LONGIN_ERROR_CODE[reply.result ?? -1] ?? `登录游戏错误码:${reply.result}`);
    this._refusal = reply.result;
    if (passing.includes(reply.result)) hostPage().connectError?.();
    else LocationProperty.Reload();
  }

  /** Without a name the server refuses, and the player is asked for one. */
  sendCreateRole(name: string | undefined, sex: number): void {
    if (this._isCreating) return;
    const common = { sex, job: 1, icon: 0, pf: '' };
    const request = name === undefined ? common : { actorname: name, ...common };
    this._isCreating = this.Rpc(C2sProtocol.CreateActor, request, this._onCreated);
  }

  sendEnterGame(roleId: number): void {
    console.log('> SendEnterGame');
    GG.beginAnew();
    this.Rpc(C2sProtocol.EnterGame, { actorid: roleId }, this._onEntered);
    reportRenderMode();
  }

  /** Asks for a name that nobody has. */
  sendRandName(sex: number, callback: (name: string) => void): void {
    this.Rpc(C2sProtocol.RandName, { sex }, (reply) => {
      if (reply.result === 0) callback(reply.actorname ?? '');
    });
  }

  override OnSocketClose(): void {
    this._isCreating = false;
  }

  private _chooseRole(reply: AccountReply): void {
    LocationProperty.UploadEnterGame(13);
    reply.actorlist?.sort((a, b) => (a.serverid ?? 0) - (b.serverid ?? 0));
    if (RoleMgr.GetRoleState(reply)) {
      this.sendEnterGame(RoleMgr.GetFirstRole(reply));
      return;
    }
    const { Main } = launcher();
    if (Main.mCreateRoleData) {
      console.log('创建角色中!!!');
      this.sendCreateRole(Main.mCreateRoleData.crn, Main.mCreateRoleData.crji % 2);
    } else {
      showGame();
      this.sendCreateRole(undefined, MathUtils.limitInteger(0, 1));
    }
  }

  private _onCreated(reply: CreateReply): void {
    if (reply.result === 0) {
      RoleMgr.actorid = reply.actorid ?? 0;
      console.log('创建完成，进入游戏!!!');
      this._tellPage(reply);
      this.sendEnterGame(RoleMgr.actorid);
      GG.InviteFriendModel.SendInviteFrom();
      return;
    }
    this._isCreating = false;
    const scenes = SceneManager.ins();
    if (!(scenes.getCurrScene() instanceof CreateRoleScene)) {
      showGame();
      scenes.runScene(CreateRoleScene);
    }
    console.warn('showErrorTips', reply.result);
    // A new player's first request has no name: the server's refusal only leads to the window that asks for one.
    const text = Create_Actor_Error[reply.result ?? -1];
    if (text) alert(text);
    GG.GameSocket.resume();
  }

  private _tellPage({ actorid, actorname, time }: CreateReply): void {
    const server = launcher().Main.mConnectServerData;
    LocationProperty.upUserInfo(LocationProperty.UP_KEY_CREATE, {
      roleId: actorid,
      userRoleId: actorid,
      roleName: actorname,
      userRoleName: actorname,
      time,
      ...(server && {
        serverId: server.id,
        userServer: server.id,
        serverName: server.name,
        userServerName: server.name,
      }),
    });
  }

  private _onEntered(reply: EnterReply): void {
    this._isCreating = false;
    if (reply.result === 4) alert(reply.QQ || '帐号被封停，请联系客服!');
    else if (reply.result !== 0) alert(`进入游戏错误码:${reply.result}`);
    if (reply.result !== 0) return;
    console.log('进入游戏');
    const fight = GG.getFightModel();
    if (fight?.isInMap() && fight.getFightState() < lost) fight.immeExitFight();
    // After a break, windows of before close. What some send then, such as a choice, was not made by the player.
    GG.GameSocket.mute(() => SceneManager.ins().clear());
    SceneManager.ins().runScene(MainScene);
    LocationProperty.UploadEnterGame(15);
    // The role's state is on its way. Until it is there, pages could offer what he has already taken.
    GG.GameSocket.follow((outcome) => {
      if (outcome !== 'lost') GG.GameSocket.resume();
    });
  }
}
