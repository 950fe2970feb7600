import { drawBanner } from './banner';
import * as frames from './frames';
import { colors, glyph, moved, tone } from './ink';
import { landscape } from './places';
import type { NameRandom } from './random';
import { drawSymbol, type SymbolName } from './symbols';
import { type ThingName, things } from './things';

/** How a picture is drawn: its natural size, and its content for that size or for the one a sheet gives it. */
export interface Kind {
  width: number;
  height: number;
  draw(name: string, width: number, height: number, random: NameRandom): string;
}

/**
 * The pictures that a feature brings: `export const pictures: Pictures` in a file of `rules/`. A name may hold `*` for
 * any letters; with a slash it stands for the end of an address, as in "image/mail/*".
 */
export type Pictures = Readonly<Record<string, Kind>>;

/** The first pattern that fits holds. */
export type Rule = readonly [pattern: RegExp, kind: Kind];

/** One of our own things, or a symbol of the icon set: https://game-icons.net shows them all. */
export type SignName = ThingName | SymbolName;

const { amber, gold, ink, snow, stone, vermilion, walnut } = colors;

/** Stands in pictures that show just anything, since no rule knows their name. */
export const unknownMark = '<!--anything-->';

export const kind = (width: number, height: number, draw: Kind['draw']): Kind => ({ width, height, draw });

/** Content made for a field of 100 x 100, brought to size. */
export const square = (size: number, draw: (name: string, random: NameRandom) => string): Kind =>
  kind(size, size, (name, width, height, random) => {
    const scale = Math.min(width, height) / 100;
    return moved((width - 100 * scale) / 2, (height - 100 * scale) / 2, scale, draw(name, random));
  });

const letters = (text: string, ...[x, y, size, color, line]: [number, number, number, string, number]): string =>
  text && glyph(text, x, y, size, color, line);

const isThing = (name: SignName): name is ThingName => Object.hasOwn(things, name);

/** A thing or a symbol in its colour, in a field of 100 x 100. */
export const drawSign = (name: SignName, color: string, light?: number): string =>
  isThing(name) ? things[name](color) : drawSymbol(name, color, light);

/** How light symbols are on a dark ground. */
export const bright = 0.68;

/** A thing alone: an item, a treasure, a part of a window. */
export const sign = (name: SignName, color: string = gold, size = 90): Kind =>
  square(size, () => drawSign(name, color));

/** The round golden button of a function. */
export const icon = (name: SignName, color: string = gold, size = 84): Kind =>
  square(size, () => frames.medallion(drawSign(name, color), isThing(name) ? undefined : color));

/** The same on a main screen, with its name. */
export const entry = (text: string, name: SignName, color: string = gold): Kind =>
  kind(88, 94, (_, w, h) => {
    // A little room stays between the names of neighbours.
    const size = Math.min(21, (w - 10) / text.length);
    return (
      moved(5.5, 2.5, 0.77, frames.medallion(drawSign(name, color), color)) + glyph(text, w / 2, h - 5, size, snow, 5)
    );
  });

/** A skill: a light symbol on a ring of its colour. */
export const skill = (name: SignName, color: string = gold, size = 90): Kind =>
  square(size, () => frames.orb(color, drawSign(name, color, bright)));

/** A rune, a talent, an emblem: a light symbol on a tile of its colour. */
export const tile = (name: SignName, color: string = gold, size = 90): Kind =>
  square(size, () => frames.tile(color, drawSign(name, color, bright)));

/** One of the small marks: star, lock, plus, arrows, tick, cross, dot, question. */
export const mark = (name: frames.MarkName, color: string = gold, size = 40): Kind =>
  square(size, () => frames.marks[name](color));

export const button = (color: string = vermilion, text = '', width = 180, height = 66): Kind =>
  kind(width, height, (_, w, h) => frames.button(w, h, color) + letters(text, w / 2, h * 0.66, h * 0.42, snow, 3));

export const tab = (isChosen: boolean, text = '', width = 130, height = 60): Kind =>
  kind(
    width,
    height,
    (_, w, h) => frames.tab(w, h, isChosen) + letters(text, w / 2, h * 0.68, h * 0.42, isChosen ? gold : snow, 3),
  );

/** Letters alone, for names that end in "zi" and the like. */
export const words = (text: string, color: string = gold, height = 40): Kind =>
  kind(Math.ceil(text.length * height * 0.82) + 8, height, (_, w, h) =>
    glyph(text, w / 2, h * 0.78, Math.min(h * 0.76, (w / text.length) * 0.94), color, h * 0.1),
  );

/** The title of a window or of a part of it, on a plaque. */
export const title = (text: string, width = 280, height = 56): Kind =>
  kind(
    width,
    height,
    (_, w, h) =>
      frames.plaque(w, h) + letters(text, w / 2, h * 0.67, Math.min(h * 0.48, (w - h * 1.6) / text.length), gold, 3),
  );

/** Large letters on a cloth, with light behind them: a victory, the name of an event. */
export const headline = (text: string, cloth: string = vermilion, width = 520, height = 190): Kind =>
  kind(width, height, (_, w, h) => drawBanner(w, h, text, { cloth, letters: '#ffe28a', rays: gold }));

/** The print of a seal: 已领取, 未达成. */
export const stamp = (text: string, color: string = vermilion, width = 116, height = 60): Kind =>
  kind(width, height, (_, w, h) => frames.stamp(w, h, text, color));

/** A character or two on the edge of an icon. */
export const badge = (text: string, color: string = vermilion): Kind =>
  kind([26, 26, 46, 62][text.length] ?? 80, 26, (_, w, h) => frames.badge(w, h, text, color));

/** A ribbon under a word. */
export const ribbon = (color: string = vermilion, text = '', width = 120, height = 40): Kind =>
  kind(
    width,
    height,
    (_, w, h) => frames.ribbon(w, h, color) + letters(text, w / 2 - h * 0.1, h * 0.7, h * 0.5, snow, 2),
  );

/** The quiet ground of a row, a card or a part of a window. */
export const panel = (color: string = walnut, width = 640, height = 180, line?: string): Kind =>
  kind(width, height, (_, w, h) => frames.panel(w, h, color, line));

/** A sheet of paper: what is written there is dark. */
export const paper = (width = 600, height = 56, color?: string): Kind =>
  kind(width, height, (_, w, h) => frames.paper(w, h, color));

/** A dark strip that fades to both sides. */
export const strip = (color: string = ink, width = 480, height = 60): Kind =>
  kind(width, height, (_, w, h) => frames.strip(w, h, color));

/** A whole window's ground. */
export const ground = kind(720, 1280, (_, w, h) => frames.windowGround(w, h));

/** Hills and halls, another picture for each name: behind a window or a card. */
export const scene = (width = 720, height = 1280): Kind =>
  kind(width, height, (_, w, h, random) => landscape(random, w, h, w >= h));

/** The picture at the head of a window: a landscape with its subject and its name. */
export const banner = (text: string, name: SignName, color: string = amber, width = 640, height = 200): Kind =>
  kind(width, height, (_, w, h, random) => {
    const size = Math.min(h * 0.24, (w * 0.55) / text.length);
    return (
      landscape(random, w, h) +
      `<linearGradient id="dusk"><stop stop-color="${ink}" stop-opacity=".85"/><stop offset="1" stop-color="${ink}" stop-opacity=".1"/></linearGradient>` +
      `<rect width="${w}" height="${h}" fill="url(#dusk)"/>` +
      moved(w - h * 0.98, h * 0.08, h * 0.0084, drawSign(name, color)) +
      glyph(text, w * 0.06 + (size * text.length) / 2, h * 0.58, size, gold, size * 0.14)
    );
  });

export const bar = (color: string = gold, width = 300, height = 22): Kind =>
  kind(width, height, (_, w, h) => frames.bar(w, h, color, false));

/** What a bar lies in. */
export const track = (width = 304, height = 26): Kind => kind(width, height, (_, w, h) => frames.bar(w, h, ink, true));

/** A frame whose colour tells the quality; open ones show what lies below. */
export const frame = (color: string = stone, isOpen = false, width = 100, height = width): Kind =>
  kind(width, height, (_, w, h) => frames.qualityFrame(w, h, color, isOpen));

export const ring = (color: string = gold, size = 100): Kind => kind(size, size, (_, w) => frames.roundFrame(w, color));

/** Nothing but a colour. */
export const fill = (color: string, width = 64, height = 64): Kind =>
  kind(width, height, (_, w, h) => `<rect width="${w}" height="${h}" fill="${color}"/>`);

/** Shades of a colour that suit a ground with light text on it. */
export const dark = (color: string): string => tone(color, -0.5);

export { accents, colorOfQuality, colors, qualityColors, tone } from './ink';
