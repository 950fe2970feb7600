import type { DisplayObject } from './DisplayObject';
import { Texture, TextureSource } from './texture';
import type { PictureVisual } from './visuals';

/** What only the renderer can do with pixels. */
export interface PixelAccess {
  snapshot(object: DisplayObject, width: number, height: number): Texture;
  isOpaque(texture: Texture, x: number, y: number): boolean;
}

/** Without a renderer, as in tests, snapshots are blank and every picture counts as opaque. */
let access: PixelAccess = {
  snapshot: (_object, width, height) => new Texture(new TextureSource(undefined, width, height)),
  isOpaque: () => true,
};

export function setPixelAccess(next: PixelAccess): void {
  access = next;
}

/**
 * Draws an object and all below it, on the stage or not, into a picture of its own. Dispose it after use, and draw it
 * again when the stage tells `CARD_RESTORED`.
 */
export function snapshot(object: DisplayObject, width: number, height: number): Texture {
  return access.snapshot(object, width, height);
}

/** Whether a stretched picture shows anything at a point of its own coordinates. */
export function isOpaqueAt({ texture, width, height }: PictureVisual, x: number, y: number): boolean {
  if (!texture?.isAlive) return false;
  const column = (x * texture.width) / (width ?? texture.width) - texture.offsetX;
  const row = (y * texture.height) / (height ?? texture.height) - texture.offsetY;
  const frame = texture.frame ?? { width: texture.source.width, height: texture.source.height };
  if (column < 0 || row < 0 || column >= frame.width || row >= frame.height) return false;
  return access.isOpaque(texture, Math.floor(column), Math.floor(row));
}
