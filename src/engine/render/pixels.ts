/*
 * Draws display objects into new textures, and tells whether a single pixel shows anything. The
 * pixel test takes the cheapest way that a source allows: its own pixels through a small canvas,
 * then the knowledge that a compressed format has no alpha, and last a read from the graphics
 * card.
 */
import type { PixelAccess } from '../display/pixels';
import { Texture, TextureSource } from '../display/texture';
import { Component } from '../ui/Component';
import type { Renderer } from './Renderer';

/** Snapshots of the display tree, and single pixels of what was loaded or drawn. */
export function pixelsOf(renderer: Renderer): PixelAccess {
  const { gl, textures } = renderer;
  const probe = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  probe.canvas.width = probe.canvas.height = 1;

  return {
    snapshot(object, width, height) {
      if (object instanceof Component) object.validateNow();
      const source = new TextureSource(undefined, width, height);
      renderer.capture(object, source);
      return new Texture(source);
    },

    isOpaque({ source, frame }, x, y) {
      const left = (frame?.x ?? 0) + x;
      const top = (frame?.y ?? 0) + y;
      if (source.pixels) {
        // The canvas is shared by all calls, and a transparent pixel drawn over an old one would
        // leave that visible.
        probe.clearRect(0, 0, 1, 1);
        probe.drawImage(source.pixels, left, top, 1, 1, 0, 0, 1, 1);
        return probe.getImageData(0, 0, 1, 1).data[3] > 0;
      }
      if (source.compressed && !source.compressed.alpha) return true;
      const picture = textures.get(source, 'smooth');
      // Without a texture on the card the pixel counts as transparent.
      if (!picture?.texture.handle) return false;
      const { texture, scale } = picture;
      const pixel = new Uint8Array(4);
      // WebGL reads pixels from framebuffers only, so the texture is attached to one for this
      // read.
      const framebuffer = gl.createFramebuffer();
      gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
      gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture.handle, 0);
      gl.readPixels(Math.floor(left * scale), Math.floor(top * scale), 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      gl.deleteFramebuffer(framebuffer);
      return pixel[3] > 0;
    },
  };
}
