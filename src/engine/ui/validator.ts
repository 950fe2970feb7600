import { reportError } from '../base/report';
import type { Box } from './Box';

/** Components at the top of their tree that have something to lay out before the next frame is drawn. */
class Validator {
  private _waiting = new Set<Box>();

  add(component: Box): void {
    this._waiting.add(component);
  }

  /** Runs until nothing is left to lay out, but only for some rounds: the rest waits for the next frame. */
  validate(): void {
    for (let turn = 0; turn < 8 && this._waiting.size; turn++) {
      const roots = this._waiting;
      this._waiting = new Set();
      for (const root of roots) {
        try {
          if (root.stage) root.validateNow();
        } catch (error) {
          reportError(error, 'layout');
        }
      }
    }
  }
}

export const validator = new Validator();
