import type { Container } from './Container';
import type { DisplayObject } from './DisplayObject';
import type { Filter } from './filters';
import { Matrix, type Rectangle } from './geometry';
import type { Stage } from './Stage';
import type { Visual } from './visuals';

export type BlendMode = 'normal' | 'add' | 'erase';

const DEGREE = Math.PI / 180;

/**
 * What every display object knows of itself. It lies in a record of its own because the tree holds objects of hundreds
 * of classes: fields that all of these share are set up twenty times faster, and read much faster, in objects of one
 * class. The renderer looks at nothing else.
 */
export class DisplayState {
  name = '';
  touchEnabled = false;
  touchChildren = true;
  parent: Container | null = null;
  stage: Stage | null = null;
  /** Only containers have any. */
  children: DisplayState[] | null = null;
  /** What is drawn for the object itself. */
  visual: Visual | null = null;
  /** What the renderer made of the `visual`; null lets it look again. */
  drawn: unknown = null;
  x = 0;
  y = 0;
  scaleX = 1;
  scaleY = 1;
  rotation = 0;
  anchorOffsetX = 0;
  anchorOffsetY = 0;
  alpha = 1;
  visible = true;
  blendMode: BlendMode = 'normal';
  filters: readonly Filter[] | null = null;
  mask: DisplayObject | Rectangle | null = null;
  /** Number of objects that use this one as their mask. A mask itself is not drawn. */
  wearers = 0;
  matrixStale = false;
  private readonly _matrix = new Matrix();

  /** Position, turn and scale as one matrix towards the parent. Read it, do not change it. */
  get matrix(): Matrix {
    if (this.matrixStale) this._updateMatrix();
    return this._matrix;
  }

  placeByMatrix(a: number, b: number, c: number, d: number, tx: number, ty: number): void {
    this._matrix.set(a, b, c, d, tx, ty);
    this.matrixStale = false;
    this.x = tx;
    this.y = ty;
  }

  private _updateMatrix(): void {
    this.matrixStale = false;
    const turn = this.rotation * DEGREE;
    const cos = turn ? Math.cos(turn) : 1;
    const sin = turn ? Math.sin(turn) : 0;
    const a = cos * this.scaleX;
    const b = sin * this.scaleX;
    const c = -sin * this.scaleY;
    const d = cos * this.scaleY;
    const tx = this.x - a * this.anchorOffsetX - c * this.anchorOffsetY;
    const ty = this.y - b * this.anchorOffsetX - d * this.anchorOffsetY;
    this._matrix.set(a, b, c, d, tx, ty);
  }
}
