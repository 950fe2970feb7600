import { drawPoses } from '../figures/figure';
import { accents } from './ink';
import { drawSymbol, isSymbol } from './symbols';
import { type ThingName, things } from './things';

/** What is ridden is seen whole, people from the chest up. */
function drawFigure(name: string): string {
  const [{ svg, left, top, right, bottom }] = drawPoses(name, 'steady', [0]);
  const [width, height] = [right - left, bottom - top];
  const isPerson = /zhujue/.test(name);
  const size = isPerson ? height * 0.62 : Math.max(width, height);
  const x = (left + right - size) / 2;
  const y = isPerson ? top : bottom - (size + height) / 2;
  return `<svg width="100" height="100" viewBox="${x} ${y} ${size} ${size}">${svg}</svg>`;
}

/** Pictures that say what they show: a figure, or a thing or symbol and its colour, such as "robe_3". */
const figure = /^(horse|ride|nanzhujue|nvzhujue)_/;
const named = /^([A-Za-z-]+)_(\d)$/;

export function drawNamed(name: string): string | undefined {
  if (figure.test(name)) return drawFigure(name);
  const [, sign = '', number] = named.exec(name) ?? [];
  const color = accents[Number(number) % accents.length]!;
  if (Object.hasOwn(things, sign)) return things[sign as ThingName](color);
  return sign && isSymbol(sign) ? drawSymbol(sign, color) : undefined;
}
