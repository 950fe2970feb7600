import { drawFightFont } from '../fightFont';
import { clipFiles } from '../figures';
import { fontColor } from '../fonts';
import { drawMap } from '../maps';
import { kindOf, nameOf } from './find';
import { colors, glyph } from './ink';
import { ground } from './places';
import { NameRandom } from './random';

const document = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

const colorless = '<filter id="colorless"><feColorMatrix type="saturate" values="0.08"/></filter>';

/** A fitting picture for any address that the client asks for: the same each time, and never a hole. */
export function drawPicture(url: string): string {
  if (/\/font\/fight\./.test(url)) return drawFightFont();
  const [, map = '', file = ''] = /\/map\/([^/]+)\/(.+)$/.exec(url) ?? [];
  const mapPicture = drawMap(map, file);
  if (mapPicture) return mapPicture;
  const chunk = /\/map\/([^/]+)\/(image\/|small\.)/.exec(url);
  if (chunk) {
    const size = chunk[2] === 'image/' ? 512 : 256;
    return document(size, size, ground(chunk[1]!, new NameRandom(url), new NameRandom(chunk[1]!), size));
  }
  if (/\/movie\//.test(url) && !/\/(shadow|statics)\//.test(url)) return clipFiles(url.replace(/\.[^./]*$/, '')).svg;
  const { width, height, draw } = kindOf(url);
  // A skill that cannot be used has the same picture without its colours.
  const lively = url.replace(/(image\/(?:skill|newMainCity)\/.*)_s(\.\w+)$/, '$1$2');
  const content = draw(nameOf(lively), width, height, new NameRandom(lively));
  return document(width, height, lively === url ? content : `${colorless}<g filter="url(#colorless)">${content}</g>`);
}

/** A picture that lies on a sheet together with others. */
export interface Member {
  name: string;
  x: number;
  y: number;
  w: number;
  h: number;
}

function drawMember({ name, w, h }: Member, color: string = colors.gold): string {
  if ([...name].length === 1) return glyph(name, w / 2, h * 0.8, Math.min(w * 1.5, h * 0.9), color, h * 0.12);
  return kindOf(name).draw(name, w, h, new NameRandom(name));
}

/** A sheet whose members lie where its description says. */
export function drawSheet(url: string, members: readonly Member[]): string {
  const width = Math.max(1, ...members.map(({ x, w }) => x + w));
  const height = Math.max(1, ...members.map(({ y, h }) => y + h));
  const cells = members.map(
    (member) =>
      `<svg x="${member.x}" y="${member.y}" width="${member.w}" height="${member.h}">${drawMember(member, fontColor(url))}</svg>`,
  );
  return document(width, height, cells.join(''));
}
