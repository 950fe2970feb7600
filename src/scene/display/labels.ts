import { Label } from '../../engine/ui/Label';

/** A text that stands on a map. */
export function createTxt(stroke = 2, strokeColor = 0x000000, size = 22, textColor = 0xffffff): Label {
  const label = new Label();
  label.wordWrap = false;
  return Object.assign(label, { stroke, strokeColor, size, textColor });
}

/** Puts a text over a point, its middle above it. Answers where its top is. */
export function placeTxt(label: Label, x: number, y: number): number {
  label.x = x - Math.ceil(label.textWidth / 2);
  label.y = Math.round(y - label.textHeight - 8);
  return label.y;
}
