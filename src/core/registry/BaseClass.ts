import { noteRead } from '../events/reads';

// biome-ignore lint/suspicious/noExplicitAny: stands for the constructor of any derived class
type AnyClass = new (...args: any[]) => BaseClass;
type Slot = { _instance?: BaseClass };

const filled = new Set<Slot>();

/** Base of singletons. `ins()` gives the class's one object: the last that was constructed. */
export abstract class BaseClass {
  /** Each class has an instance of its own; a value that is only inherited belongs to the parent. */
  protected static _instance?: BaseClass;

  constructor() {
    const slot = new.target as unknown as Slot;
    slot._instance = this;
    filled.add(slot);
  }

  /** The class's object, constructed with the given arguments if there is none yet. */
  static ins<C extends AnyClass>(this: C, ...args: ConstructorParameters<C> | []): InstanceType<C> {
    const held = (this as unknown as Slot)._instance;
    if (held && Object.hasOwn(this, '_instance')) {
      noteRead(held);
      return held as InstanceType<C>;
    }
    return new this(...args) as InstanceType<C>;
  }
}

/** For tests: the next `ins()` of every class constructs anew. */
export function forgetInstances(): void {
  for (const slot of filled) slot._instance = undefined;
  filled.clear();
}
