/*
 * Binds TaskEventModel to the dragonTreasure event and adds no behaviour of its own.
 */
import { TaskEventModel } from './TaskEventModel';
import { dragonTreasure } from './taskEvents';

/** The dragon's treasure. */
export class DragonTreasureModel extends TaskEventModel {
  constructor() {
    super(dragonTreasure);
  }
}
