import { skin } from '../../engine/ui/skin';
import { commonWindowBg } from './CommonWindowBg';

/** The skin of full windows that show nothing beside their pages. */
export const FubenSkin = skin('FubenSkin', {}, commonWindowBg('commonWindowBg'));
