import { BaseSystem } from '../core/registry/BaseSystem';
import { C2sProtocol } from '../net/ids/c2s';

/** The defence against the invasion. */
export class NmrqModel extends BaseSystem {
  /** From when to when it runs, in server seconds. */
  openTime = 0;
  endTime = 0;

  /** Asks to enter the map of the event. */
  SendJoinMap(): void {
    this.Rpc(C2sProtocol.cs_nanminvade_can_involve);
  }
}
