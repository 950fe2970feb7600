import { image } from '../../engine/ui/parts';

/** A background larger than its page, which covers all screens: 960 x 1390 points. */
export const pageGround = (source: string) =>
  image({ source, horizontalCenter: 0, verticalCenter: 0, width: 960, height: 1390 });
