import { reportError } from '../../engine/base/report';
import { createSlot } from '../../engine/base/slot';
import { type Clock, clock } from '../../engine/time/clock';
import { sortDue, TimerWheel, type WheelEntry } from '../../engine/time/TimerWheel';
import { noteChange } from '../events/reads';
import { BaseClass } from '../registry/BaseClass';

// biome-ignore lint/suspicious/noExplicitAny: a method may declare whatever owner and parameters it likes
export type TimerMethod = (this: any, elapsed: number) => unknown;

/** One registration. */
class TimerHandler implements WheelEntry {
  exeTime = 0;
  slot = -1;
  place = 0;
  /** Next registration of the same owner. */
  sibling: TimerHandler | undefined;
  /** Rises with every registration: within a frame, calls are made in this order. */
  order = 0;
  userFrame = false;
  delay = 0;
  /** Calls still to come, the current one included; 0 is without end. */
  repeatCount = 0;
  dealTime = 0;
  method: TimerMethod | undefined;
  methodObj: object | undefined;
  complateMethod: (() => unknown) | undefined;
  complateMethodObj: unknown;
  remove = false;
}

/**
 * Every delayed or repeated action of the client. It works on every second frame of the clock, called a timer frame;
 * a registration counts milliseconds or timer frames. A method has one registration per owner: registering again
 * replaces.
 */
export class TimerManager extends BaseClass {
  private _currTime: number;
  private _currFrame = 0;
  private _timeScale = 1;
  private _num = 0;
  private _order = 0;
  private _byTime: TimerWheel<TimerHandler>;
  private _byFrame = new TimerWheel<TimerHandler>(1, 0);
  /** First registration of each owner. A method without an owner stands for itself. */
  private _handlers = createSlot<TimerHandler>();
  private _count = 0;
  private _due: TimerHandler[] = [];
  private _isWalking = false;
  private _idle: TimerHandler[] = [];

  constructor(source: Clock = clock) {
    super();
    this._currTime = source.now;
    this._byTime = new TimerWheel(16, this._currTime);
    source.addFrame(this._onTick, this);
  }

  /**
   * Calls the method on its owner every `delay` milliseconds, `repeatCount` times or, with 0, for ever. It receives
   * the milliseconds since its last call.
   */
  doTimer(
    delay: number,
    repeatCount: number,
    method: TimerMethod,
    methodObj?: object | null,
    complateMethod?: () => unknown,
    complateMethodObj?: unknown,
  ): void {
    this._register(false, delay, repeatCount, method, methodObj, complateMethod, complateMethodObj);
  }

  /** The same with the delay in timer frames. */
  doFrame(
    delay: number,
    repeatCount: number,
    method: TimerMethod,
    methodObj?: object | null,
    complateMethod?: () => unknown,
    complateMethodObj?: unknown,
  ): void {
    this._register(true, delay, repeatCount, method, methodObj, complateMethod, complateMethodObj);
  }

  /** Once, on the next timer frame. */
  doNext(method: TimerMethod, methodObj?: object | null): void {
    this._register(true, 1, 1, method, methodObj, undefined, undefined);
  }

  remove(method: TimerMethod, methodObj?: object | null): void {
    const handler = this._find(method, methodObj ?? method);
    if (handler) this._end(handler);
  }

  /** Ends everything that the owner has registered. */
  removeAll(methodObj: object | null | undefined): void {
    let handler = methodObj ? this._handlers.get(methodObj) : undefined;
    if (handler) this._handlers.set(methodObj!, undefined);
    while (handler) {
      const next: TimerHandler | undefined = handler.sibling;
      this._drop(handler);
      handler = next;
    }
  }

  /** Makes the next call of a method now. */
  hasten(method: TimerMethod, methodObj?: object | null): void {
    const handler = this._find(method, methodObj ?? method);
    if (handler) this._call(handler);
  }

  isExists(method: TimerMethod, methodObj?: object | null): boolean {
    return this._find(method, methodObj ?? method) !== undefined;
  }

  getFrameId(): number {
    return this._currFrame;
  }

  /** Scales the elapsed time that the methods are told. */
  setTimeScale(factor: number): void {
    this._timeScale = factor;
  }

  /** For tests that look for leftovers. */
  countRegistrations(): number {
    return this._count;
  }

  /** Works on the 1st, 3rd, 5th … frame of the clock. */
  private _onTick(now: number): void {
    if (this._num++ % 2 === 0) this.runFrame(now);
  }

  /** One timer frame. Whatever registers meanwhile waits for the next one. */
  runFrame(now: number): void {
    if (this._isWalking) return;
    this._isWalking = true;
    this._currFrame++;
    this._currTime = now;
    const due = this._due;
    this._byFrame.takeDue(this._currFrame, due);
    this._byTime.takeDue(now, due);
    sortDue(due, byOrder);
    for (let i = 0; i < due.length; i++) {
      const handler = due[i];
      if (!handler.remove) this._call(handler);
      if (handler.remove) this._recycle(handler);
      else (handler.userFrame ? this._byFrame : this._byTime).add(handler);
    }
    due.length = 0;
    this._isWalking = false;
  }

  private _call(handler: TimerHandler): void {
    const owner = handler.methodObj!;
    try {
      handler.method!.call(owner, (this._currTime - handler.dealTime) * this._timeScale);
    } catch (error) {
      reportError(error, 'timer');
    }
    noteChange(owner);
    handler.dealTime = this._currTime;
    handler.exeTime += handler.delay;
    if (handler.repeatCount === 0) return;
    if (handler.repeatCount > 1) {
      handler.repeatCount--;
      return;
    }
    try {
      handler.complateMethod?.call(handler.complateMethodObj);
    } catch (error) {
      reportError(error, 'timer completion');
    }
    if (!handler.remove) this._end(handler);
  }

  private _register(
    userFrame: boolean,
    delay: number,
    repeatCount: number,
    method: TimerMethod,
    methodObj: object | null | undefined,
    complateMethod: (() => unknown) | undefined,
    complateMethodObj: unknown,
  ): void {
    if (!(delay >= 0 && repeatCount >= 0) || !method) return;
    const owner = methodObj ?? method;
    const existing = this._find(method, owner);
    if (existing) this._end(existing);
    const handler = this._idle.pop() ?? new TimerHandler();
    handler.order = ++this._order;
    handler.userFrame = userFrame;
    handler.delay = delay;
    handler.repeatCount = repeatCount;
    handler.method = method;
    handler.methodObj = owner;
    handler.complateMethod = complateMethod;
    handler.complateMethodObj = complateMethodObj;
    handler.dealTime = this._currTime;
    handler.exeTime = delay + (userFrame ? this._currFrame : this._currTime);
    handler.remove = false;
    handler.sibling = this._handlers.get(owner);
    this._handlers.set(owner, handler);
    this._count++;
    (userFrame ? this._byFrame : this._byTime).add(handler);
  }

  private _find(method: TimerMethod, owner: object): TimerHandler | undefined {
    let handler = this._handlers.get(owner);
    while (handler && handler.method !== method) handler = handler.sibling;
    return handler;
  }

  private _end(handler: TimerHandler): void {
    const owner = handler.methodObj!;
    let earlier = this._handlers.get(owner)!;
    if (earlier === handler) this._handlers.set(owner, handler.sibling);
    else {
      while (earlier.sibling !== handler) earlier = earlier.sibling!;
      earlier.sibling = handler.sibling;
    }
    this._drop(handler);
  }

  /** A handler of the frame that is being worked on is recycled only when its turn has passed. */
  private _drop(handler: TimerHandler): void {
    handler.remove = true;
    this._count--;
    if (handler.slot < 0) return;
    (handler.userFrame ? this._byFrame : this._byTime).remove(handler);
    this._recycle(handler);
  }

  private _recycle(handler: TimerHandler): void {
    handler.method = handler.methodObj = handler.complateMethod = handler.complateMethodObj = undefined;
    handler.sibling = undefined;
    this._idle.push(handler);
  }
}

function byOrder(a: TimerHandler, b: TimerHandler): number {
  return a.order - b.order;
}
