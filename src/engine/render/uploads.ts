import type { CompressedPicture, PixelData } from '../display/texture';
import type { PixelFormat } from '../display/textureFormats';
import { type CompressedFormat, setCompressedFormats } from '../display/textureFormats';
import { type CompressedPixels, ETC1 } from '../res/ktx';
import { link } from './programs';

/** WebGL's three names for the way in which pixels lie on the card. */
export function layoutOf(
  gl: WebGL2RenderingContext,
  format?: PixelFormat,
): [internal: number, order: number, type: number] {
  const rows: Record<PixelFormat, [internal: number, format: number, type: number]> = {
    rgb8: [gl.RGB8, gl.RGB, gl.UNSIGNED_BYTE],
    rgba4: [gl.RGBA4, gl.RGBA, gl.UNSIGNED_SHORT_4_4_4_4],
    rgb5a1: [gl.RGB5_A1, gl.RGBA, gl.UNSIGNED_SHORT_5_5_5_1],
    rgb565: [gl.RGB565, gl.RGB, gl.UNSIGNED_SHORT_5_6_5],
  };
  return format ? rows[format] : [gl.RGBA8, gl.RGBA, gl.UNSIGNED_BYTE];
}

/** Uploads a picture to the bound texture. */
export function sendPixels(gl: WebGL2RenderingContext, pixels: PixelData, format?: PixelFormat): void {
  const [internal, order, type] = layoutOf(gl, format);
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, format !== 'rgb5a1');
  gl.texImage2D(gl.TEXTURE_2D, 0, internal, order, type, withinLimit(gl, pixels));
}

/** Shrinks a picture that is larger than the card's textures can be. */
function withinLimit(gl: WebGL2RenderingContext, pixels: PixelData): PixelData {
  const scale = gl.getParameter(gl.MAX_TEXTURE_SIZE) / Math.max(pixels.width, pixels.height);
  if (scale >= 1) return pixels;
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.floor(pixels.width * scale));
  canvas.height = Math.max(1, Math.floor(pixels.height * scale));
  canvas.getContext('2d')!.drawImage(pixels, 0, 0, canvas.width, canvas.height);
  return canvas;
}

/** What the card calls the old Android format; a card that lacks it reads it as a part of its successor. */
const findEtc = (gl: WebGL2RenderingContext): number | undefined =>
  gl.getExtension('WEBGL_compressed_texture_etc1')
    ? ETC1
    : gl.getExtension('WEBGL_compressed_texture_etc')?.COMPRESSED_RGB8_ETC2;

const hasPvrtc = (gl: WebGL2RenderingContext): boolean => gl.getExtension('WEBGL_compressed_texture_pvrtc') !== null;

/** Tells the loader which kinds of compressed pictures this device takes. */
export function tellCompressedFormats(gl: WebGL2RenderingContext): void {
  const formats: CompressedFormat[] = findEtc(gl) ? ['etc1'] : [];
  if (hasPvrtc(gl)) formats.push('pvrtc');
  setCompressedFormats(formats);
}

function send(gl: WebGL2RenderingContext, { format, width, height, data }: CompressedPixels): void {
  // Asking for the extension enables the format, and is needed again after the card was lost.
  const known = format === ETC1 ? findEtc(gl) : hasPvrtc(gl) && format;
  if (known) gl.compressedTexImage2D(gl.TEXTURE_2D, 0, known, width, height, 0, data);
}

const vertex = `
void main() {
  gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0.0, 1.0);
}`;
const fragment = `
precision mediump float;
uniform sampler2D uColor;
uniform sampler2D uAlpha;
out vec4 color;
void main() {
  ivec2 at = ivec2(gl_FragCoord.xy);
  float alpha = texelFetch(uAlpha, at, 0).r;
  color = vec4(texelFetch(uColor, at, 0).rgb * alpha, alpha);
}`;

const joiners = new WeakMap<WebGL2RenderingContext, ReturnType<typeof linkJoiner>>();
const linkJoiner = (gl: WebGL2RenderingContext) => link(gl, vertex, fragment, ['uColor', 'uAlpha']);

/** Created once, since phones take long to link a program, and a window may have dozens of pictures. */
function joinerOf(gl: WebGL2RenderingContext): ReturnType<typeof linkJoiner> {
  const known = joiners.get(gl);
  if (known && gl.isProgram(known.program)) return known;
  const linked = linkJoiner(gl);
  joiners.set(gl, linked);
  return linked;
}

/** Fills the bound texture with a picture, as it came or, when its transparency lies beside it, joined from two. */
export function sendCompressed(gl: WebGL2RenderingContext, { color, alpha }: CompressedPicture): void {
  if (!alpha) {
    send(gl, color);
    return;
  }
  const { width, height } = color;
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA8, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
  join(gl, gl.getParameter(gl.TEXTURE_BINDING_2D), [color, alpha]);
}

/**
 * Pictures are sent before a frame is drawn, which sets all other state again; only the bound textures must be
 * restored.
 */
function join(gl: WebGL2RenderingContext, target: WebGLTexture, pictures: readonly CompressedPixels[]): void {
  const unit = gl.getParameter(gl.ACTIVE_TEXTURE);
  const { program, uniforms } = joinerOf(gl);
  const framebuffer = gl.createFramebuffer();
  gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, target, 0);
  gl.viewport(0, 0, pictures[0].width, pictures[0].height);
  gl.disable(gl.BLEND);
  gl.useProgram(program);
  const before = pictures.map((picture, index) => {
    gl.activeTexture(gl.TEXTURE0 + index);
    const bound: WebGLTexture | null = gl.getParameter(gl.TEXTURE_BINDING_2D);
    const texture = gl.createTexture();
    gl.bindTexture(gl.TEXTURE_2D, texture);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST);
    send(gl, picture);
    gl.uniform1i(index ? uniforms.uAlpha : uniforms.uColor, index);
    return { texture, bound };
  });
  gl.bindVertexArray(null);
  gl.drawArrays(gl.TRIANGLES, 0, 3);
  for (const [index, { texture, bound }] of before.entries()) {
    gl.activeTexture(gl.TEXTURE0 + index);
    gl.bindTexture(gl.TEXTURE_2D, bound);
    gl.deleteTexture(texture);
  }
  gl.activeTexture(unit);
  gl.deleteFramebuffer(framebuffer);
}
