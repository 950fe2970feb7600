import type { Sproto } from '../../net/schema';
import { BaseSystem } from '../registry/BaseSystem';
import { GG } from '../registry/GG';

/** Signs the account in and enters the game with its role. */
export class RoleMgr extends BaseSystem {
  /** The server's verdict on the account. */
  doCheckAccount(reply: Sproto['checkAccount_response']): void {
    GG.GameSocket.CheckAccount(reply.result === 0);
  }
}
