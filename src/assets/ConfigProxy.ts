import type { ClipDescription } from '../engine/clip/ClipFactory';
import { resources } from '../engine/res/ResourceManager';
import type { SheetFrame } from '../engine/res/SpriteSheet';
import { openZip, type ZipEntries } from '../engine/res/zip';
import { SheetProcessor } from './SheetProcessor';

/** What a sheet holds: its pictures by name and, unless it comes from the archive, its picture file. */
export interface SheetDescription {
  file?: string;
  frames: Record<string, SheetFrame>;
}

interface CompactClips {
  /** x, y, width and height of each region in turn. */
  res: number[] | ClipDescription['res'];
  /** For each clip the x and y of its frames in turn; frame k shows region k + 1. */
  mc: Record<string, { frames: number[]; frameRate?: number }>;
}

const memberName = (path: string): string => path.replaceAll('/', '-');

function expandClips(clips: CompactClips): ClipDescription {
  const regions = clips.res;
  if (!Array.isArray(regions) || !regions.length) return clips as unknown as ClipDescription;
  const res: ClipDescription['res'] = {};
  for (let at = 0; at < regions.length; at += 4) {
    const [x, y, w, h] = regions.slice(at, at + 4);
    res[at / 4 + 1] = { x, y, w, h };
  }
  const mc: ClipDescription['mc'] = {};
  for (const [name, clip] of Object.entries(clips.mc)) {
    const frames: ClipDescription['mc'][string]['frames'] = [];
    for (let at = 0; at < clip.frames.length; at += 2) {
      frames.push({ res: at / 2 + 1, x: clip.frames[at], y: clip.frames[at + 1] });
    }
    mc[name] = { ...clip, frames };
  }
  return { ...clips, res, mc };
}

/** The archives that describe skeletal animations, frame animations and sheets. What they lack is loaded by URL. */
export class ConfigProxy {
  static dragonFiles: ZipEntries = new Map();
  static mcFiles: ZipEntries = new Map();
  static atlasFiles: ZipEntries = new Map();

  /** Needs the three archives; they are released as soon as they are opened. */
  static Init(): void {
    ConfigProxy.dragonFiles = ConfigProxy._open('dragonbones_json');
    ConfigProxy.mcFiles = ConfigProxy._open('mc_json');
    ConfigProxy.atlasFiles = ConfigProxy._open('sheet_json');
    ConfigProxy.initSheet();
  }

  static initSheet(): void {
    resources.setProcessor('sheet', new SheetProcessor(ConfigProxy.getSheetDataByPath));
  }

  /** Skeleton and atlas description of an animation, or the path when the archive has none for it. */
  static getDragonDataByPath(path: string): Uint8Array | string {
    const name = memberName(path.slice(path.indexOf('dragonbones'), -'.dzf'.length));
    return ConfigProxy.dragonFiles.get(name)?.bytes() ?? path;
  }

  static getMCDataByPath(path: string): ClipDescription | string {
    const member = ConfigProxy.mcFiles.get(memberName(path.slice(path.indexOf('movie'))));
    return member ? expandClips(JSON.parse(member.text())) : path;
  }

  static getSheetDataByPath(url: string): SheetDescription | string {
    const name = url
      .replace('assets/atlas/', 'atlas_ui/')
      .replace('assets/atlas_ui/', 'atlas_ui/')
      .replace('.json', '');
    const member = ConfigProxy.atlasFiles.get(memberName(name));
    return member ? JSON.parse(member.text()) : url;
  }

  private static _open(name: string): ZipEntries {
    const bytes = resources.getRes(name) as Uint8Array | undefined;
    if (!bytes) {
      console.error(`${name} is not loaded: its files are loaded one by one`);
      return new Map();
    }
    resources.destroyRes(name);
    return openZip(bytes);
  }
}
