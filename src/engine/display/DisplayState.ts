import type { Container } from './Container';
import type { DisplayObject } from './DisplayObject';
import type { Filter } from './filters';
import { Matrix, type Rectangle } from './geometry';
import type { Stage } from './Stage';

export type BlendMode = 'normal' | 'add' | 'erase';

/**
 * What every display object knows of itself. It lies in a record of its own because the tree holds objects of hundreds
 * of classes: fields that all of these share are set up twenty times faster in objects of one class.
 */
export class DisplayState {
  name = '';
  touchEnabled = false;
  touchChildren = true;
  mirror: unknown = null;
  /** Everything. */
  dirty = 15;
  parent: Container | null = null;
  stage: Stage | null = null;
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
  readonly matrix = new Matrix();
  matrixStale = false;
}
