import { Label } from '../../engine/ui/Label';
import { Color } from '../../ui/widgets/Color';

/** Makes the lines of text that tips add to themselves. */
export class GeneralDetailPanel {
  /** Limits of 0 are none. */
  static GetComLabel(
    size = 18,
    maxWidth = 0,
    maxHeight = 0,
    lineSpacing = 0,
    color: number = Color.White1Color,
  ): Label {
    const label = new Label();
    label.size = size;
    label.textColor = color;
    if (maxWidth) label.maxWidth = maxWidth;
    if (maxHeight) label.maxHeight = maxHeight;
    if (lineSpacing) label.lineSpacing = lineSpacing;
    return label;
  }
}
