import { setErrorReporter } from '../engine/base/report';
import { clock } from '../engine/time/clock';
import { MessageCenter } from './events/MessageCenter';
import { PoolUtil } from './pool/PoolUtil';
import { forgetInstances } from './registry/BaseClass';
import { GG } from './registry/GG';
import { TimerManager } from './timer/TimerManager';

export interface Kernel {
  timers: TimerManager;
  bus: MessageCenter;
  /** What callbacks threw. */
  errors: unknown[];
  /** Lets time pass, with everything that falls due meanwhile. */
  advance(milliseconds: number): void;
}

/**
 * For unit tests, called before each: time 0, no timers, no listeners, no models and no connection. Frames come 60 a
 * second, so a timer frame takes 33 ms.
 */
export function startKernel(): Kernel {
  clock.reset();
  PoolUtil.Init();
  forgetInstances();
  GG.AllModule.length = 0;
  const errors: unknown[] = [];
  setErrorReporter((error) => errors.push(error));
  const timers = new TimerManager();
  const bus = new MessageCenter();
  GG.MessageCenter = bus;
  return { timers, bus, errors, advance: (milliseconds) => clock.advance(milliseconds) };
}
