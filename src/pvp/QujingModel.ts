import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** The escort of convoys. */
export class QujingModel extends BaseSystem {
  SendEnterEscortView(): void {
    this.Rpc(C2sProtocol.cs_escort_enter);
  }
}
