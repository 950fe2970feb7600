import type { WebGLRenderer } from 'pixi.js';
import type { PixelFormat } from '../display/textureFormats';

/** PixiJS's own tables from its names of formats to those of WebGL. */
interface FormatTables {
  _mapFormatToInternalFormat: Record<string, number>;
  _mapFormatToFormat: Record<string, number>;
  _mapFormatToType: Record<string, number>;
}

/** Teaches PixiJS the smaller formats, which it has no names for. */
export function addPixelFormats({ gl, texture }: WebGLRenderer): void {
  const rows: Record<PixelFormat, [internal: number, format: number, type: number]> = {
    rgb8: [gl.RGB8, gl.RGB, gl.UNSIGNED_BYTE],
    rgba4: [gl.RGBA4, gl.RGBA, gl.UNSIGNED_SHORT_4_4_4_4],
    rgb5a1: [gl.RGB5_A1, gl.RGBA, gl.UNSIGNED_SHORT_5_5_5_1],
    rgb565: [gl.RGB565, gl.RGB, gl.UNSIGNED_SHORT_5_6_5],
  };
  const tables = texture as unknown as FormatTables;
  for (const [name, [internal, format, type]] of Object.entries(rows)) {
    tables._mapFormatToInternalFormat[name] = internal;
    tables._mapFormatToFormat[name] = format;
    tables._mapFormatToType[name] = type;
  }
}
