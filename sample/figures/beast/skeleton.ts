/*
 * Builds the armature of an animal: its bones, the slots with their pictures, and a track for each
 * bone in every move. The moves supply poses, and the solver turns a list of them into rotations,
 * offsets and picture choices. Legs are solved backwards from the place of the foot, so the soles
 * stay put while the body sinks or tilts.
 */
import type { ArmatureFile, PictureFile } from '../../../src/engine/armature/format';
import { bendLimb } from '../limb';
import type { Move } from '../move';
import { wave } from '../poses';
import { buildArmature, own, type Rig, type Track, type Tracks, trailPictures } from '../rig';
import type { BeastLook } from './look';
import { type BeastPose, beastMoves } from './moves';

/**
 * A front hip lies 6 below the middle of the body, so 52 remain to the ground, just UPPER and
 * LOWER together.
 */
const HEIGHT = 58;
const UPPER = 24;
const LOWER = 28;

/** Where legs begin, from the middle of the body. */
const hips = { front: [31, 6], farFront: [39, 4], hind: [-35, 5], farHind: [-27, 3] } as const;
/**
 * These names are also the beginnings of the foot fields in BeastPose, such as frontX, and of the
 * bone names.
 */
type Leg = keyof typeof hips;
const legs = Object.keys(hips) as Leg[];

const headPlaces: Record<BeastLook['species'], [x: number, y: number]> = {
  horse: [16, -42],
  qilin: [16, -42],
  tiger: [12, -20],
  wolf: [14, -22],
  ox: [16, -16],
};

/** Horses carry their heads bent, others look ahead. */
const isHorse = ({ species }: BeastLook): boolean => species === 'horse' || species === 'qilin';

/**
 * Slots run from back to front. On the far side the lower leg lies over the upper one, on the near
 * side the upper leg covers the knee, and the body then hides the hips. Slots with an empty list
 * only mark a place on a bone.
 */
const rig = (look: BeastLook): Rig => ({
  bones: {
    root: [null, 0, 0],
    body: ['root', 0, -HEIGHT],
    tail: ['body', -47, -12],
    neck: ['body', 36, -10],
    head: ['neck', ...headPlaces[look.species]],
    ...Object.fromEntries(
      legs.flatMap((leg) => [
        [leg, ['body', ...hips[leg]]],
        [`${leg}Lower`, [leg, 0, UPPER]],
      ]),
    ),
    seat: ['body', -4, -26],
    chest: ['body', 10, -4],
    trail: ['body', 34, -18],
  },
  slots: [
    ...own('tail'),
    ['trail', 'trail', trailPictures],
    ...(['farHind', 'farFront'] as const).flatMap((leg): Rig['slots'][number][] => [
      [leg, leg, ['farUpper']],
      [`${leg}Lower`, `${leg}Lower`, ['farLower']],
    ]),
    ...(['hind', 'front'] as const).flatMap((leg): Rig['slots'][number][] => [
      [`${leg}Lower`, `${leg}Lower`, ['lower']],
      [leg, leg, ['upper']],
    ]),
    ...own('body', 'neck', 'head'),
    ['lids', 'head', [null, 'lids']],
    ['roleRideSite', 'seat', []],
    ['weaponEffect', 'head', []],
    ['weaponFlash', 'head', []],
    ['selfEft', 'chest', []],
    ['toHitEffect', 'chest', []],
  ],
});

/** Both bones of a leg whose sole comes to the pose's place, against the turned body. */
function solveLeg(leg: Leg, pose: BeastPose): [number, number] {
  const [hipX, hipY] = hips[leg];
  const turn = (pose.pitch * Math.PI) / 180;
  // Way from the turned hip to the foot, seen from the ground. At rest the front leg gets 0 and
  // 52, a straight leg; with the body 10 lower only 42 are left and the knee bends.
  const x = hipX + pose[`${leg}X`] - pose.x - (hipX * Math.cos(turn) - hipY * Math.sin(turn));
  const y = HEIGHT + pose[`${leg}Y`] - pose.y - (hipX * Math.sin(turn) + hipY * Math.cos(turn));
  const [upper, lower] = bendLimb(x, y, UPPER, LOWER, leg === 'front' || leg === 'farFront' ? 1 : -1);
  // Each bone inherits its parent's turn, so that is taken off: with pitch -40, angles of 10 and
  // 30 become 50 and 20.
  return [upper - pose.pitch, lower - upper];
}

const solver =
  (look: BeastLook) =>
  (poses: readonly BeastPose[], { frames, times, wind = 0 }: Move<BeastPose>): Tracks => {
    const each = (value: (pose: BeastPose, frame: number) => number) => poses.map(value);
    const bones: Record<string, Track> = {
      root: { scaleX: each(({ stretch }) => 2 - stretch), scaleY: each(({ stretch }) => stretch) },
      body: { x: each(({ x }) => x), y: each(({ y }) => y), rotation: each(({ pitch }) => pitch) },
      neck: { rotation: each(({ neck }) => neck) },
      head: { rotation: each(({ head }) => head + (isHorse(look) ? 32 : 4)) },
      tail: {
        rotation: each(({ pitch }, frame) => 6 + wind * 11 - pitch * 0.6 + wave(frame, times ? 24 : frames) * 8),
      },
    };
    for (const leg of legs) {
      const solved = poses.map((pose) => solveLeg(leg, pose));
      bones[leg] = { rotation: solved.map(([upper]) => upper) };
      bones[`${leg}Lower`] = { rotation: solved.map(([, lower]) => lower) };
    }
    const alpha = each((pose) => pose.alpha);
    const slots: Tracks['slots'] = Object.fromEntries(rig(look).slots.map(([name]) => [name, { alpha }]));
    // Replaces the entry made just before, so alpha has to be given again. Picture 1 is the lids,
    // 0 is nothing.
    slots['lids'] = { alpha, picture: each(({ eyes }) => (eyes < 0.5 ? 1 : 0)) };
    return { bones, slots };
  };

export const buildBeast = (look: BeastLook, drawn: Record<string, PictureFile>, only?: string): ArmatureFile =>
  buildArmature(rig(look), drawn, beastMoves(), solver(look), only);
