import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { launcher } from '../core/host/launcher';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { PushOf } from '../net/messages';

type StageInfo = PushOf<typeof S2cProtocol.sc_raid_chapter_init_info>;

/** The campaign: the player's chapter and stage. */
export class UserFb extends BaseSystem {
  /** The current stage; -1 until the server has told. */
  guanqiaID = -1;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_raid_chapter_init_info, this._takeStage);
  }

  /** The last piece of a login: with the stage known, there is something to see. */
  private _takeStage({ cid }: StageInfo): void {
    this.guanqiaID = cid ?? this.guanqiaID;
    GG.MessageCenter.dispatch(MessageDef.GUANQIA_CHANGE);
    Deblocking.Update(DeblockType.Point);
    launcher().Main.ShowGame();
  }
}
