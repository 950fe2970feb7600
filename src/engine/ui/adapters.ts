import type { HashObject } from '../base/identity';
import { Texture } from '../display/texture';
import { BitmapFont } from '../res/BitmapFont';

/**
 * Finds the texture for what an image's `source` names: a catalogue name or a URL. The callback may run within the
 * call when the texture is there already, else later; nothing comes for a picture that does not exist.
 */
export interface AssetAdapter {
  getAsset(source: string, callback: (texture: Texture | null, source: string) => void): void;
}

let adapter: AssetAdapter = { getAsset: (source, callback) => callback(null, source) };

export function setAssetAdapter(next: AssetAdapter): void {
  adapter = next;
}

export function getAsset(source: string, callback: (texture: Texture | null, source: string) => void): void {
  adapter.getAsset(source, (asset) => callback(asset instanceof Texture ? asset : null, source));
}

/** The same for the picture font that a bitmap label names. */
export function getFont(source: string, callback: (font: BitmapFont | null) => void): void {
  adapter.getAsset(source, (asset: unknown) => callback(asset instanceof BitmapFont ? asset : null));
}

/** Told which components on screen show what, so that resources which nobody shows can be released. */
export interface AssetCounter {
  /** The component now shows what `source` names; an empty source names nothing. */
  count(component: HashObject, source: string): void;
  /** The component left the screen. */
  release(component: HashObject): void;
}

const noCounter: AssetCounter = { count: () => {}, release: () => {} };

let images = noCounter;
let fonts = noCounter;

export function setImageCounter(next: AssetCounter): void {
  images = next;
}

export const imageCounter = (): AssetCounter => images;

export function setFontCounter(next: AssetCounter): void {
  fonts = next;
}

export const fontCounter = (): AssetCounter => fonts;
