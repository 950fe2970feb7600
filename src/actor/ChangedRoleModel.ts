/*
 * Sends the requests for a new name or sex and applies the server's replies. Nothing changes
 * locally when a request goes out: GG.actorModel is written only after a reply without an error
 * code. The reply is then dispatched, failed or not, so listeners have to look at its result
 * themselves.
 */
import { MessageDef } from '../core/events/MessageDef';
import { Create_Actor_Error } from '../core/login/resultTexts';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

/** Changes the name and the sex of the role; each takes a card. */
export class ChangedRoleModel extends BaseSystem {
  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_resex_result, this._doResexResult);
  }

  doChangedRoleName(name: string): void {
    this.Rpc(C2sProtocol.cs_change_player_name, { name });
  }

  doChangedRoleSex(sex: number): void {
    this.Rpc(C2sProtocol.cs_change_player_sex, { sex });
  }

  /** Errors are shown by another model that handles the same message. */
  _doRenameResult(reply: Sproto['sc_rename_result_request']): void {
    if (!reply.result) GG.actorModel.name = reply.name ?? '';
    GG.MessageCenter.dispatch(MessageDef.RENAMERESULT, reply);
  }

  private _doResexResult(reply: Sproto['sc_resex_result_request']): void {
    if (reply.result) GG.UserTips.showTips(Create_Actor_Error[reply.result] ?? '转职失败');
    else GG.actorModel.sex = reply.sex ?? 0;
    // Comes after the write, so that listeners of a success already read the new sex.
    GG.MessageCenter.dispatch(MessageDef.RESEXRESULT, reply);
  }
}
