import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';

/** The conquest of the eleven cities. */
export class GcldModel extends BaseSystem {
  forces = 0;
  grain = 0;
  armyOrder = 0;

  /** Asks to enter; the answer opens the map. */
  SendEnter(): void {
    this.Rpc(C2sProtocol.cs_plunderCity_enter, undefined, ({ ret }) => {
      if (ret) GG.ViewManager.open('GcldMapWin');
      else GG.UserTips.showTips('活动未开启');
    });
  }
}
