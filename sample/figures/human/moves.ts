/*
 * Makes the table of named moves for a weapon style, where a move is a number of frames and a
 * function from frame to pose. Standing, running and riding are computed here from the style's
 * stance, while blows, skills and reactions are read from text. The rider's table is the person's
 * table with the moves on foot put into the saddle.
 */
import { stepAt } from '../limb';
import type { Move } from '../move';
import { wave } from '../poses';
import { readMoves } from '../score';
import { attacks, skills } from './blows';
import { reactions } from './gestures';
import { delays, type Pose } from './pose';
import { type Style, stances, words } from './stances';

/** Breathing, with the weight moving a little from foot to foot. */
const breathe = (base: Pose, frames: number): Move<Pose> => ({
  frames,
  times: 0,
  // Feet are left as they are in the base, so the body sways over planted soles. The differing
  // last arguments keep the joints out of step with one another. The eyes close for four frames:
  // with 72 frames the bounds are 50.4 and 54.4, which shuts them from 51 to 54.
  pose: (frame) => ({
    ...base,
    x: base.x + wave(frame, frames, 0.1) * 0.8,
    y: base.y + 1.6 + wave(frame, frames) * 1.6,
    lean: base.lean + wave(frame, frames, 0.2) * 1.4,
    head: base.head + wave(frame, frames, 0.05) * 1.8,
    arm: base.arm + wave(frame, frames, 0.9) * 3,
    elbow: base.elbow + wave(frame, frames, 0.8) * 3,
    blade: base.blade + wave(frame, frames, 0.78) * 2.5,
    farArm: base.farArm + wave(frame, frames, 0.85) * 3,
    farElbow: base.farElbow + wave(frame, frames, 0.75) * 4,
    eyes: frame > frames * 0.7 && frame < frames * 0.7 + 4 ? 0 : 1,
  }),
});

/** What is long is carried before the body, a sword trails behind it. */
function run(stance: Pose, frames: number, stride: number, lean: number, carriesHigh: boolean): Move<Pose> {
  return {
    frames,
    times: 0,
    wind: stride / 9,
    pose: (frame) => {
      const phase = frame / frames;
      const [footX, footY] = stepAt(phase, stride, 22);
      // Half a cycle behind the other foot, so the legs alternate. The body below moves with half
      // the period, one bob for each step.
      const [farFootX, farFootY] = stepAt(phase + 0.5, stride, 22);
      const swing = wave(frame, frames, 0.22);
      return {
        ...stance,
        footX: footX - 2,
        footY,
        farFootX: farFootX + 4,
        farFootY,
        x: 0,
        y: 3 + 4.5 * wave(frame, frames / 2, 0.33),
        lean: lean + wave(frame, frames / 2, 0.1) * 2,
        head: 4 - wave(frame, frames / 2, 0.2) * 2,
        arm: carriesHigh ? 22 + swing * 8 : -18 + swing * 26,
        elbow: carriesHigh ? 70 : 44 - swing * 12,
        blade: carriesHigh ? stance.blade + 22 + swing * 4 : 232 - swing * 10,
        farArm: 8 - swing * 46,
        farElbow: 62 - swing * 22,
      };
    },
  };
}

/**
 * The hip sinks by 46, which leaves it 7 above the ground line, as it stands at 53. The soles go
 * 33 below that line, thus 40 below the hip.
 */
const seat = { x: 0, y: 46, footX: 9, footY: 33, farFootX: 9, farFootY: 33 };

function ride(stance: Pose, frames: number, isFast: boolean): Move<Pose> {
  // The seat is spread after the stance and replaces its hip and feet, while the weapon arm stays
  // as the style holds it.
  const base = { ...stance, ...seat, lean: 0, farArm: 34, farElbow: 38 };
  if (!isFast) return breathe(base, frames);
  return {
    frames,
    times: 0,
    wind: 2.6,
    pose: (frame) => ({
      ...base,
      y: 44 + wave(frame, frames, 0.35) * 3,
      lean: 13 + wave(frame, frames, 0.5) * 5,
      head: 3 + wave(frame, frames, 0.2) * 3,
      arm: base.arm - 6 + wave(frame, frames, 0.6) * 9,
      elbow: base.elbow + 8,
      blade: base.blade + 16 + wave(frame, frames, 0.65) * 6,
      farArm: 46 + wave(frame, frames, 0.4) * 8,
    }),
  };
}

/** The same in the saddle: only what is above the hips moves. */
const mount = (move: Move<Pose>): Move<Pose> => ({
  ...move,
  pose: (frame) => {
    const pose = move.pose(frame);
    // The seat replaces the move's own hip and feet, so a leap does not leave the saddle. Turning
    // is damped: the spin of -86 in the lying pose becomes -25.8.
    return { ...pose, ...seat, spin: pose.spin * 0.3, lean: pose.lean * 0.7, stretch: 1 };
  },
});

/** Everything that a rider can do. */
export function riderMoves(style: Style): Record<string, Move<Pose>> {
  const moves = Object.entries(humanMoves(style));
  // Riding moves are seated already. Mounting them again would fix the hip at 46, taking away the
  // bounce of the gallop, and cut its lean of 13 to 9.1.
  return Object.fromEntries(moves.map(([name, move]) => [name, name.startsWith('ride') ? move : mount(move)]));
}

/** Everything that a person can do, with a weapon of that style in hand. */
export function humanMoves(style: Style): Record<string, Move<Pose>> {
  const stance = stances[style];
  const steady = breathe(stance, 72);
  // The moves read from text are spread last, so one that shares a name with a move above replaces
  // it.
  return {
    steady,
    animation: steady,
    run: run(stance, 18, 30, 13, style !== 'slash'),
    sprint: run(stance, 12, 38, 24, style !== 'slash'),
    rideSteady: ride(stance, 72, false),
    rideRun: ride(stance, 16, true),
    ...readMoves([attacks[style], skills, reactions].join('\n'), stance, { ...words, stance }, delays),
  };
}
