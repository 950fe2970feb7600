import { clock } from '../../engine/time/clock';
import { MessageDef } from '../events/MessageDef';
import { noteRead } from '../events/reads';

const engineSeconds = (): number => Math.floor(clock.frameTime / 1000);

/** The server's time for those who need nothing else of it. Between its pushes it moves on with the engine's clock. */
class ServerClock {
  /** Seconds that this clock may be ahead of the server's, which tells whole ones. */
  readonly greatestLead = 1;
  /** Server time in seconds when the engine's clock stood at 0. */
  private _start = 0;

  get start(): number {
    return this._start;
  }

  get seconds(): number {
    noteRead(MessageDef.NEW_MINUTE);
    return this._start + engineSeconds();
  }

  /** Up to 999 ahead of the seconds, since the server tells whole ones. */
  get milliseconds(): number {
    noteRead(MessageDef.NEW_MINUTE);
    return this._start * 1000 + Math.floor(clock.frameTime);
  }

  set(seconds: number): void {
    this._start = seconds - engineSeconds();
  }
}

export const serverClock = new ServerClock();
