/*
 * Binds TaskEventModel to the adventureLog event and adds no behaviour of its own.
 */
import { TaskEventModel } from './TaskEventModel';
import { adventureLog } from './taskEvents';

/** The adventure log. */
export class AdventureLogModel extends TaskEventModel {
  constructor() {
    super(adventureLog);
  }
}
