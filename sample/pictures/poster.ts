import { drawBanner } from './banner';
import * as frames from './frames';
import { moved } from './ink';
import { colors, dark, drawSign, type Kind, kind, type SignName } from './kinds';

const { gold } = colors;
const [side, top] = [50, 120];

/** A picture that is a popup by itself: a cloth with its name over a chest of wood, and nothing beside them. */
export const poster = (text: string, name: SignName | undefined, color: string, width = 640, height = 640): Kind =>
  kind(width, height, (_, w, h) => {
    const chest = moved(side, top, 1, frames.panel(w - 2 * side, h - top, dark(color), gold));
    const thing = name ? moved(w / 2 - 80, 190, 1.6, drawSign(name, gold)) : '';
    return chest + thing + drawBanner(w, 220, text, { cloth: color, letters: '#ffe28a', rays: gold });
  });
