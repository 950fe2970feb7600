import type { PixelFormat } from '../display/textureFormats';
import { CardTexture } from './CardPicture';
import { layoutOf } from './uploads';

/** Points that are looked at for each pixel, as many as browsers take for the screen. */
const SAMPLES = 4;

/** A texture that can be drawn on. */
export class Surface {
  readonly texture = new CardTexture();
  readonly framebuffer: WebGLFramebuffer;

  constructor(
    gl: WebGL2RenderingContext,
    readonly width: number,
    readonly height: number,
    format?: PixelFormat,
  ) {
    this.texture.bind(gl);
    const [internal, order, type] = layoutOf(gl, format);
    gl.texImage2D(gl.TEXTURE_2D, 0, internal, width, height, 0, order, type, null);
    // A surface must not be read while it is drawn on.
    gl.bindTexture(gl.TEXTURE_2D, null);
    this.framebuffer = gl.createFramebuffer();
    gl.bindFramebuffer(gl.FRAMEBUFFER, this.framebuffer);
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, this.texture.handle, 0);
  }

  free(gl: WebGL2RenderingContext): void {
    gl.deleteFramebuffer(this.framebuffer);
    this.texture.free(gl);
  }
}

/** Calls `draw` with a surface that has smooth edges, and copies what was drawn to another one. */
export function drawSmoothly(gl: WebGL2RenderingContext, to: Surface, draw: (surface: Surface) => void): void {
  const { width, height } = to;
  const pixels = gl.createRenderbuffer();
  const framebuffer = gl.createFramebuffer();
  gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
  gl.bindRenderbuffer(gl.RENDERBUFFER, pixels);
  gl.renderbufferStorageMultisample(gl.RENDERBUFFER, SAMPLES, gl.RGBA8, width, height);
  gl.framebufferRenderbuffer(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.RENDERBUFFER, pixels);
  draw({ ...to, framebuffer } as Surface);
  gl.bindFramebuffer(gl.READ_FRAMEBUFFER, framebuffer);
  gl.bindFramebuffer(gl.DRAW_FRAMEBUFFER, to.framebuffer);
  gl.blitFramebuffer(0, 0, width, height, 0, 0, width, height, gl.COLOR_BUFFER_BIT, gl.NEAREST);
  gl.deleteFramebuffer(framebuffer);
  gl.deleteRenderbuffer(pixels);
}

/** Sides are multiples of this, so that surfaces fit again when something has grown a little. */
const STEP = 64;
/** More are not kept for later frames. */
const KEPT = 8;

/** Surfaces that are drawn on for a moment. Everything is drawn in order, so one can serve several times a frame. */
export class Surfaces {
  private readonly _free: Surface[] = [];

  constructor(private readonly _gl: WebGL2RenderingContext) {}

  take(width: number, height: number): Surface {
    const fits = (surface: Surface) =>
      surface.width >= width &&
      surface.height >= height &&
      surface.width * surface.height <= 4 * (width + STEP) * (height + STEP);
    const index = this._free.findIndex(fits);
    if (index >= 0) return this._free.splice(index, 1)[0];
    return new Surface(this._gl, Math.ceil(width / STEP) * STEP, Math.ceil(height / STEP) * STEP);
  }

  giveBack(surface: Surface): void {
    this._free.unshift(surface);
  }

  /** After a frame: what was not needed lately goes. */
  tidy(): void {
    for (const surface of this._free.splice(KEPT)) surface.free(this._gl);
  }

  /** The card has lost everything. */
  forget(): void {
    this._free.length = 0;
  }
}
