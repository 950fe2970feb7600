import { DisplayObject } from './DisplayObject';
import type { ShapeCommand, ShapeVisual } from './visuals';

/** Filled and outlined forms. Calls chain: `shape.clear().fill(0xff0000).rect(0, 0, 10, 10)`. */
export class Shape extends DisplayObject {
  readonly visual: ShapeVisual = this.draws({ type: 'shape', commands: [] });
  private _right = 0;
  private _bottom = 0;

  clear(): this {
    this.visual.commands = [];
    this._right = this._bottom = 0;
    this.redraw();
    return this;
  }

  fill(color: number, alpha = 1): this {
    return this._draw({ op: 'fill', color, alpha });
  }

  endFill(): this {
    return this._draw({ op: 'endFill' });
  }

  line(width: number, color = 0, alpha = 1): this {
    return this._draw({ op: 'line', width, color, alpha });
  }

  rect(x: number, y: number, width: number, height: number, radius = 0): this {
    return this._draw({ op: 'rect', x, y, width, height, radius }, x + width, y + height);
  }

  circle(x: number, y: number, radius: number): this {
    return this._draw({ op: 'circle', x, y, radius }, x + radius, y + radius);
  }

  moveTo(x: number, y: number): this {
    return this._draw({ op: 'moveTo', x, y }, x, y);
  }

  lineTo(x: number, y: number): this {
    return this._draw({ op: 'lineTo', x, y }, x, y);
  }

  /** Angles in radians, clockwise from the right. */
  arc(x: number, y: number, radius: number, from: number, to: number, anticlockwise = false): this {
    return this._draw({ op: 'arc', x, y, radius, from, to, anticlockwise }, x + radius, y + radius);
  }

  override get width(): number {
    return this._right;
  }

  override get height(): number {
    return this._bottom;
  }

  private _draw(command: ShapeCommand, right = 0, bottom = 0): this {
    this.visual.commands.push(command);
    this._right = Math.max(this._right, right);
    this._bottom = Math.max(this._bottom, bottom);
    this.redraw();
    return this;
  }
}
