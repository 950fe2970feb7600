/** Makes `super()` answer any object, so that the fields of a derived class are added to that object. */
class Adopting {
  constructor(target: object) {
    // biome-ignore lint/correctness/noConstructorReturn: that is what this class is for
    return target;
  }
}

/** A value that objects carry for somebody else. */
export interface Slot<T> {
  get(target: object): T | undefined;
  set(target: object, value: T | undefined): void;
}

/**
 * A place for one value on every object and function. Nobody else sees it: it is not listed, compared or copied, and it
 * goes with its object. It takes a fifth of the time of a map by object.
 */
export function createSlot<T>(): Slot<T> {
  return class Carried extends Adopting {
    #value: T | undefined;

    static get(target: object): T | undefined {
      return #value in target ? target.#value : undefined;
    }

    static set(target: object, value: T | undefined): void {
      const carried = #value in target ? target : new Carried(target);
      carried.#value = value;
    }
  };
}
