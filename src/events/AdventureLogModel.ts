/*
 * Supplies the adventure's tables of boxes and payments to the reward checks inherited from
 * TaskEventModel.
 */
import { GG } from '../core/registry/GG';
import { TaskEventModel } from './TaskEventModel';

/** The adventure log. */
export class AdventureLogModel extends TaskEventModel {
  protected get boxes() {
    return GG.Config.AdventureFinishConfig;
  }

  protected get payments() {
    return GG.Config.AdventurePayConfig;
  }
}
