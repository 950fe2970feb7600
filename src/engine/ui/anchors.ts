import type { Layout } from './layouts';

const share = (percent: number | undefined, size: number) =>
  percent === undefined ? undefined : Math.round((size * percent) / 100);

/** Room that a child needs along one axis, its distances from the edges included. */
function need(size: number, from: number, near?: number, far?: number, center?: number): number {
  if (near !== undefined || far !== undefined) return size + (near ?? 0) + (far ?? 0);
  return center === undefined ? size + from : size + 2 * Math.abs(center);
}

function stretch(size: number, percent?: number, near?: number, far?: number): number | undefined {
  if (near !== undefined && far !== undefined) return Math.max(0, size - near - far);
  return share(percent, size);
}

function start(size: number, own: number, from: number, near?: number, far?: number, center?: number): number {
  // Whole pixels keep texts sharp; something that grows or shrinks just now must stay where its middle is.
  if (center !== undefined)
    return Number.isInteger(own) ? Math.round((size - own) / 2 + center) : (size - own) / 2 + center;
  if (near !== undefined) return near;
  return far === undefined ? from : size - own - far;
}

/** The layout of everything that names no other: children keep their place or hold on to edges and centre. */
export const anchors: Layout = {
  measure(target) {
    let width = 0;
    let height = 0;
    for (const child of target.layoutChildren()) {
      const { left, right, top, bottom, horizontalCenter, verticalCenter } = child;
      const x = child.x - child.anchorOffsetX * child.scaleX;
      const y = child.y - child.anchorOffsetY * child.scaleY;
      width = Math.max(width, need(child.preferredWidth, x, left, right, horizontalCenter));
      height = Math.max(height, need(child.preferredHeight, y, top, bottom, verticalCenter));
    }
    target.setMeasuredSize(width, height);
  },

  arrange(target, width, height) {
    for (const child of target.layoutChildren()) {
      const { left, right, top, bottom, horizontalCenter, verticalCenter } = child;
      child.setLayoutSize(
        stretch(width, child.percentWidth, left, right),
        stretch(height, child.percentHeight, top, bottom),
      );
      const x = start(
        width,
        child.width * child.scaleX,
        child.x - child.anchorOffsetX * child.scaleX,
        left,
        right,
        horizontalCenter,
      );
      const y = start(
        height,
        child.height * child.scaleY,
        child.y - child.anchorOffsetY * child.scaleY,
        top,
        bottom,
        verticalCenter,
      );
      child.x = x + child.anchorOffsetX * child.scaleX;
      child.y = y + child.anchorOffsetY * child.scaleY;
    }
  },
};
