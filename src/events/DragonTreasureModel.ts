import { GG } from '../core/registry/GG';
import { TaskEventModel } from './TaskEventModel';

/** The dragon's treasure. */
export class DragonTreasureModel extends TaskEventModel {
  protected get boxes() {
    return GG.Config.DragonTreasureFinishConfig;
  }

  protected get payments() {
    return GG.Config.DragonTreasurePayConfig;
  }
}
