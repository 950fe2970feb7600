import type { HashObject } from '../engine/base/identity';
import { type AssetCounter, setFontCounter } from '../engine/ui/adapters';
import { UseTable } from './UseTable';

/** Fonts that are never released, since they are needed so often. */
const ignoresFont = new Set(['font_zzdtvip_fnt', 'font_biaoti_fnt', 'font_zhanli_fnt']);

const FRAMES_BETWEEN_PASSES = 3000;

/** Keeps the picture fonts that labels show, and releases them some time after the last label is gone. */
export class FntResProxy implements AssetCounter {
  readonly caches = new UseTable(FRAMES_BETWEEN_PASSES);
  private readonly _shown = new Map<number, string>();

  /** Makes every bitmap label count its font from now on. */
  static install(): FntResProxy {
    const proxy = new FntResProxy();
    setFontCounter(proxy);
    proxy.caches.start();
    return proxy;
  }

  /** A label that changes to a font of `ignoresFont` keeps counting the one before. */
  count(label: HashObject, font: string): void {
    if (ignoresFont.has(font) || font === (this._shown.get(label.hashCode) ?? '')) return;
    this.release(label);
    if (!font) return;
    this.caches.count(font);
    this._shown.set(label.hashCode, font);
  }

  release({ hashCode }: HashObject): void {
    const font = this._shown.get(hashCode);
    if (font) this.caches.release(font);
    this._shown.delete(hashCode);
  }
}
