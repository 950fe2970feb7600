/** A pose is a set of numbers; what they mean is up to the kind of figure. */
export type Numbers = Record<string, number>;

export type Tempo = 'flow' | 'in' | 'out' | 'hit' | 'over' | 'even';

const tempos: Record<Tempo, (part: number) => number> = {
  flow: (t) => t * t * (3 - 2 * t),
  in: (t) => t * t * t,
  out: (t) => 1 - (1 - t) ** 3,
  /** Holds back, then is there at once. */
  hit: (t) => t ** 5,
  /** Goes a little too far and comes back. */
  over: (t) => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2,
  even: (t) => t,
};

/** What changes at a frame; everything else stays as the key before had it. */
export type PoseKey<P> = [frame: number, change: Partial<P>, tempo?: Tempo];

interface WholeKey<P> {
  frame: number;
  pose: P;
  tempo: Tempo;
}

function complete<P extends Numbers>(start: P, keys: readonly PoseKey<P>[]): WholeKey<P>[] {
  const whole: WholeKey<P>[] = [];
  let pose = start;
  for (const [frame, change, tempo = 'flow'] of keys) {
    pose = { ...pose, ...change };
    whole.push({ frame, pose, tempo });
  }
  if (whole[0]?.frame !== 0) whole.unshift({ frame: 0, pose: start, tempo: 'flow' });
  return whole;
}

/** Makes the pose of any frame out of a few keys. Some numbers may follow the others with a delay, in frames. */
export function between<P extends Numbers>(
  start: P,
  keys: readonly PoseKey<P>[],
  delays: Partial<P> = {},
): (frame: number) => P {
  const whole = complete(start, keys);
  const last = whole[whole.length - 1];
  const valueAt = (field: keyof P, frame: number): number => {
    const next = whole.findIndex((key) => key.frame > frame);
    if (next <= 0) return (next ? last : whole[0]).pose[field];
    const [from, to] = [whole[next - 1], whole[next]];
    const part = tempos[to.tempo]((frame - from.frame) / (to.frame - from.frame));
    return from.pose[field] + (to.pose[field] - from.pose[field]) * part;
  };
  return (frame) => {
    const out: Numbers = {};
    for (const field of Object.keys(start)) {
      // The delay fades out, so that the last pose is reached in time.
      const delay = Math.min(delays[field] ?? 0, (last.frame - frame) / 4);
      out[field] = valueAt(field, Math.max(0, frame - Math.max(0, delay)));
    }
    return out as P;
  };
}

const round = Math.PI * 2;

/** A soft to and fro, once in so many frames. */
export const wave = (frame: number, frames: number, shift = 0): number => Math.sin((frame / frames + shift) * round);
