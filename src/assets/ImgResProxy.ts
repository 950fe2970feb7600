import type { HashObject } from '../engine/base/identity';
import { resources } from '../engine/res/ResourceManager';
import { type AssetCounter, setImageCounter } from '../engine/ui/adapters';
import { Image } from '../engine/ui/Image';
import { UseTable } from './UseTable';

/** Pictures that are never released, since they are needed so often. */
const ignores = new Set([
  'cm_json',
  'zjm_json',
  'zjm_zjm_notcomp_json',
  'zdzy_json',
  'zdzy_bosstxk_json',
  'zdzy_heji_json',
  'zdzy_pz_json',
  'zdzy_wanjiatxk_json',
  'txk_json',
  'tyzy_json',
  'tyzy_zibiaoqian_json',
  'tyzy_ssbq_json',
  'tyzy_gnrk_json',
  'tyzy_tszy_notcomp_json',
  'tyzy_erjikuang',
  'hddj_json',
  'icon_price_json',
  'sl_json',
  'liaotian_json',
  'tyzy_Bg1',
  'tyzy_Bg2',
  'ui_zjm_liaotiandi',
  'ui_zjm_gnldk',
]);

/** Maps and figures release their own files. */
const ignorePaths = ['resource/assets/map/', 'resource/assets/dragonbones/', 'resource/assets/movie/'];

const FRAMES_BETWEEN_PASSES = 2400;

/** Keeps the pictures that image components show, and releases them some time after the last one is gone. */
export class ImgResProxy implements AssetCounter {
  readonly uses = new UseTable(FRAMES_BETWEEN_PASSES);
  /** The picture that each component counts; an empty text if its picture was taken away. */
  private readonly _shown = new Map<number, string>();
  private readonly _isIgnored = new Map<string, boolean>();
  private readonly _sheets = new Map<string, string | undefined>();

  /** Makes every image component count its picture from now on. */
  static install(): ImgResProxy {
    const proxy = new ImgResProxy();
    setImageCounter(proxy);
    proxy.uses.start();
    return proxy;
  }

  count({ hashCode }: HashObject, source: string): void {
    const before = this._shown.get(hashCode);
    if (before === undefined && !source) return;
    if (before) this.uses.release(before);
    if (before !== undefined) this._shown.set(hashCode, source);
    if (!source) return;
    const sheet = this._sheetOf(source);
    if (sheet) {
      if (this._ignores(sheet)) return;
      this.uses.count(sheet);
    }
    if (this._ignores(source)) return;
    this._shown.set(hashCode, source);
    if (sheet) this.uses.count(source).sheet = sheet;
    else this.uses.count(source);
  }

  release({ hashCode }: HashObject): void {
    const source = this._shown.get(hashCode);
    if (source) this.uses.release(source);
    this._shown.delete(hashCode);
  }

  private _ignores(name: string): boolean {
    let isIgnored = this._isIgnored.get(name);
    if (isIgnored === undefined) {
      isIgnored = ignores.has(name) || ignorePaths.some((path) => name.includes(path));
      this._isIgnored.set(name, isIgnored);
    }
    return isIgnored;
  }

  private _sheetOf(name: string): string | undefined {
    if (!this._sheets.has(name)) this._sheets.set(name, resources.catalogue.aliasOf(name)?.split('#')[0]);
    return this._sheets.get(name);
  }
}

/** An image whose picture is not counted: someone else must release it. */
export class OriginImage extends Image {
  protected override countUse(): void {}
}
