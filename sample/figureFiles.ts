import { packZip, toJson } from './archives';
import { figureFiles } from './figures';

type Figure = ReturnType<typeof figureFiles>;

/** The bundle and the picture of a figure are asked for one after the other. */
const KEPT = 50;
const made = new Map<string, Figure>();

function findFigure(name: string): Figure {
  let figure = made.get(name);
  if (figure) return figure;
  if (made.size >= KEPT) made.clear();
  made.set(name, (figure = figureFiles(name)));
  return figure;
}

const address = /^resource\/assets\/dragonbones\/([^/]+)\/\1(\.dzf|_tex\.png)$/;

/** Skeleton and atlas description of a figure in one file, by its URL. */
export function findBundle(url: string): Uint8Array | undefined {
  const [, name, ending] = address.exec(url) ?? [];
  if (ending !== '.dzf') return undefined;
  const { skeleton, atlas } = findFigure(name);
  return packZip({ [`${name}_ske.dbbin`]: toJson(skeleton), [`${name}_tex.json`]: toJson(atlas) });
}

/** The picture of a figure as SVG, by its URL. */
export function figurePicture(url: string): string | undefined {
  const [, name, ending] = address.exec(url) ?? [];
  return ending === '_tex.png' ? findFigure(name).svg : undefined;
}
