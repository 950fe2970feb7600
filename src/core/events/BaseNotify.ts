import { reportError } from '../../engine/base/report';
import { BaseClass } from '../registry/BaseClass';

// biome-ignore lint/suspicious/noExplicitAny: stands for every operation
type Operation = (...args: any[]) => unknown;
export type Arguments<F> = F extends Operation ? Parameters<F> : never;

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

  /**
   * Walks by position: who registers meanwhile is told too, and when a listener leaves that was already told, the
   * one that moves up into its place is passed over.
   */
  doFunc<K extends keyof L & string>(name: K, ...args: Arguments<L[K]>): void {
    for (let i = 0; i < this.mListeners.length; i++) this.tell(this.mListeners[i], name, args);
  }

  protected tell<K extends keyof L & string>(listener: Partial<L>, name: K, args: Arguments<L[K]>): void {
    const operation = listener[name] as Operation | undefined;
    try {
      operation?.apply(listener, args);
    } catch (error) {
      reportError(error, `notification ${name}`);
    }
  }
}
