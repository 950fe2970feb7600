import type { Box } from './Box';

/** What a layout places: a component, or in a long list the stand-in of a row that was not built yet. */
export interface LayoutItem {
  x: number;
  y: number;
  readonly width: number;
  readonly height: number;
  readonly scaleX: number;
  readonly scaleY: number;
  readonly anchorOffsetX: number;
  readonly anchorOffsetY: number;
  readonly preferredWidth: number;
  readonly preferredHeight: number;
  readonly explicitWidth?: number | undefined;
  readonly explicitHeight?: number | undefined;
  readonly percentWidth?: number | undefined;
  readonly percentHeight?: number | undefined;
  readonly left?: number | undefined;
  readonly right?: number | undefined;
  readonly top?: number | undefined;
  readonly bottom?: number | undefined;
  readonly horizontalCenter?: number | undefined;
  readonly verticalCenter?: number | undefined;
  /** An undefined size leaves the item at its preferred one. */
  setLayoutSize(width?: number, height?: number): void;
  place(x: number, y: number, width?: number, height?: number): void;
}

/**
 * Decides where the children of a component go. One layout can serve many components. Any layout works for lists of
 * any length: what it places may stand for a row that is built only when it comes in sight.
 */
export interface Layout {
  /** What most layouts have. After a change in code, call `invalidateLayout` of the component. */
  gap?: number;
  columns?: number;
  paddingLeft?: number;
  paddingRight?: number;
  paddingTop?: number;
  paddingBottom?: number;
  /** The axis along which content grows beyond a scroller; undefined for both. */
  readonly scrollAxis?: 'horizontal' | 'vertical' | undefined;
  /** The natural height depends on the width that the component is given. */
  readonly wraps?: boolean;
  /** Answers the size of the content through `setMeasuredSize`. */
  measure(target: Box): void;
  arrange(target: Box, width: number, height: number): void;
}
