import { Image } from './Image';
import { Label } from './Label';
import { part } from './skin';

/** The plain parts of skins. Each control brings its own function from its own file. */
export const image = part(Image);
export const label = part(Label);
