/** The colours of all pictures, and how a shape is put on paper: flat colour, one ink line. */
export const colors = {
  ink: '#1b1410',
  lacquer: '#2b1d17',
  /** Ground of windows; on it stand light texts and the colours of qualities. */
  walnut: '#33231b',
  wood: '#5a3a29',
  bronze: '#8a5a3c',
  parchment: '#efe0bf',
  straw: '#d9c296',
  gold: '#d8a84a',
  vermilion: '#b5372a',
  jade: '#4f8f6b',
  river: '#4a7396',
  plum: '#7d5a8c',
  amber: '#cf7a2f',
  rose: '#b8697d',
  stone: '#8f8675',
  snow: '#f6ead0',
  skin: '#e2b98c',
} as const;

/** The colours that things are told apart by. */
export const accents = [
  colors.vermilion,
  colors.jade,
  colors.river,
  colors.plum,
  colors.amber,
  colors.gold,
  colors.rose,
  colors.bronze,
] as const;

/** From the plainest quality to the rarest. */
export const qualityColors = [
  colors.stone,
  colors.jade,
  colors.river,
  colors.plum,
  colors.amber,
  colors.rose,
  colors.vermilion,
  '#3f9c98',
  colors.gold,
] as const;

/** The colours of frames by quality, as the client chooses them. */
const frames = [0, 1, 2, 3, 4, 6, 8, 7, 5];
export const colorOfQuality = (quality = 0): string => qualityColors[frames[quality] ?? 0]!;

/** Lighter towards snow above 0, darker towards ink below. */
export function tone(color: string, amount: number): string {
  const from = Number.parseInt(color.slice(1), 16);
  const to = Number.parseInt((amount > 0 ? colors.snow : colors.ink).slice(1), 16);
  const share = Math.abs(amount);
  const mix = (shift: number) => {
    const value = (from >> shift) & 255;
    return Math.round(value + (((to >> shift) & 255) - value) * share) << shift;
  };
  return `#${(mix(16) | mix(8) | mix(0)).toString(16).padStart(6, '0')}`;
}

const line = ` stroke="${colors.ink}" stroke-linejoin="round" stroke-linecap="round"`;

/** A filled shape with an ink line of the given width. */
export const shape = (d: string, fill: string, width = 3): string =>
  `<path d="${d}" fill="${fill}"${width ? `${line} stroke-width="${width}"` : ''}/>`;

export const stroke = (d: string, color: string = colors.ink, width = 3): string =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;

export const disc = (x: number, y: number, r: number, fill: string, width = 3): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${width ? `${line} stroke-width="${width}"` : ''}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, alpha = 1): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${alpha < 1 ? ` opacity="${alpha}"` : ''}/>`;

export const box = (x: number, y: number, w: number, h: number, r: number, fill: string, width = 3): string =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"${width ? `${line} stroke-width="${width}"` : ''}/>`;

export const glyph = (text: string, x: number, y: number, size: number, fill: string, width = 0): string =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="700" text-anchor="middle" font-family="Noto Serif CJK SC,Songti SC,SimSun,WenQuanYi Micro Hei,serif" fill="${fill}"${
    width ? `${line} stroke-width="${width}" paint-order="stroke"` : ''
  }>${text.replace('&', '&amp;').replace('<', '&lt;')}</text>`;

export const moved = (x: number, y: number, scale: number, inner: string): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${inner}</g>`;
