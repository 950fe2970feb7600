import type { GlTexture, TextureSource as PixiSource, WebGLRenderer } from 'pixi.js';
import type { CompressedPicture } from '../display/texture';
import { type CompressedFormat, setCompressedFormats } from '../display/textureFormats';
import { type CompressedPixels, ETC1 } from '../res/ktx';

/** Name of the way in which PixiJS sends compressed pictures to the graphics card. */
export const COMPRESSED = 'compressed-picture';

/** Draws a colour and an alpha texture into one: the game has programs for one texture a picture only. */
const vertex = `#version 300 es
void main() {
  gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0.0, 1.0);
}`;
const fragment = `#version 300 es
precision mediump float;
uniform sampler2D uColor;
uniform sampler2D uAlpha;
out vec4 color;
void main() {
  ivec2 at = ivec2(gl_FragCoord.xy);
  float alpha = texelFetch(uAlpha, at, 0).r;
  color = vec4(texelFetch(uColor, at, 0).rgb * alpha, alpha);
}`;

interface Uploaders {
  _uploads: Record<string, { id: string; upload(source: PixiSource, texture: GlTexture): void }>;
}

/** What the card calls the old Android format; a card that lacks it reads it as a part of its successor. */
const findEtc = (gl: WebGL2RenderingContext): number | undefined =>
  gl.getExtension('WEBGL_compressed_texture_etc1')
    ? ETC1
    : gl.getExtension('WEBGL_compressed_texture_etc')?.COMPRESSED_RGB8_ETC2;

const hasPvrtc = (gl: WebGL2RenderingContext): boolean => gl.getExtension('WEBGL_compressed_texture_pvrtc') !== null;

function send(gl: WebGL2RenderingContext, { format, width, height, data }: CompressedPixels): void {
  // Asking for it switches a format on, and after the card was taken away it must be asked for again.
  const known = format === ETC1 ? findEtc(gl) : hasPvrtc(gl) && format;
  if (known) gl.compressedTexImage2D(gl.TEXTURE_2D, 0, known, width, height, 0, data);
}

/** Teaches PixiJS to send pictures as they came, and tells which kinds this device takes. */
export function addCompressedPictures({ gl, texture }: WebGLRenderer): void {
  const formats: CompressedFormat[] = findEtc(gl) ? ['etc1'] : [];
  if (hasPvrtc(gl)) formats.push('pvrtc');
  setCompressedFormats(formats);

  let program: WebGLProgram | undefined;
  const upload = ({ resource, pixelWidth, pixelHeight }: PixiSource, target: GlTexture) => {
    const { color, alpha } = resource as CompressedPicture;
    if (!alpha) {
      send(gl, color);
      return;
    }
    const { internalFormat, format, type } = target;
    gl.texImage2D(gl.TEXTURE_2D, 0, internalFormat, pixelWidth, pixelHeight, 0, format, type, null);
    if (!program || !gl.isProgram(program)) program = link(gl);
    join(gl, program, target.texture, [color, alpha]);
  };
  (texture as unknown as Uploaders)._uploads[COMPRESSED] = { id: COMPRESSED, upload };
}

function link(gl: WebGL2RenderingContext): WebGLProgram {
  const program = gl.createProgram();
  for (const [type, source] of [
    [gl.VERTEX_SHADER, vertex],
    [gl.FRAGMENT_SHADER, fragment],
  ] as const) {
    const shader = gl.createShader(type)!;
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  return program;
}

/** This happens in the midst of PixiJS's drawing, which must find everything as it left it. */
function join(
  gl: WebGL2RenderingContext,
  program: WebGLProgram,
  target: WebGLTexture,
  pictures: readonly CompressedPixels[],
): void {
  const before = {
    program: gl.getParameter(gl.CURRENT_PROGRAM),
    framebuffer: gl.getParameter(gl.DRAW_FRAMEBUFFER_BINDING),
    vertices: gl.getParameter(gl.VERTEX_ARRAY_BINDING),
    viewport: gl.getParameter(gl.VIEWPORT),
    mask: gl.getParameter(gl.COLOR_WRITEMASK),
    unit: gl.getParameter(gl.ACTIVE_TEXTURE),
    switches: [gl.BLEND, gl.SCISSOR_TEST, gl.STENCIL_TEST, gl.DEPTH_TEST, gl.CULL_FACE].filter((name) =>
      gl.isEnabled(name),
    ),
  };
  const framebuffer = gl.createFramebuffer();
  const vertices = gl.createVertexArray();
  gl.bindFramebuffer(gl.DRAW_FRAMEBUFFER, framebuffer);
  gl.framebufferTexture2D(gl.DRAW_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, target, 0);
  gl.bindVertexArray(vertices);
  gl.viewport(0, 0, pictures[0].width, pictures[0].height);
  gl.colorMask(true, true, true, true);
  for (const name of before.switches) gl.disable(name);
  gl.useProgram(program);
  const units = pictures.map((picture, unit) => {
    gl.activeTexture(gl.TEXTURE0 + unit);
    const bound = gl.getParameter(gl.TEXTURE_BINDING_2D);
    const texture = gl.createTexture();
    gl.bindTexture(gl.TEXTURE_2D, texture);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST);
    send(gl, picture);
    gl.uniform1i(gl.getUniformLocation(program, unit ? 'uAlpha' : 'uColor'), unit);
    return { texture, bound };
  });
  gl.drawArrays(gl.TRIANGLES, 0, 3);

  for (const [unit, { texture, bound }] of units.entries()) {
    gl.activeTexture(gl.TEXTURE0 + unit);
    gl.bindTexture(gl.TEXTURE_2D, bound);
    gl.deleteTexture(texture);
  }
  gl.activeTexture(before.unit);
  gl.useProgram(before.program);
  for (const name of before.switches) gl.enable(name);
  gl.colorMask(...(before.mask as [boolean, boolean, boolean, boolean]));
  gl.viewport(...(before.viewport as [number, number, number, number]));
  gl.bindVertexArray(before.vertices);
  gl.bindFramebuffer(gl.DRAW_FRAMEBUFFER, before.framebuffer);
  gl.deleteVertexArray(vertices);
  gl.deleteFramebuffer(framebuffer);
}
