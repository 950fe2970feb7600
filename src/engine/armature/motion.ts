import { easings } from './easing';
import type { AnimationFile, ArmatureFile, Keys } from './format';

/** Numbers of a matrix: a, b, c, d, tx, ty. */
export const MATRIX = 6;
const DEGREE = Math.PI / 180;

/** A marked frame or a sound of an animation. */
export interface Cue {
  readonly frame: number;
  readonly type: 'frame' | 'sound';
  readonly name: string;
  readonly numbers: readonly number[];
}

/**
 * An animation worked out once for all figures that play it: where each slot stands at each frame. Playing then only
 * blends two neighbouring frames.
 */
export interface Motion {
  readonly name: string;
  /** At least 1; the samples of frame 0 and of this frame are both there. */
  readonly frames: number;
  readonly frameRate: number;
  readonly times: number;
  /** One matrix for each slot of each frame. */
  readonly matrices: Float32Array;
  /** For each slot of each frame; absent when all are opaque. */
  readonly alphas: Float32Array | undefined;
  /** For each slot of each frame; absent when every slot shows its first picture. */
  readonly pictures: Int8Array | undefined;
  readonly orders: readonly { readonly frame: number; readonly slots: readonly number[] }[];
  /** In the order in which they are told. */
  readonly cues: readonly Cue[];
}

/** The value at a frame. Before the first key the first value holds, after the last one the last. */
function valueAt(keys: Keys | undefined, frame: number, rest: number): number {
  if (!keys?.length) return rest;
  let at = 0;
  while (at + 3 < keys.length && keys[at + 3] <= frame) at += 3;
  const value = keys[at + 1];
  if (at + 3 >= keys.length || frame <= keys[at]) return value;
  const ease = easings[keys[at + 2]] ?? easings[0];
  return value + (keys[at + 4] - value) * ease((frame - keys[at]) / (keys[at + 3] - keys[at]));
}

/** Works out the matrices of all bones at a frame, relative to the figure. */
function placeBones(armature: ArmatureFile, animation: AnimationFile, frame: number, out: Float64Array): void {
  armature.bones.forEach(([, parent, restX, restY, restRotation = 0], index) => {
    const tracks = animation.bones?.[index];
    const x = restX + valueAt(tracks?.x, frame, 0);
    const y = restY + valueAt(tracks?.y, frame, 0);
    const turn = (restRotation + valueAt(tracks?.rotation, frame, 0)) * DEGREE;
    const scaleX = valueAt(tracks?.scaleX, frame, 1);
    const scaleY = valueAt(tracks?.scaleY, frame, 1);
    const a = Math.cos(turn) * scaleX;
    const b = Math.sin(turn) * scaleX;
    const c = -Math.sin(turn) * scaleY;
    const d = Math.cos(turn) * scaleY;
    const at = index * MATRIX;
    if (parent < 0) {
      out.set([a, b, c, d, x, y], at);
      return;
    }
    const [pa, pb, pc, pd, px, py] = out.subarray(parent * MATRIX, (parent + 1) * MATRIX);
    out.set([pa * a + pc * b, pb * a + pd * b, pa * c + pc * d, pb * c + pd * d], at);
    out.set([pa * x + pc * y + px, pb * x + pd * y + py], at + 4);
  });
}

function collectCues(animation: AnimationFile): Cue[] {
  const events = (animation.events ?? []).map(([frame, name, ...numbers]) => ({
    frame,
    type: 'frame' as const,
    name,
    numbers,
  }));
  const sounds = (animation.sounds ?? []).map(([frame, name]) => ({
    frame,
    type: 'sound' as const,
    name,
    numbers: [],
  }));
  return [...events, ...sounds].sort((one, other) => one.frame - other.frame);
}

export function workOut(armature: ArmatureFile, name: string, animation: AnimationFile, frameRate: number): Motion {
  const { slots } = armature;
  const frames = Math.max(1, animation.frames);
  const matrices = new Float32Array((frames + 1) * slots.length * MATRIX);
  const tracks = Object.values(animation.slots ?? {});
  const alphas = tracks.some(({ alpha }) => alpha) ? new Float32Array((frames + 1) * slots.length) : undefined;
  const pictures = tracks.some(({ picture }) => picture) ? new Int8Array((frames + 1) * slots.length) : undefined;
  const bones = new Float64Array(armature.bones.length * MATRIX);
  for (let frame = 0; frame <= frames; frame++) {
    placeBones(armature, animation, frame, bones);
    slots.forEach(([, bone], slot) => {
      const at = frame * slots.length + slot;
      matrices.set(bones.subarray(bone * MATRIX, (bone + 1) * MATRIX), at * MATRIX);
      if (alphas) alphas[at] = valueAt(animation.slots?.[slot]?.alpha, frame, 1);
      if (pictures) pictures[at] = valueAt(animation.slots?.[slot]?.picture, frame, 0);
    });
  }
  return {
    name,
    frames,
    frameRate,
    matrices,
    alphas,
    pictures,
    times: animation.times,
    orders: (animation.order ?? []).map(([frame, order]) => ({ frame, slots: order })),
    cues: collectCues(animation),
  };
}
