import {
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  extensions,
  type GlProgram,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type Filter as PixiFilter,
  roundPixelsBitGl,
  Shader,
  UniformGroup,
} from 'pixi.js';
import { ColorMatrixFilter, type Filter } from '../display/filters';
import { filterFor } from './filters';

/**
 * Colour matrices that are applied while a picture is drawn. A real filter draws its object aside and copies it back,
 * which a phone can do a few times a frame; but a list may well hold forty greyed icons. Matrices that leave alpha
 * alone give the same result when each picture is changed by itself.
 */
const ROOM = 16;
/** Three rows for each: factors of red, green and blue, and an offset. Number 0 changes nothing. */
const rows = new Float32Array(ROOM * 12);
const numbers = new Map<string, number>();

function add(matrix: readonly number[]): number {
  const key = matrix.join();
  const known = numbers.get(key);
  if (known !== undefined) return known;
  if (numbers.size === ROOM) return 0;
  const number = numbers.size;
  numbers.set(key, number);
  rows.set(matrix, number * 12);
  shader = undefined;
  return number;
}

/** The number of a filter that can be applied while drawing, else 0. */
export function paintFor(filters: readonly Filter[] | null): number {
  const filter = filters?.length === 1 ? filters[0] : undefined;
  if (!(filter instanceof ColorMatrixFilter)) return 0;
  const { matrix } = filter;
  const keepsAlpha = [15, 16, 17, 19].every((at) => !matrix[at]) && matrix[18] === 1;
  if (!keepsAlpha || matrix[3] || matrix[8] || matrix[13]) return 0;
  return add([0, 5, 10].flatMap((at) => [matrix[at], matrix[at + 1], matrix[at + 2], matrix[at + 4] / 255]));
}

/** The paint that does what an inner and then an outer one do. */
export function joinPaints(outer: number, inner: number): number {
  if (!outer || !inner) return outer || inner;
  const from = (number: number, row: number, column: number) => rows[number * 12 + row * 4 + column];
  const joined = Array.from({ length: 12 }, (_, at) => {
    const [row, column] = [at >> 2, at & 3];
    let sum = column === 3 ? from(outer, row, 3) : 0;
    for (let middle = 0; middle < 3; middle++) sum += from(outer, row, middle) * from(inner, middle, column);
    return sum;
  });
  return add(joined) || inner;
}

const filters: PixiFilter[] = [];

/** The same as a filter, for the rare forms that are drawn by another program. */
export function filterOfPaint(number: number): PixiFilter {
  const row = (at: number) => {
    const [red, green, blue, offset] = rows.subarray(number * 12 + at * 4);
    return [red!, green!, blue!, 0, offset! * 255];
  };
  return (filters[number] ??= filterFor(new ColorMatrixFilter([...row(0), ...row(1), ...row(2), 0, 0, 0, 1, 0])));
}

/** PixiJS's own way to draw many textures at once, and after it the paint, whose number comes with each corner. */
function compile(textures: number): GlProgram {
  const batch = generateTextureBatchBitGl(textures);
  return compileHighShaderGlProgram({
    name: 'painted-batch',
    bits: [
      colorBitGl,
      {
        name: 'painted-texture-bit',
        vertex: {
          header: `
            in vec2 aTextureIdAndRound;
            out float vTextureId;
            out vec4 vRed;
            out vec4 vGreen;
            out vec4 vBlue;
            uniform vec4 uPaints[${ROOM * 3}];`,
          main: `
            vTextureId = aTextureIdAndRound.y;
            int paint = int(aTextureIdAndRound.x * 0.5) * 3;
            vRed = uPaints[paint];
            vGreen = uPaints[paint + 1];
            vBlue = uPaints[paint + 2];`,
          end: `
            if (mod(aTextureIdAndRound.x, 2.0) > 0.5) gl_Position.xy = roundPixels(gl_Position.xy, uResolution);`,
        },
        fragment: {
          header: `${batch.fragment!.header!}
            in vec4 vRed;
            in vec4 vGreen;
            in vec4 vBlue;`,
          main: batch.fragment!.main!,
          end: `
            vec3 painted = vec3(dot(vRed, finalColor), dot(vGreen, finalColor), dot(vBlue, finalColor));
            finalColor.rgb = clamp(painted, 0.0, finalColor.a);`,
        },
      },
      roundPixelsBitGl,
    ],
  });
}

let program: GlProgram | undefined;
/** Made anew when there is another paint: PixiJS sends a shader's numbers once. */
let shader: Shader | undefined;

class PaintedBatcher extends DefaultBatcher {
  static override extension = { type: [ExtensionType.Batcher], name: 'painted' } as never;

  constructor(options: { maxTextures: number }) {
    super(options);
    this.name = 'painted' as never;
    Object.defineProperty(this, 'shader', { get: () => shaderFor(options.maxTextures) });
  }
}

function shaderFor(textures: number): Shader {
  program ??= compile(textures);
  shader ??= new Shader({
    glProgram: program,
    resources: {
      batchSamplers: getBatchSamplersUniformGroup(textures),
      paints: new UniformGroup({ uPaints: { value: rows.slice(), type: 'vec4<f32>', size: ROOM * 3 } }),
    },
  });
  return shader;
}

add([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0]);
extensions.add(PaintedBatcher);
