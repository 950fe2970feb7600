import { expect, onTestFinished } from 'vitest';
import { setErrorReporter } from '../engine/base/report';
import { clock } from '../engine/time/clock';
import { validator } from '../engine/ui/validator';
import { Deblocking } from './deblocking/Deblocking';
import { MessageCenter } from './events/MessageCenter';
import { forgetReaders } from './events/reads';
import { FakeServer } from './fakeServer';
import { startTestHost, type TestHost } from './host/testLauncher';
import { PoolUtil } from './pool/PoolUtil';
import { forgetInstances } from './registry/BaseClass';
import { followModel, GG } from './registry/GG';
import { TimerManager } from './timer/TimerManager';

export interface Kernel {
  timers: TimerManager;
  bus: MessageCenter;
  /** What the models take for the connection. */
  server: FakeServer;
  host: TestHost;
  /** Texts of all toasts, without their colours. */
  toasts: string[];
  /** What callbacks threw. A test that expects errors takes them out; any that are left fail it. */
  errors: unknown[];
  /** Lets time pass, with everything that falls due meanwhile. */
  advance(milliseconds: number): void;
}

/** Tests may replace it; `forgetModels` puts it back. */
const { getFightModel } = GG;

/** Whatever a test enters in the registry is followed, as the client's models are. */
const newcomers = new Proxy(Function.prototype, {
  set(_, name, model) {
    followModel(String(name), model);
    return true;
  },
});
if (Object.getPrototypeOf(GG) !== newcomers) Object.setPrototypeOf(GG, newcomers);

/** Files of tests share a worker: none may find models or locked functions that another one left. */
function forgetModels(): void {
  forgetInstances();
  forgetReaders();
  const names = Object.keys(GG).filter((name) => !['AllModule', '_parts'].includes(name));
  for (const name of names) Object.assign(GG, { [name]: undefined });
  GG.AllModule.length = 0;
  GG.getFightModel = getFightModel;
  for (const rules of [Deblocking.mData, Deblocking.mDataTypeList, Deblocking.mDataItem]) rules.clear();
}

/**
 * For unit tests, called before each: time 0, no timers, no listeners, no models, no launch switches, and a stand-in
 * for the server. Models that read tables need `setTables` (`config/testing.ts`), too.
 * Frames come 60 a second, so a timer frame takes 33 ms.
 */
export function startKernel(): Kernel {
  // Layout that an earlier test left undone runs now, while its models exist; its errors are not this test's.
  setErrorReporter(() => {});
  validator.validate();
  clock.reset();
  PoolUtil.Init();
  forgetModels();
  const host = startTestHost();
  const errors: unknown[] = [];
  setErrorReporter((error) => errors.push(error));
  onTestFinished(() => expect(errors).toEqual([]));
  const timers = new TimerManager();
  const bus = new MessageCenter();
  const server = new FakeServer();
  GG.MessageCenter = bus;
  GG.GameSocket = server;
  const toasts: string[] = [];
  const note = (text: string) => void toasts.push(text.replace(/\|(C:\w+&T:)?/g, ''));
  const userTips = { showTips: note, InfoTip: note, InfoTip2: note, ErrorTip: note, showContTips: note };
  GG.UserTips = userTips as unknown as typeof GG.UserTips;
  return { timers, bus, server, host, toasts, errors, advance: (milliseconds) => clock.advance(milliseconds) };
}
