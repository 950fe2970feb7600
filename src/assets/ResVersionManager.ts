import { LocationProperty } from '../core/host/LocationProperty';
import { launcher } from '../core/host/launcher';
import { hostPage } from '../core/host/page';
import { resources } from '../engine/res/ResourceManager';

const PACKS = 'resource/ktxassets';
/** Length of the packs' folder with the letter that tells their format. */
const PACK_FOLDER = `${PACKS}_e`.length;
const MAPS = 'resource/assets/map/';

/** Finds for every URL the folder and the name under which the resource server holds its newest version. */
export class ResVersionManager {
  static mInstance: ResVersionManager;

  /** A tree by the segments of paths, with a number for each file. */
  private readonly resVersionData: object = hostPage().verData ?? {};
  private readonly __base_ver__: number;
  private readonly __game_ver__: number = Number(LocationProperty.GetLocalGameVer()) || 0;
  /** Asked once, or whoever shows a picture would follow the page's settings. */
  private readonly _platform = LocationProperty.VerPlat;
  private readonly tempDict = new Map<string, number>();

  static Init(): void {
    ResVersionManager.mInstance = new ResVersionManager();
  }

  constructor() {
    this.__base_ver__ = Number((this.resVersionData as { __base_ver__?: number }).__base_ver__) || 1;
    const local = hostPage().__LOCAL_RES__;
    if (Number(local) === 1) resources.mapUrl = (url) => launcher().WindowData._GetResAddr() + url;
    else if (!local) resources.mapUrl = (url) => this.res_loadByVersion(url);
  }

  GetBaseVer(): number {
    return this.__base_ver__;
  }

  /** A path that the tree does not hold has the base version. */
  _GetVer(path: string): number {
    if (!path) return 1;
    let version = this.tempDict.get(path);
    if (version === undefined) this.tempDict.set(path, (version = this._findVersion(path)));
    return version;
  }

  private _findVersion(path: string): number {
    let node: unknown = this.resVersionData;
    for (const segment of path.split('/')) {
      if (!node || typeof node !== 'object' || !Object.hasOwn(node, segment)) return this.__base_ver__;
      node = (node as Record<string, unknown>)[segment];
    }
    return typeof node === 'number' ? node : this.__base_ver__;
  }

  private res_loadByVersion(url: string): string {
    if (url.includes('http')) return url;
    const version = this._GetVer(this._versionPath(url));
    // Archives that came with the installed game need not be downloaded.
    if (version <= this.__game_ver__ && url.endsWith('.zz')) {
      return url.replace('.zz', '.zip').replace('resource/', 'configs/');
    }
    const dot = url.indexOf('.');
    const [name, ending] = dot < 0 ? [url, ''] : [url.slice(0, dot), url.slice(dot)];
    const address = launcher().WindowData._GetResAddr();
    return `${address}${version}/${name}_${this._platform}_${version}${ending}`;
  }

  /** The path whose version a URL has: packs follow their picture, all files of a map its thumbnail. */
  private _versionPath(url: string): string {
    const path = url.startsWith(PACKS) ? `resource/assets${url.slice(PACK_FOLDER, -1)}` : url;
    return path.includes(MAPS) ? `${MAPS}${path.split('/')[3]}/small.png` : path;
  }
}
