import type { DisplayObject } from '../display/DisplayObject';
import { anchors } from './anchors';
import type { Layout, LayoutItem } from './layouts';
import type { AnySkin, StateChange } from './skin';

/** Which step of the validation pass a component waits for. */
export const Stale = { Properties: 1, Size: 2, Layout: 4, All: 7 } as const;

/** What a component knows of its layout and its skin; a record of its own for the same reason as `DisplayState`. */
export class BoxState {
  touchThrough = false;
  explicitWidth: number | undefined = undefined;
  explicitHeight: number | undefined = undefined;
  percentWidth: number | undefined = undefined;
  percentHeight: number | undefined = undefined;
  minWidth = 0;
  minHeight = 0;
  maxWidth = Number.POSITIVE_INFINITY;
  maxHeight = Number.POSITIVE_INFINITY;
  left: number | undefined = undefined;
  right: number | undefined = undefined;
  top: number | undefined = undefined;
  bottom: number | undefined = undefined;
  horizontalCenter: number | undefined = undefined;
  verticalCenter: number | undefined = undefined;
  includeInLayout = true;
  layout: Layout = anchors;
  /** The children that take part; found again when that changed. */
  items: readonly LayoutItem[] | undefined = undefined;

  measuredWidth = 0;
  measuredHeight = 0;
  /** What the parent's layout made of the size; undefined leaves it to the component. */
  layoutWidth: number | undefined = undefined;
  layoutHeight: number | undefined = undefined;
  knownWidth = 0;
  knownHeight = 0;
  stale: number = Stale.All;
  /** Some component below waits for the pass. */
  staleBelow = false;

  enabled = true;
  skin: AnySkin | undefined = undefined;
  skinName = '';
  skinChildren: readonly DisplayObject[] = [];
  currentState = '';
  stateChanges: readonly StateChange[] = [];
  wasCreated = false;
}
