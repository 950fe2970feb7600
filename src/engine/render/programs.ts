import { ROOM_FOR_PAINTS } from './paints';

interface Linked<Name extends string> {
  program: WebGLProgram;
  /** Null for uniforms that the program does not use. */
  uniforms: Record<Name, WebGLUniformLocation | null>;
}

/** Links a program; `names` are the uniforms that the caller sets. */
export function link<Name extends string>(
  gl: WebGL2RenderingContext,
  vertex: string,
  fragment: string,
  names: readonly Name[],
): Linked<Name> {
  const program = gl.createProgram();
  for (const [type, source] of [
    [gl.VERTEX_SHADER, vertex],
    [gl.FRAGMENT_SHADER, fragment],
  ] as const) {
    const shader = gl.createShader(type)!;
    gl.shaderSource(shader, `#version 300 es\n${source}`);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  if (!gl.getProgramParameter(program, gl.LINK_STATUS) && !gl.isContextLost())
    throw new Error(`The graphics card refused a program: ${gl.getProgramInfoLog(program)}`);
  const uniforms = {} as Record<Name, WebGLUniformLocation | null>;
  for (const name of names) uniforms[name] = gl.getUniformLocation(program, name);
  return { program, uniforms };
}

/** Reads the corners that `Quads` writes. */
const QUAD_VERTEX = `
layout(location = 0) in vec2 aPlace;
layout(location = 1) in vec2 aSpot;
layout(location = 2) in uvec4 aInk;
uniform vec4 uView;
uniform mat3 uToMask;
out vec2 vSpot;
out vec2 vMaskSpot;
flat out uvec4 vInk;
flat out vec4 vPlain;
uniform mat4x3 uPaints[${ROOM_FOR_PAINTS}];
flat out mat4x3 vPaint;
void main() {
  vPaint = uPaints[aInk.y];
  gl_Position = vec4(aPlace * uView.xy + uView.zw, 0.0, 1.0);
  vSpot = aSpot;
  vMaskSpot = (uToMask * vec3(aPlace, 1.0)).xy;
  vInk = aInk;
  uint color = uint(aSpot.x);
  vPlain = vec4(uvec3(color >> 16u, (color >> 8u) & 255u, color & 255u), 255.0) / 255.0 * aSpot.y;
}`;

/** Shared by both fragment programs: changes colours, applies a picture mask, and blends. */
const COMMON = `
precision highp float;
precision highp int;
uniform sampler2D uMask;
uniform vec4 uMaskPart;
in vec2 vSpot;
in vec2 vMaskSpot;
flat in uvec4 vInk;
flat in mat4x3 vPaint;
out vec4 color;
// Added light can be brighter than alpha allows, so the brightest channel counts.
float light() { return max(color.a, max(color.r, max(color.g, color.b))); }
float covered() {
  vec2 spot = mix(uMaskPart.xy, uMaskPart.zw, vMaskSpot);
  float isWithin = float(all(greaterThanEqual(vMaskSpot, vec2(0.0))) && all(lessThan(vMaskSpot, vec2(1.0))));
  return texture(uMask, spot).a * isWithin;
}
void finish() {
  if (vInk.y != 0u) color.rgb = clamp(vPaint * vec4(color.rgb, light()), 0.0, light());
  color *= float(vInk.z) / 255.0;
#ifdef MASKED
  color *= covered();
#endif
  if ((vInk.w & 2u) == 2u) color.a = 0.0;
}`;

/** Draws quads that read up to `units` textures. */
const quadFragment = (units: number): string => `${COMMON}
uniform sampler2D uPictures[${units}];
flat in vec4 vPlain;
vec4 read() {
  switch (int(vInk.x)) {
    ${Array.from({ length: units }, (_, unit) => `case ${unit}: return texture(uPictures[${unit}], vSpot);`).join('\n')}
  }
  return vec4(0.0);
}
void main() {
  color = (vInk.w & 1u) == 1u ? vPlain : read();
  if ((vInk.w & 4u) == 4u) color.rgb *= color.a;
  finish();
}`;

/**
 * Draws what was drawn aside, with its colours changed, and with a glow: that adds up how much of the picture stands
 * around each point, nearer points counting more.
 */
const FILTER_FRAGMENT = `${COMMON}
uniform sampler2D uPicture;
uniform vec2 uPart;
uniform mat4 uChange;
uniform vec4 uOffset;
uniform vec4 uGlow;
uniform vec3 uReach;
float around() {
  float sum = 0.0;
  float total = 0.0;
  for (float turn = 0.0; turn < 12.0; turn++) {
    vec2 way = vec2(cos(turn * 0.5236), sin(turn * 0.5236)) * uReach.xy;
    for (float ring = 1.0; ring <= 4.0; ring++) {
      float weight = 5.0 - ring;
      sum += texture(uPicture, vSpot * uPart + way * ring * 0.25).a * weight;
      total += weight;
    }
  }
  return sum / total;
}
void change() {
  float most = light();
  vec4 straight = vec4(most > 0.0 ? color.rgb / most : vec3(0.0), color.a);
  vec4 changed = clamp(uChange * straight + uOffset, 0.0, 1.0);
  color = vec4(changed.rgb * (changed.a + most - color.a), changed.a);
}
void main() {
  color = texture(uPicture, vSpot * uPart);
  change();
  if (uGlow.a > 0.0) {
    float glow = clamp(around() * uReach.z, 0.0, 1.0) * uGlow.a * (1.0 - color.a);
    color += vec4(uGlow.rgb * glow, glow);
  }
  finish();
}`;

const quadNames = ['uView', 'uPaints', 'uPictures', 'uMask', 'uMaskPart', 'uToMask'] as const;
const filterNames = ['uPicture', 'uPart', 'uChange', 'uOffset', 'uGlow', 'uReach'] as const;
const names = [...quadNames, ...filterNames];

/** Draws one kind of batches. */
export interface Program extends Linked<(typeof names)[number]> {
  /** Version of the paints that it has. */
  paints: number;
}

/**
 * Quads read the first units, masks the next one, and filters the one after that. Without a graphics card all that a
 * program can do takes its time for every point, so that those without a mask have a program of their own.
 */
export function linkProgram(gl: WebGL2RenderingContext, units: number, isFilter: boolean, isMasked: boolean): Program {
  const fragment = isFilter ? FILTER_FRAGMENT : quadFragment(units);
  const linked = link(gl, QUAD_VERTEX, isMasked ? `#define MASKED\n${fragment}` : fragment, names);
  const { uPictures, uMask, uPicture } = linked.uniforms;
  gl.useProgram(linked.program);
  gl.uniform1iv(
    uPictures,
    Array.from({ length: units }, (_, unit) => unit),
  );
  gl.uniform1i(uMask, units);
  gl.uniform1i(uPicture, units + 1);
  return { ...linked, paints: 0 };
}
