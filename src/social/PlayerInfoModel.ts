import { MessageDef } from '../core/events/MessageDef';
import { Create_Actor_Error } from '../core/login/resultTexts';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';

/** Details of other players. */
export class PlayerInfoModel extends BaseSystem {
  /** The frame around the player's own head, a row of `ChangeAvatarConfig`. */
  curHeadKuangId = 0;
  private _hasNewChat = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_rename_result, (reply) => {
      GG.ChangeRoleModel._doRenameResult(reply);
      if (reply.result) GG.UserTips.InfoTip(Create_Actor_Error[reply.result] ?? '改名失败');
      GG.MessageCenter.dispatch(MessageDef.PLAYER_CHANGE_NAME);
    });
    this.regNetMsg(S2cProtocol.sc_show_other_player, (player) => {
      GG.MessageCenter.dispatch(MessageDef.PALYER_INFO, player);
    });
  }

  /** Whether somebody has written whom the player has not read yet. */
  getIsNewHavePrivateChat(): boolean {
    return this._hasNewChat;
  }

  setIsNewHavePrivateChat(isNew: boolean): void {
    this._hasNewChat = isNew;
    GG.MessageCenter.dispatch(MessageDef.PLAYER_NEW_PRIVATE_CHAT);
  }

  /** Everyone who listens hears the answer, whoever asked. */
  sendOtherId(playerId: number): void {
    this.Rpc(C2sProtocol.cs_get_other_actor_info, { otherid: playerId });
  }
}
