import type { AtlasFile, SkeletonFile } from '../src/engine/armature/format';
import { packZip, toJson } from './archives';

/** One skeletal animation: how it moves, and the picture that its parts are cut from. */
export interface SampleFigure {
  skeleton: SkeletonFile;
  atlas: AtlasFile;
  svg: string;
}

/** `figures/index.ts` exports the figures by resource name; each is made when it is first asked for. */
type Figures = Record<string, () => SampleFigure>;

const files = import.meta.glob<{ figures: Figures }>('./figures/index.ts', { eager: true });
const figures: Figures = Object.assign({}, ...Object.values(files).map((file) => file.figures));
const made = new Map<string, SampleFigure>();

function findFigure(name: string): SampleFigure | undefined {
  if (!made.has(name) && Object.hasOwn(figures, name)) made.set(name, figures[name]());
  return made.get(name);
}

/** Skeleton and atlas description of a figure in one file, as the client loads them. */
export function packFigure(name: string, { skeleton, atlas }: SampleFigure): Uint8Array {
  return packZip({ [`${name}_ske.dbbin`]: toJson(skeleton), [`${name}_tex.json`]: toJson(atlas) });
}

const address = /^resource\/assets\/dragonbones\/([^/]+)\/\1(\.dzf|_tex\.png)$/;

/** The bundle of a figure, by its URL. */
export function findBundle(url: string): Uint8Array | undefined {
  const [, name, ending] = address.exec(url) ?? [];
  const figure = ending === '.dzf' ? findFigure(name) : undefined;
  return figure && packFigure(name, figure);
}

/** The picture of a figure as SVG, by its URL. */
export function figurePicture(url: string): string | undefined {
  const [, name, ending] = address.exec(url) ?? [];
  return ending === '_tex.png' ? findFigure(name)?.svg : undefined;
}
