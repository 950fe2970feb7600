import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { TaskEventModel } from './TaskEventModel';

/** The dragon's treasure. */
export class DragonTreasureModel extends TaskEventModel {
  protected get boxes() {
    return GG.Config.DragonTreasureFinishConfig;
  }

  protected get payments() {
    return GG.Config.DragonTreasurePayConfig;
  }

  /** Takes the reward for so many finished tasks. */
  SendBoxReward(id: number): void {
    this.Rpc(C2sProtocol.cs_dragonTreasure_get_boxreward, { id });
  }

  /** Takes the reward for so much that was recharged. */
  SendRecharReward(index: number): void {
    this.Rpc(C2sProtocol.cs_dragonTreasure_get_rechargereward, { index });
  }
}
