import { Label } from '../../engine/ui/Label';

/** A text that stands on a map. */
export function createTxt(stroke = 2, strokeColor = 0x000000, size = 22, textColor = 0xffffff): Label {
  const label = new Label();
  label.wordWrap = false;
  return Object.assign(label, { stroke, strokeColor, size, textColor });
}

/**
 * Puts a text over a point, its middle above it. Answers where its top is. It can be read also on a map that shows its
 * owner smaller, at a part of his `size`.
 */
export function placeTxt(label: Label, x: number, y: number, size = 1): number {
  label.scaleX = label.scaleY = 1 / size;
  label.x = x - Math.ceil(label.textWidth / size / 2);
  label.y = Math.round(y - label.textHeight / size - 8);
  return label.y;
}
