/*
 * Describes how an animal holds its body, neck, head and feet in its moves. Standing and running
 * are computed from the frame number, while blows, falls and gestures are written as a text that
 * readMoves turns into moves of the same type. Both build on the standing pose, and a few named
 * poses spare the text from repeating itself. Feet are given as places and not as angles, so
 * whoever takes the poses still has to work out the legs.
 */
import { stepAt } from '../limb';
import type { Move } from '../move';
import { wave } from '../poses';
import { readMoves } from '../score';

/** Angles clockwise, so that the nose goes down with positive ones. Feet are placed, the legs follow. */
export type BeastPose = {
  x: number;
  /**
   * Positive values lower the body: lying has 34, the highest leap -78.
   */
  y: number;
  pitch: number;
  neck: number;
  head: number;
  /** How far each foot is from where it stands at rest. */
  frontX: number;
  /**
   * Negative values lift the foot, 0 leaves it on the ground.
   */
  frontY: number;
  farFrontX: number;
  farFrontY: number;
  hindX: number;
  hindY: number;
  farHindX: number;
  farHindY: number;
  /**
   * Height of the whole figure; the skeleton makes the width 2 minus this, so 0.9 is squat and 1.1
   * wide.
   */
  stretch: number;
  alpha: number;
  /**
   * Below 0.5 the skeleton shows the closed lids; there is nothing in between.
   */
  eyes: number;
};

/**
 * A complete pose, since every other one is filled up from it. The far feet stand a little off
 * their hips so that they don't vanish behind the near ones.
 */
const standing: BeastPose = {
  x: 0,
  y: 0,
  pitch: 0,
  neck: 0,
  head: 0,
  stretch: 1,
  alpha: 1,
  eyes: 1,
  frontX: 0,
  frontY: 0,
  farFrontX: 4,
  farFrontY: 0,
  hindX: -2,
  hindY: 0,
  farHindX: 3,
  farHindY: 0,
};

const steady: Move<BeastPose> = {
  frames: 72,
  times: 0,
  // All waves get the full 72 frames as their period, so that the end meets the beginning. The
  // shifts let neck and head trail the body instead of nodding in step. The eyes are shut in
  // frames 41 to 44.
  pose: (frame) => ({
    ...standing,
    y: 1.6 + wave(frame, 72) * 1.4,
    pitch: wave(frame, 72, 0.2) * 0.7,
    neck: wave(frame, 72, 0.9) * 3.5,
    head: wave(frame, 72, 0.75) * 4,
    eyes: frame > 40 && frame < 45 ? 0 : 1,
  }),
};

/** Hind legs push, then the front legs catch the weight, each pair one after the other. */
const gallop = (frames: number, stride: number): Move<BeastPose> => ({
  frames,
  times: 0,
  wind: 4,
  pose: (frame) => {
    // Runs from 0 towards 1 over one stride. With the shifts below it goes past 1, as in 0.75 +
    // 0.6 = 1.35, so stepAt has to take such values too.
    const phase = frame / frames;
    const [hindX, hindY] = stepAt(phase, stride, 20);
    const [farHindX, farHindY] = stepAt(phase + 0.12, stride, 20);
    const [frontX, frontY] = stepAt(phase + 0.46, stride, 24);
    const [farFrontX, farFrontY] = stepAt(phase + 0.6, stride, 24);
    return {
      ...standing,
      hindX,
      hindY,
      farHindX,
      farHindY,
      frontX: frontX + 6,
      frontY,
      farFrontX: farFrontX + 6,
      farFrontY,
      y: -1 + wave(frame, frames, 0.1) * 5,
      pitch: wave(frame, frames, 0.86) * 7,
      neck: 14 + wave(frame, frames, 0.3) * 9,
      head: -6 + wave(frame, frames, 0.15) * 6,
    };
  },
});

/**
 * Apart from stance these are partial: they set only what makes the pose, and a line of the text
 * can add or override fields. The satisfies clause checks the field names and still keeps the
 * exact keys.
 */
const words = {
  stance: standing,
  rear: { y: -14, pitch: -40, neck: 14, head: 18, hindX: 8, farHindX: 14 },
  strike: { pitch: 8, neck: 20, head: -8, frontX: 20, frontY: 0, farFrontX: 26, farFrontY: 0 },
  lying: { y: 34, pitch: 0, frontX: 26, farFrontX: 30, hindX: 18, farHindX: 24, frontY: -6, hindY: -4, eyes: 0 },
} satisfies Record<string, Partial<BeastPose>>;

/**
 * A line with a bare name begins a move. The lines below it hold a frame, a word for the way
 * there, perhaps a named pose, and then single values, with frames rising within a move. In
 * attack1_1, frame 10 takes strike and sets x to 20 on top. Moves that follow one another have to
 * meet: floating1 comes to rest lying with neck 40 and head 10, and getup starts from just that.
 * Being text, none of this is checked by the compiler.
 */
const acts = `
  attack1_1
      6 out rear x=-4 frontX=10 frontY=-34 farFrontX=22 farFrontY=-44
     10 hit strike x=20 y=4 hindX=-10 farHindX=-4 stretch=0.96 blow arc=0
     14 out x=22 stretch=1
     22 flow stance
  attack1_2
      6 out x=-12 y=10 pitch=6 neck=-16 head=10 stretch=0.95
     10 hit strike x=26 y=0 neck=34 head=-20 hindX=-18 farHindX=-12 stretch=1 blow streak=4
     14 out x=24 head=-6
     22 flow stance
  attack1_3
      6 out y=14 pitch=4 neck=-8 stretch=0.92
     12 out x=8 y=-40 pitch=-18 neck=4 frontX=22 frontY=-40 farFrontX=30 farFrontY=-48 hindX=-16 hindY=-34 farHindX=-8 farHindY=-28 stretch=1.04
     16 hit strike x=24 y=10 hindX=0 hindY=0 farHindX=6 farHindY=0 stretch=0.9 blow arc=14
     21 over stretch=1
     30 flow stance
  skill1
      7 out rear x=-6 y=-20 pitch=-46 frontX=8 frontY=-40 farFrontX=20 farFrontY=-52
     12 hit strike x=16 y=6 stretch=0.94 blow arc=4
     18 out rear x=6 frontX=12 frontY=-36 farFrontX=24 farFrontY=-48 stretch=1
     23 hit strike x=24 y=8 stretch=0.93 blow arc=10
     28 over stretch=1
     36 flow stance
  skill2
      8 out y=16 pitch=4 neck=-10 stretch=0.9
     16 out x=8 y=-74 pitch=-16 neck=4 frontX=20 frontY=-70 farFrontX=28 farFrontY=-80 hindX=-14 hindY=-64 farHindX=-6 farHindY=-58 stretch=1.05
     19 even y=-78
     23 hit strike x=20 y=14 hindX=0 hindY=0 farHindX=6 farHindY=0 stretch=0.87 blow arc=20
     30 over stretch=1
     40 flow stance
  skill3
     10 out y=6 pitch=3 neck=24 head=14 eyes=0
     16 over y=-2 pitch=-10 neck=-26 head=-24 eyes=1 stretch=1.04 blow
     30 even neck=-28
     40 flow stance stretch=1
  joint
      8 out x=-16 y=12 pitch=5 neck=-10 stretch=0.94
     14 hit strike x=34 y=2 neck=30 hindX=-20 farHindX=-14 stretch=1 blow streak=4
     30 flow stance
  throw
      7 out x=8 y=6 neck=36 head=20 blow
     13 out x=0 y=-4 pitch=-16 neck=-30 head=-24 blow rise=0
     26 flow stance
  beating
      2 out x=-8 pitch=-8 neck=-18 head=-14 eyes=0 stretch=0.97 tell=effect1
     13 flow stance
  floating1
      6 out y=-8 pitch=-32 neck=-20 head=-10 frontX=12 frontY=-30 farFrontX=20 farFrontY=-38 hindX=10 hindY=-14 farHindX=16 farHindY=-18 eyes=0 tell=effect1
     22 flow y=8 pitch=-14 neck=10
     28 hit lying neck=40 head=10 tell=tostate1
     32 flow
  floating2
      0 even lying y=16 neck=30
      6 in y=34 neck=40
     20 flow
  getup
      0 even lying neck=40 head=10
      8 flow y=18 pitch=-10 neck=0 frontX=4 farFrontX=10 frontY=0 farFrontY=0 eyes=1
     18 flow stance
  death
      4 out pitch=-10 neck=-20 head=-16
     14 flow y=16 pitch=10 neck=24 head=20 frontX=12 farFrontX=18
     22 in lying neck=48 head=14
     34 flow
     44 flow alpha=0
  victory
      7 out y=10 pitch=4 stretch=0.95
     14 out rear y=-18 frontX=8 frontY=-38 farFrontX=22 farFrontY=-50 stretch=1.03
     24 flow frontX=16 frontY=-46 farFrontX=14 farFrontY=-40 neck=6
     32 in stance y=5 stretch=0.96
     44 flow stance stretch=1
  fail
     12 flow y=8 neck=46 head=18 eyes=0
     40 flow y=9 neck=49
  taunt
      8 out neck=-20 head=-18 frontX=4 frontY=-14
     14 in frontX=-6 frontY=0
     20 out frontX=4 frontY=-14
     26 in frontX=-6 frontY=0
     34 flow stance
  bianshen
     10 flow y=12 neck=34 head=16 eyes=0 stretch=0.94
     18 even sound=soundeft1
     22 hit rear frontX=10 frontY=-36 farFrontX=24 farFrontY=-48 eyes=1 stretch=1.07 tell=effect1
     40 flow stance`;

/** Everything that an animal can do, with or without someone on its back. */
export function beastMoves(): Record<string, Move<BeastPose>> {
  const run = gallop(16, 34);
  // Standing and running are shared objects under several names, so changing one in place would
  // change its namesakes. The text is spread last and would win if it used one of these names. A
  // sprint covers 40 in 12 frames, a run 34 in 16.
  return {
    steady,
    animation: steady,
    rideSteady: steady,
    run,
    rideRun: run,
    sprint: gallop(12, 40),
    ...readMoves(acts, standing, words, { head: 1.5, neck: 0.7 }),
  };
}
