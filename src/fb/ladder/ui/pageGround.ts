import { image } from '../../../engine/ui/parts';

/** A picture behind a page that is higher and wider than it, for all screens: 960 x 1390 points. */
export const pageGround = (source: string) =>
  image({ source, horizontalCenter: 0, verticalCenter: 0, width: 960, height: 1390 });
