import { DisplayObject } from '../display/DisplayObject';
import type { PartsVisual } from '../display/visuals';
import type { Part } from './Slot';

export const isAnyHit = (parts: readonly Part[], x: number, y: number): boolean =>
  parts.some((part) => part.isHit(x, y));

/** Pictures of a figure that lie over something else on it. To the renderer they are one object. */
export class PartRun extends DisplayObject {
  readonly parts: Part[] = [];
  readonly visual: PartsVisual = this.draws({ type: 'parts', parts: this.parts });

  protected override hitTestLocal(x: number, y: number): DisplayObject | null {
    return isAnyHit(this.parts, x, y) ? this : null;
  }
}
