import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Shape } from '../../engine/display/Shape';

const darkness = 0.5;
/** Farther than the edges of any page. */
const far = 4000;
const roundHole = 80;

export interface Hole {
  /** Its middle. */
  x: number;
  y: number;
  /** Without a size it is round. */
  size?: { width: number; height: number };
}

/** Darkens the screen around one place. Touches there go to what lies beneath. */
export class Veil extends Shape {
  private _hole: Hole | undefined;

  constructor() {
    super();
    this.touchEnabled = true;
  }

  open(hole: Hole): void {
    this._hole = hole;
    const { x, y, size } = hole;
    const outline = 2 * far;
    this.clear().line(outline, 0, darkness);
    if (!size) this.circle(x, y, roundHole + far);
    else {
      const { width, height } = size;
      this.rect(x - width / 2 - far, y - height / 2 - far, width + outline, height + outline);
    }
  }

  /** Nothing is dark any more. */
  lift(): void {
    this._hole = undefined;
    this.clear();
  }

  protected override hitTestLocal(x: number, y: number): DisplayObject | null {
    return this._hole && !isInside(this._hole, x, y) ? this : null;
  }
}

function isInside({ x, y, size }: Hole, atX: number, atY: number): boolean {
  if (!size) return Math.hypot(atX - x, atY - y) <= roundHole;
  return Math.abs(atX - x) <= size.width / 2 && Math.abs(atY - y) <= size.height / 2;
}
