import { BaseSystem } from '../core/registry/BaseSystem';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

/** The sand-table drill. */
export class SCYWModel extends BaseSystem {
  /** Its battles go on by themselves. */
  bAutoFight = false;
  /** As the server last told it. */
  shaChangData: Sproto['sc_fuben_treasuremap_info_request'] | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_fuben_treasuremap_info, (info) => {
      this.shaChangData = info;
    });
  }
}
