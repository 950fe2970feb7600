import { ActionPlayPriority, FightActionState } from '../constants/actions';

/** What holds a thing for a moment on top of its action, such as a speech. */
export class TempFightState {
  isLock = false;
  state = FightActionState.None;
  priority = ActionPlayPriority.Normal;
  /** The skill to which it has something to say right now. */
  speaksOf = 0;

  clean(): void {
    this.isLock = false;
    this.state = FightActionState.None;
    this.priority = ActionPlayPriority.Normal;
    this.speaksOf = 0;
  }
}
