/*
 * Builds the frames, grounds, buttons and small signs of the pictures as SVG text, without an svg
 * element around it. Most functions take a width and a height and compute their coordinates from
 * them, while the marks and the round or square icon grounds work in a field of 100 x 100 that a
 * caller scales. Later pieces cover earlier ones, so the order in which strings are joined is the
 * order of layers. Nothing is random or remembered: the same arguments give the same text.
 */
import { box, colors, disc, glyph, moved, shape, stroke, tone } from './ink';

const { bronze, gold, ink, jade, lacquer, parchment, snow, straw, vermilion, walnut } = colors;

/**
 * SVG centres a line on its edge, so half the width falls outside the rectangle. Callers inset by
 * at least that half: a line of 12 placed at 6 covers exactly 0 to 12.
 */
const outline = (x: number, y: number, w: number, h: number, r: number, color: string, width: number): string =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="none" stroke="${color}" stroke-width="${width}"/>`;

/** The quiet ground of windows and rows: dark wood within a golden line. */
export const panel = (w: number, h: number, fill: string = walnut, line = tone(fill, 0.22)): string =>
  box(1.5, 1.5, w - 3, h - 3, 8, fill) + outline(5, 5, w - 10, h - 10, 6, line, 2);

/** A sheet with torn edges and the fibres of rice paper: dark letters stand on it. */
export function paper(w: number, h: number, color: string = parchment): string {
  // Gives the points of one side. A length of 632 makes 19 steps, and a short side still gets 3.
  // The last point lies at the full length, where the next side goes on. The offsets run -1, 1, 3,
  // 0, 2 and repeat, so the tear looks uneven but stays the same for the same size.
  const tear = (length: number, point: (at: number, off: number) => string) => {
    const steps = Math.max(3, Math.round(length / 34));
    return Array.from({ length: steps }, (_, i) => point(((i + 1) / steps) * length, ((i * 7) % 5) - 1)).join('');
  };
  // Runs clockwise from the top left: top, right, bottom, left. Each side turns the offset so that
  // a positive one cuts into the sheet; -1 reaches outwards, to 3 from the border. The path is
  // left open here and closed with z where it is used.
  const edge =
    'M4 4' +
    tear(w - 8, (at, off) => `L${4 + at} ${4 + off}`) +
    tear(h - 8, (at, off) => `L${w - 4 - off} ${4 + at}`) +
    tear(w - 8, (at, off) => `L${w - 4 - at} ${h - 4 - off}`) +
    tear(h - 8, (at, off) => `L${4 + off} ${h - 4 - at}`);
  // One fibre for each 9000 square units begun: 600 x 56 gives 4. The multipliers scatter them
  // without a random source, and the remainders keep their starts within the sheet, which counts
  // on w above 40 and h above 18.
  const fibres = Array.from({ length: Math.ceil((w * h) / 9000) }, (_, i) => {
    const [x, y] = [12 + ((i * 137) % (w - 40)), 10 + ((i * 59) % (h - 18))];
    return `M${x} ${y}q9 ${(i % 5) - 2} 18 ${(i % 3) - 1}`;
  }).join('');
  return (
    shape(`${edge}z`, color, 2.5) +
    `<g opacity=".35">${stroke(fibres, tone(color, -0.3), 1.5)}</g>` +
    `<path d="${edge}z" fill="none" stroke="${tone(color, -0.25)}" stroke-width="6" opacity=".35"/>`
  );
}

/** Something to write into, or to tick. */
export const inset = (w: number, h: number): string =>
  box(1.5, 1.5, w - 3, h - 3, 8, tone(lacquer, -0.4)) + outline(3.5, 3.5, w - 7, h - 7, 7, bronze, 2);

/** Far hills in the mist, with clouds above them and a last warm light: so faint that every text can be read on it. */
function eveningHills(w: number, h: number): string {
  const ground = tone(walnut, -0.15);
  // A ridge in four waves, each a quarter of the width. Every t mirrors the control point before
  // it, so the waves join without a kink. The rises add up to -wave / 4: with a wave of 120 the
  // right end lies 30 higher than the left. The path then drops to the bottom and closes.
  const hills = (top: number, wave: number, light: number) => {
    const [y, step] = [h * top, w / 4];
    return shape(
      `M0 ${y}q${step / 2} ${-wave} ${step} ${-wave / 3}t${step} ${wave / 3}t${step} ${-wave / 2}t${step} ${wave / 4}V${h}H0z`,
      tone(colors.wood, light),
      0,
    );
  };
  const drift = (x: number, y: number, size: number) =>
    `<g transform="translate(${w * x} ${h * y}) scale(${size})" opacity=".1">${curl}${moved(-26, 9, 0.7, curl)}</g>`;
  // The light lies over the ground but behind the hills. The ridges go from far to near, each
  // starting lower and darker than the one before, so a changed order would hide the nearer ones.
  return (
    `<radialGradient id="evening" cy=".72" r=".62"><stop stop-color="${colors.amber}" stop-opacity=".3"/><stop offset="1" stop-color="${colors.amber}" stop-opacity="0"/></radialGradient>` +
    `<rect width="${w}" height="${h}" fill="${ground}"/><rect width="${w}" height="${h}" fill="url(#evening)"/>` +
    `<g opacity=".55">${hills(0.6, 120, -0.3)}${hills(0.7, 100, -0.48)}${hills(0.81, 80, -0.66)}</g>` +
    drift(0.2, 0.5, 3) +
    drift(0.72, 0.58, 2.4) +
    drift(0.45, 0.42, 1.8)
  );
}

/** A window's whole background. */
export function windowGround(w: number, h: number): string {
  // One mark serves all four corners: a negative scale mirrors it around its own origin, so it
  // grows inwards from whichever corner it is moved to.
  const corner = (x: number, y: number, sx: number, sy: number) =>
    `<g transform="translate(${x} ${y}) scale(${sx} ${sy})">${stroke('M4 34V4h30M12 26V12h14v8h-6', gold, 3)}</g>`;
  return (
    eveningHills(w, h) +
    outline(6, 6, w - 12, h - 12, 6, lacquer, 12) +
    outline(18, 18, w - 36, h - 36, 4, bronze, 2) +
    corner(20, 20, 1, 1) +
    corner(w - 20, 20, -1, 1) +
    corner(20, h - 20, 1, -1) +
    corner(w - 20, h - 20, -1, -1)
  );
}

/** The edge of a full window, with its golden line towards the content. */
export function beam(w: number, h: number, isTop: boolean): string {
  // The top edge of the golden line, which is 3 high. A top beam has it near its lower side and a
  // bottom beam near its upper side; the darker half and the bronze line lie on the side away from
  // the content.
  const line = isTop ? h - 5 : 2;
  return (
    `<rect width="${w}" height="${h}" fill="${lacquer}"/>` +
    `<rect y="${isTop ? 0 : h * 0.5}" width="${w}" height="${h * 0.5}" fill="${tone(lacquer, -0.3)}"/>` +
    `<rect y="${line}" width="${w}" height="3" fill="${gold}"/>` +
    `<rect y="${isTop ? line - 5 : line + 6}" width="${w}" height="1.5" fill="${bronze}"/>`
  );
}

/** Where a figure stands in a window: a halo of light over a round stone. */
export function stand(w: number, h: number): string {
  const [x, y] = [w / 2, h * 0.9];
  // The circles share a centre and overlap, so the light adds up inwards: 9% at the rim, about 31%
  // where all four lie on each other.
  const glows = [0.5, 0.42, 0.33, 0.24].map(
    (share) => `<circle cx="${x}" cy="${h * 0.46}" r="${w * share}" fill="${colors.amber}" opacity=".09"/>`,
  );
  // Drawn twice: the wider dark stone first, then a smaller, lighter one raised by 9, so that the
  // lower one shows as the thickness of the slab.
  const stone = (rx: number, up: number, fill: string) =>
    `<ellipse cx="${x}" cy="${y - up}" rx="${rx}" ry="${rx * 0.22}" fill="${fill}" stroke="${ink}" stroke-width="3"/>`;
  return (
    glows.join('') + stone(w * 0.36, 0, tone(colors.bronze, -0.45)) + stone(w * 0.34, 9, tone(colors.bronze, -0.15))
  );
}

/** Lets light text be read on any map. */
export const shade = (w: number, h: number): string =>
  `<rect width="${w}" height="${h}" rx="12" fill="${ink}" opacity=".62"/>` +
  `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="11" fill="none" stroke="${bronze}" stroke-width="1.5"/>`;

/** A frame for an item or a head: the colour tells the quality, the middle shows what lies below or a dark ground. */
export function qualityFrame(w: number, h: number, color: string, isOpen: boolean): string {
  // An open frame adds no ground at all, so whatever was drawn before it stays visible in the
  // middle.
  const ground = isOpen
    ? ''
    : box(6, 6, w - 12, h - 12, 6, tone(color, -0.55), 0) + box(10, 10, w - 20, h - 20, 4, tone(color, -0.4), 0);
  // The ink line covers 0 to 8 and the coloured one 2 to 6 on top of it, which leaves 2 of ink on
  // either side. Drawn the other way round, the ink would hide the colour.
  return (
    ground +
    outline(4, 4, w - 8, h - 8, 8, ink, 8) +
    outline(4, 4, w - 8, h - 8, 8, color, 4) +
    outline(8, 8, w - 16, h - 16, 5, tone(color, 0.45), 1)
  );
}

/**
 * The round counterpart of the quality frame, with its middle left open. At size 100 the ink
 * covers the radii 40 to 50, the colour 42.5 to 47.5, and a thin light line marks the inner edge
 * at 42.
 */
export const roundFrame = (size: number, color: string): string => {
  const ring = (r: number, line: string, width: number) =>
    `<circle cx="${size / 2}" cy="${size / 2}" r="${r}" fill="none" stroke="${line}" stroke-width="${width}"/>`;
  return ring(size / 2 - 5, ink, 10) + ring(size / 2 - 5, color, 5) + ring(size / 2 - 8, tone(color, 0.4), 1);
};

export function button(w: number, h: number, color: string): string {
  // A golden plate, the coloured face 4 further in, and a sheen over the upper part. At a height
  // of 66 the sheen is 21 high.
  return (
    box(2, 2, w - 4, h - 4, 9, gold) +
    box(6, 6, w - 12, h - 12, 6, color, 2) +
    `<rect x="8" y="8" width="${w - 16}" height="${(h - 16) * 0.42}" rx="5" fill="${tone(color, 0.2)}" opacity=".6"/>`
  );
}

export const closeButton = (w: number, h: number): string =>
  button(w, h, vermilion) +
  stroke(
    `M${w * 0.34} ${h * 0.34}l${w * 0.32} ${h * 0.32}M${w * 0.66} ${h * 0.34}l${-w * 0.32} ${h * 0.32}`,
    snow,
    w * 0.1,
  );

/** What is slid along a track. */
export const knob = (size: number): string =>
  disc(size / 2, size / 2, size / 2 - 3, gold, 3) + disc(size / 2, size / 2, size / 2 - 10, tone(gold, 0.5), 1.5);

/**
 * The inner line is not closed, so it stays open at the foot, where the tab meets what lies below
 * it. The last v of each path undoes the start: 14 + (h - 16) ends at h - 2 again.
 */
export const tab = (w: number, h: number, isChosen: boolean): string =>
  shape(
    `M2 ${h - 2}V14q0-12 12-12H${w - 14}q12 0 12 12v${h - 16}z`,
    isChosen ? tone(vermilion, -0.1) : tone(lacquer, 0.1),
  ) + stroke(`M8 ${h - 4}V15q0-7 8-7H${w - 16}q8 0 8 7v${h - 19}`, isChosen ? gold : colors.bronze, 2);

/** A ribbon under a word that the window puts on it, or under the mark of a state. */
export const ribbon = (w: number, h: number, color: string): string =>
  shape(`M2 3H${w - 2}l${-h * 0.25} ${h / 2 - 3}L${w - 2} ${h - 3}H2z`, color, 2.5) +
  stroke(`M7 8H${w - h * 0.3}M7 ${h - 8}H${w - h * 0.3}`, tone(color, 0.4), 1.5);

/**
 * A cloud drawn near the origin in fixed units, about 2 to 30 across. It is shared as finished
 * text, so each use has to place and scale it with a group of its own.
 */
const curl = stroke('M2 8h22c8 0 8-12 0-12-1-9-15-9-15 0 0 5 8 5 8 0', gold, 3);

/**
 * The scale is h / 24, so 0.7 * h equals 16.8 units of the curl, about its middle. That centres
 * the cloud at any width.
 */
export const cloud = (w: number, h: number): string =>
  `<g transform="translate(${w / 2 - h * 0.7} ${h * 0.55}) scale(${h / 24})">${curl}</g>`;

/** A title's plaque: clouds on both sides of an empty middle. */
export const plaque = (w: number, h: number): string => {
  // A flip of -1 mirrors only the x axis. Both clouds therefore grow inwards from their anchors
  // and end about h away from the ends of the plaque: 0.4 * h + 30 / 50 * h.
  const side = (x: number, flip: number) =>
    `<g transform="translate(${x} ${h / 2}) scale(${flip * (h / 50)} ${h / 50})">${curl}</g>`;
  return (
    shape(`M${h * 0.3} 3H${w - h * 0.3}L${w - 3} ${h / 2}L${w - h * 0.3} ${h - 3}H${h * 0.3}L3 ${h / 2}z`, lacquer) +
    side(h * 0.4, 1) +
    side(w - h * 0.4, -1)
  );
};

/**
 * A track is ink with a bronze edge; a filling has no ink line but a shine, inset by h / 3 at both
 * ends, since h / 1.5 is twice that. At 300 x 22 the shine starts at 7.3 and is 285.3 wide.
 */
export const bar = (w: number, h: number, color: string, isTrack: boolean): string =>
  box(1, 1, w - 2, h - 2, h / 2, isTrack ? ink : color, isTrack ? 2 : 0) +
  (isTrack
    ? outline(1, 1, w - 2, h - 2, h / 2, colors.bronze, 1.5)
    : `<rect x="${h / 3}" y="2" width="${w - h / 1.5}" height="${h * 0.3}" rx="${h * 0.15}" fill="${tone(color, 0.45)}" opacity=".7"/>`);

/** A state as the print of a seal, which needs no reading twice. */
export const stamp = (w: number, h: number, word: string, color: string): string => {
  // Whichever is tighter decides, the height or the width shared among the letters: three letters
  // on 116 x 60 get 30.9 rather than 31.2. An empty word divides by zero, but the infinite result
  // loses to the height.
  const size = Math.min(h * 0.52, (w * 0.8) / word.length);
  const print = tone(color, 0.2);
  // The ink outline goes first, so 1.75 of it shows on either side of the coloured one. Text
  // stands on its baseline, hence the shift of 0.36 of its size to bring it to the middle.
  return (
    `<g transform="rotate(-8 ${w / 2} ${h / 2})" opacity=".92">${outline(w * 0.06, h * 0.14, w * 0.88, h * 0.72, 6, ink, 7)}${outline(w * 0.06, h * 0.14, w * 0.88, h * 0.72, 6, print, 3.5)}` +
    `${glyph(word, w / 2, h / 2 + size * 0.36, size, print, 4)}</g>`
  );
};

/**
 * Content for a field of 100 x 100 in the given colour. A mark with colours of its own may leave
 * the parameter out and still fits.
 */
type Mark = (color: string) => string;

/**
 * Takes the bow first and the colour later, so both locks share one body. The body is drawn over
 * the ends of the bow: the closed bow runs down to 46, beneath the body's edge at 44, while the
 * open one stops at 30 on its right side and hangs free.
 */
const padlock =
  (bow: string): Mark =>
  (color) =>
    stroke(bow, ink, 17) +
    stroke(bow, colors.stone, 9) +
    box(18, 44, 64, 48, 8, color, 5) +
    shape('M50 56a8 8 0 015 14l3 12H42l3-12a8 8 0 015-14z', ink, 0);

/** Small signs, 100 x 100. */
export const marks = {
  star: (color) =>
    shape('M50 6l13 28 31 4-23 21 6 31-27-15-27 15 6-31L6 38l31-4z', color, 5) +
    stroke('M42 28l8-12', tone(color, 0.6), 5),
  lock: padlock('M30 46V32c0-26 40-26 40 0v14'),
  unlocked: padlock('M30 46V26c0-26 40-26 40 0v4'),
  plus: (color) => disc(50, 50, 44, color, 5) + stroke('M50 26v48M26 50h48', snow, 13),
  up: (color) => shape('M50 8l38 42H66v42H34V50H12z', color, 5),
  down: (color) => shape('M50 92l38-42H66V8H34v42H12z', color, 5),
  left: (color) => shape('M8 50l42-38v22h42v32H50v22z', color, 5),
  right: (color) => shape('M92 50L50 12v22H8v32h42v22z', color, 5),
  // A stroke has no outline of its own, so a wider one in ink lies beneath: 23 against 14 leaves a
  // rim of 4.5.
  tick: (color) => stroke('M16 54l24 26 44-58', ink, 23) + stroke('M16 54l24 26 44-58', color, 14),
  cross: (color) => stroke('M22 22l56 56M78 22L22 78', ink, 23) + stroke('M22 22l56 56M78 22L22 78', color, 14),
  dot: () => disc(50, 50, 40, '#d8402f', 7) + disc(40, 38, 10, '#f0a090', 0),
  question: (color) => disc(50, 50, 44, color, 5) + glyph('?', 50, 74, 66, snow),
  reel: () =>
    disc(50, 50, 44, gold, 5) +
    disc(50, 50, 34, lacquer, 3) +
    disc(50, 27, 7, parchment, 0) +
    disc(69, 39, 5, straw, 0) +
    disc(73, 60, 4, straw, 0),
  petal: (color) =>
    shape('M50 6c30 20 34 60 0 88-34-28-30-68 0-88z', color, 2) + stroke('M50 24v50', tone(color, 0.5), 3),
} satisfies Record<string, Mark>;

/**
 * Follows the keys of the marks, which "satisfies" keeps exact, so a new mark extends this type by
 * itself.
 */
export type MarkName = keyof typeof marks;

/** A square button with a sign on it. */
export const signButton = (w: number, h: number, color: string, sign: MarkName): string => {
  // The question mark stands on a ground of its own elsewhere.
  const drawn = sign === 'question' ? glyph('?', 50, 86, 104, colors.snow) : marks[sign](colors.snow);
  // The sign fills the middle 60% of the button. Width and height are scaled apart, so a button
  // that is not square stretches its sign.
  return `${button(w, h, color)}<g transform="translate(${w * 0.2} ${h * 0.2}) scale(${(w * 0.6) / 100} ${(h * 0.6) / 100})">${drawn}</g>`;
};

/** A round function icon: lacquer within gold, the thing in the middle. */
export const medallion = (inner: string, ground: string = jade): string =>
  disc(50, 50, 46, gold, 3) +
  disc(50, 50, 40, tone(ground, -0.55), 2) +
  disc(50, 42, 30, tone(ground, -0.4), 0) +
  `<g transform="translate(19 18) scale(.62)">${inner}</g>`;

/** A light symbol on a tile of its colour. */
export const tile = (color: string, inner: string): string =>
  box(4, 4, 92, 92, 16, tone(color, 0.05), 5) +
  box(11, 11, 78, 78, 11, tone(color, -0.6), 0) +
  disc(50, 44, 33, tone(color, -0.4), 0) +
  `<g transform="translate(14 14) scale(.72)">${inner}</g>`;

/** The same, round: a skill. */
export const orb = (color: string, inner: string): string =>
  disc(50, 50, 46, color, 5) +
  disc(50, 50, 39, tone(color, -0.62), 2.5) +
  disc(50, 43, 30, tone(color, -0.42), 0) +
  `<g transform="translate(17 17) scale(.66)">${inner}</g>`;

/**
 * Circles from the largest to the smallest, since a later one covers those before. Their opacity
 * rises from 0.16 to 0.67 and the innermost is snow. At size 100 and strength 1 the radii are 48,
 * 37.4, 26.9 and 17.3; a higher strength can pass the edge of the field.
 */
export const glow = (size: number, color: string, strength: number): string =>
  [1, 0.78, 0.56, 0.36]
    .map(
      (r, i) =>
        `<circle cx="${size / 2}" cy="${size / 2}" r="${(size / 2 - 2) * r * strength}" fill="${i === 3 ? snow : color}" opacity="${0.16 + i * 0.17}"/>`,
    )
    .join('');

export const country = (w: number, h: number, word: string): string => {
  // A word outside this list is still written, on bronze.
  const hue = { 魏: colors.river, 蜀: vermilion, 吴: jade, 群: colors.stone, 神: colors.plum }[word] ?? colors.bronze;
  const size = Math.min(w, h);
  return (
    disc(w / 2, h / 2, size / 2 - 3, hue, 3) +
    disc(w / 2, h / 2, size / 2 - 8, tone(hue, -0.2), 0) +
    glyph(word, w / 2, h / 2 + size * 0.2, size * 0.54, snow)
  );
};

/** A small sign with a character or two, for the edge of an icon. */
export const badge = (w: number, h: number, word: string, color: string): string =>
  box(1, 1, w - 2, h - 2, 5, color, 2) + glyph(word, w / 2, h * 0.76, h * 0.72, snow);

/** A strip behind a short message: dark in the middle, gone at its ends. */
export const strip = (w: number, h: number, color: string): string => {
  // The colour is part of the id, so strips of different colours in one document keep their own
  // gradients; those of the same colour define the same stops. Dropping the first character
  // expects a colour written with #.
  const id = `strip${color.slice(1)}`;
  const stop = (at: number, alpha: number) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${alpha}"/>`;
  const rect = (y: number, height: number, fill: string) =>
    `<rect y="${y}" width="${w}" height="${height}" fill="${fill}"/>`;
  // The suffix l tells the gradient of the golden lines from that of the ground. Both use shares
  // from 0 to 1 of the shape they fill, so they suit any width.
  const line = `<linearGradient id="${id}l">${`<stop offset="0" stop-color="${gold}" stop-opacity="0"/><stop offset=".5" stop-color="${gold}"/><stop offset="1" stop-color="${gold}" stop-opacity="0"/>`}</linearGradient>`;
  return (
    `<defs><linearGradient id="${id}">${stop(0, 0)}${stop(0.12, 0.92)}${stop(0.88, 0.92)}${stop(1, 0)}</linearGradient>${line}</defs>` +
    rect(0, h, `url(#${id})`) +
    rect(0, 2, `url(#${id}l)`) +
    rect(h - 2, 2, `url(#${id}l)`)
  );
};
