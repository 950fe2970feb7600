import { drawPoses } from '../figures';
import { lookOf } from '../figures/look';
import { qualityFrame } from './frames';
import { colors, disc, oval, tone } from './ink';

/** What is seen of a figure of the usual size, with its feet at 0, 0: the head, or more of it. */
const HEAD = [-44, -158, 88, 88] as const;
const BUST = [-50, -165, 100, 137.5] as const;

function cut(name: string, view: readonly number[], w: number, h: number): string {
  const look = lookOf(name);
  const size = look.kind === 'human' ? look.size : 1;
  const box = view.map((value) => value * size).join(' ');
  return `<svg width="${w}" height="${h}" viewBox="${box}">${drawPoses(name, 'steady', [0])[0]!.svg}</svg>`;
}

/** The head of a figure that fights on the maps. */
export const figureHead = (name: string, w: number, h: number): string =>
  disc(w / 2, h / 2, w * 0.7, tone(colors.bronze, -0.3), 0) + cut(name, HEAD, w, h);

export const figureBust = (name: string, w: number, h: number): string =>
  qualityFrame(w, h, colors.bronze, true) + cut(name, BUST, w, h);

/** A figure from head to foot, as large as there is room. */
export function figureWhole(name: string, w: number, h: number): string {
  const { svg, left, top, right, bottom } = drawPoses(name, 'steady', [0])[0]!;
  return `<svg width="${w}" height="${h}" viewBox="${left} ${top} ${right - left} ${bottom - top + 8}">${oval(0, 0, 44, 8, colors.ink, 0.3)}${svg}</svg>`;
}
