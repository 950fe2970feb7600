/*
 * Turns the game's own filters into PixiJS ones. `filterFor` answers from a cache or builds the
 * filter, as a colour matrix or else as a glow drawn by the shaders below. Values are copied while
 * building, so a later change to the same filter object does not show.
 */
import {
  type ColorMatrix,
  GlProgram,
  Filter as PixiFilter,
  ColorMatrixFilter as PixiMatrix,
  UniformGroup,
} from 'pixi.js';
import { ColorMatrixFilter, type Filter, type GlowFilter } from '../display/filters';

/**
 * Weak keys, so that an entry does not keep a filter alive that nobody else holds.
 */
const made = new WeakMap<Filter, PixiFilter>();

/** PixiJS's filter for one of ours. A filter that sits on many objects is made once. */
export function filterFor(filter: Filter): PixiFilter {
  let result = made.get(filter);
  if (!result) {
    result = filter instanceof ColorMatrixFilter ? matrixFilter(filter) : glowFilter(filter);
    // Runs at the resolution of the target it is drawn to, instead of a fixed one.
    result.resolution = 'inherit';
    made.set(filter, result);
  }
  return result;
}

function matrixFilter({ matrix }: ColorMatrixFilter): PixiFilter {
  const result = new PixiMatrix();
  // Every fifth number is an offset: 0 to 255 with us, 0 to 1 in the program.
  result.matrix = matrix.map((value, index) => (index % 5 === 4 ? value / 255 : value)) as ColorMatrix;
  return result;
}

/**
 * Stretches a unit square over the output frame and converts it from pixels to clip space. The
 * texture coordinates cover only the used part of the input, which may be larger than the frame.
 */
const vertex = `
in vec2 aPosition;
out vec2 vTextureCoord;
uniform vec4 uInputSize;
uniform vec4 uOutputFrame;
uniform vec4 uOutputTexture;
void main(void) {
  vec2 position = aPosition * uOutputFrame.zw + uOutputFrame.xy;
  position.x = position.x * (2.0 / uOutputTexture.x) - 1.0;
  position.y = position.y * (2.0 * uOutputTexture.z / uOutputTexture.y) - uOutputTexture.z;
  gl_Position = vec4(position, 0.0, 1.0);
  vTextureCoord = aPosition * (uOutputFrame.zw * uInputSize.zw);
}`;

/** Adds up how much of the picture stands around each point, nearer points counting more. */
const fragment = `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform highp vec4 uInputSize;
uniform vec4 uInputClamp;
uniform vec4 uGlow;
uniform vec2 uReach;
void main(void) {
  vec4 color = texture(uTexture, vTextureCoord);
  float sum = 0.0;
  float total = 0.0;
  for (float turn = 0.0; turn < 12.0; turn++) {
    vec2 way = vec2(cos(turn * 0.5236), sin(turn * 0.5236)) * uInputSize.zw * uReach.x;
    for (float ring = 1.0; ring <= 4.0; ring++) {
      float weight = 5.0 - ring;
      vec2 at = clamp(vTextureCoord + way * ring * 0.25, uInputClamp.xy, uInputClamp.zw);
      sum += texture(uTexture, at).a * weight;
      total += weight;
    }
  }
  float glow = clamp(sum / total * uReach.y, 0.0, 1.0) * uGlow.a * (1.0 - color.a);
  finalColor = color + vec4(uGlow.rgb * glow, glow);
}`;

let glowProgram: GlProgram | undefined;

/**
 * The program samples 12 directions, 30 degrees apart, at a quarter, half, three quarters and all
 * of `blur`, with weights 4 to 1. The average alpha times `strength` is cut off at 1, so at a
 * strength of 2 half-covered surroundings already glow fully. The glow fades where the picture
 * itself is opaque, and so stays behind it.
 */
function glowFilter({ color, alpha, blur, strength }: GlowFilter): PixiFilter {
  // One program serves all glows; only the uniforms differ. The padding leaves room for the glow
  // outside the picture: a blur of 6 adds 7 on each side.
  glowProgram ??= GlProgram.from({ vertex, fragment, name: 'glow' });
  // Takes one byte of the colour as 0 to 1: 0xff8000 gives 1, about 0.5 and 0.
  const channel = (shift: number) => ((color >> shift) & 255) / 255;
  return new PixiFilter({
    glProgram: glowProgram,
    padding: Math.ceil(blur) + 1,
    resources: {
      glow: new UniformGroup({
        uGlow: { value: new Float32Array([channel(16), channel(8), channel(0), alpha]), type: 'vec4<f32>' },
        uReach: { value: new Float32Array([blur, strength]), type: 'vec2<f32>' },
      }),
    },
  });
}
