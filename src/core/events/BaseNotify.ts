import { reportError } from '../../engine/base/report';
import { BaseClass } from '../registry/BaseClass';

// biome-ignore lint/suspicious/noExplicitAny: stands for every operation
type Operation = (...args: any[]) => unknown;
type Arguments<F> = F extends Operation ? Parameters<F> : never;

/**
 * Immediate notification: each subclass offers operations that pass themselves on to every listener that has one of
 * the same name. `L` names the operations that a listener may have.
 */
export abstract class BaseNotify<L extends object> extends BaseClass {
  protected mListeners: Partial<L>[] = [];

  register(listener: Partial<L>): void {
    if (!this.mListeners.includes(listener)) this.mListeners.push(listener);
  }

  unregister(listener: Partial<L>): void {
    const at = this.mListeners.indexOf(listener);
    if (at >= 0) this.mListeners.splice(at, 1);
  }

  /** Listeners come and go while they are told: nobody is passed over, and who comes meanwhile is told too. */
  doFunc<K extends keyof L & string>(name: K, ...args: Arguments<L[K]>): void {
    const told: Partial<L>[] = [];
    const findNext = () => this.mListeners.find((listener) => !told.includes(listener));
    for (let listener = findNext(); listener; listener = findNext()) {
      told.push(listener);
      try {
        (listener[name] as Operation | undefined)?.apply(listener, args);
      } catch (error) {
        reportError(error, `notification ${name}`);
      }
    }
  }
}
