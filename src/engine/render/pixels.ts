import { Matrix, Texture as PixiTexture, Rectangle, RenderTexture } from 'pixi.js';
import { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';
import type { PixelAccess } from '../display/pixels';
import { Texture, TextureSource } from '../display/texture';
import { Component } from '../ui/Component';
import type { Renderer } from './Renderer';

/** Snapshots of the display tree, and single pixels of what was loaded or drawn. */
export function pixelsOf({ pixi, mirror, textures }: Renderer): PixelAccess {
  const probe = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  probe.canvas.width = probe.canvas.height = 1;

  return {
    snapshot(object, width, height) {
      if (object instanceof Component) object.validateNow();
      const view = mirror.writeAll(object);
      mirror.texts.send();
      const target = RenderTexture.create({ width, height, resolution: mirror.scale, antialias: true });
      const isShown = view.renderGroup !== null;
      const parent = view.parent;
      pixi.render({ container: view, target, clear: true, clearColor: [0, 0, 0, 0], transform: new Matrix() });
      if (!isShown) view.disableRenderGroup();
      if (!object.stage && !parent) dropAll(object);
      const source = new TextureSource(undefined, width, height);
      textures.adopt(source, target);
      return new Texture(source);
    },

    isOpaque({ source, frame }, x, y) {
      const left = (frame?.x ?? 0) + x;
      const top = (frame?.y ?? 0) + y;
      if (source.pixels) {
        probe.clearRect(0, 0, 1, 1);
        probe.drawImage(source.pixels, left, top, 1, 1, 0, 0, 1, 1);
        return probe.getImageData(0, 0, 1, 1).data[3] > 0;
      }
      const drawn = textures.get(source, 'smooth');
      if (drawn === PixiTexture.EMPTY) return false;
      const point = new PixiTexture({ source: drawn.source, frame: new Rectangle(left, top, 1, 1) });
      const { pixels } = pixi.extract.pixels(point);
      point.destroy();
      return pixels[3] > 0;
    },
  };

  function dropAll(object: DisplayObject): void {
    if (object instanceof Container) for (const child of object.children) dropAll(child);
    mirror.drop(object);
  }
}
