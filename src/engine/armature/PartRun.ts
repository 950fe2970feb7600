import { DisplayObject } from '../display/DisplayObject';
import type { PartsVisual } from '../display/visuals';
import type { Part } from './Slot';

/** Pictures of a figure with nothing else between them. To the renderer they are one object. */
export class PartRun extends DisplayObject {
  readonly parts: Part[] = [];
  override visual: PartsVisual = { type: 'parts', parts: this.parts };

  protected override hitTestLocal(x: number, y: number): DisplayObject | null {
    return this.parts.some((part) => part.hitTest(x, y)) ? this : null;
  }
}
