import { createRequire } from 'node:module';
import type iconSet from '@iconify-json/game-icons/icons.json';
import { colors, tone } from './ink';

type Icons = (typeof iconSet)['icons'];

/** All of them are shown at https://game-icons.net. */
export type SymbolName = keyof Icons;

let icons: Map<string, { body: string }> | undefined;

/** The set is large: it is read when the first of its symbols is drawn. */
function findIcons(): Map<string, { body: string }> {
  const read = createRequire(import.meta.url);
  return (icons ??= new Map(Object.entries((read('@iconify-json/game-icons/icons.json') as { icons: Icons }).icons)));
}

export const isSymbol = (name: string): name is SymbolName => findIcons().has(name);

/** A symbol in a field of 100 x 100: light above, its colour below, within a thick ink line. */
export function drawSymbol(name: SymbolName, color: string, light = 0.5): string {
  const id = `light${color.slice(1)}${light * 100}`;
  const stop = (at: number, fill: string) => `<stop offset="${at}" stop-color="${fill}"/>`;
  const path = /d="([^"]+)"/.exec(findIcons().get(name)!.body)![1]!;
  return (
    `<linearGradient id="${id}" x2="0" y2="1">${stop(0.1, tone(color, light + 0.3))}${stop(0.9, tone(color, light - 0.3))}</linearGradient>` +
    `<path transform="translate(4 4) scale(.18)" d="${path}" fill="url(#${id})" stroke="${colors.ink}" stroke-width="36" stroke-linejoin="round" paint-order="stroke"/>`
  );
}
