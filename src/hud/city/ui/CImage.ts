import { Image } from '../../../engine/ui/Image';
import { part } from '../../../engine/ui/skin';

/** A picture of the painted city. */
export class CImage extends Image {}

export const cImage = part(CImage);
