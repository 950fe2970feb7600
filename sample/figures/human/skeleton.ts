/*
 * Joins a person's look, pictures and moves into one armature. The weapon decides the style and so
 * the table of moves; bones and slots are laid out once, and a callback turns the poses of a move
 * into tracks. Poses give most angles against the upright figure, whereas a bone turns against its
 * parent, so the solving here is largely a matter of subtracting what the parents already did.
 * Breadth goes into where the bones lie, size into the scale of the root.
 */
import type { ArmatureFile, PictureFile } from '../../../src/engine/armature/format';
import type { Move } from '../move';
import { buildArmature, own, type Rig, type Track, type Tracks, trailPictures } from '../rig';
import { tailOf } from './hats';
import type { HumanLook } from './look';
import { humanMoves, riderMoves } from './moves';
import type { Pose } from './pose';
import { frame, solveLegs, swing } from './solve';
import type { Style } from './stances';

/**
 * Sets stance and attacks through the style. The table must name all weapons of the look to
 * compile.
 */
const styles: Record<HumanLook['weapon'], Style> = {
  sword: 'slash',
  sabre: 'slash',
  axe: 'slash',
  club: 'slash',
  hammer: 'slash',
  spear: 'thrust',
  glaive: 'thrust',
  serpent: 'thrust',
  trident: 'thrust',
  bow: 'cast',
  halberd: 'thrust',
  fan: 'cast',
  staff: 'cast',
};

function placeBones({ bulk, hat }: HumanLook): Rig['bones'] {
  const { farHipJoint, farShoulder, hand, hip, hipJoint, neck, shin, shoulder, thigh, upperArm } = frame;
  // Each entry is a parent and an offset from it. The root is on the ground, with the hip 53
  // above. Bulk spreads shoulders and cape sideways only: at 1.2 the near shoulder moves from -12
  // to -14.4. The blade bone sits 34 up the weapon, where the weapon's effects are attached.
  return {
    root: [null, 0, 0],
    hip: ['root', 0, -hip],
    torso: ['hip', 0, 0],
    head: ['torso', 1, -neck],
    tail: ['head', ...tailOf(hat)],
    cape: ['torso', -5 * bulk, -38],
    farArm: ['torso', farShoulder.x * bulk, farShoulder.y],
    farForearm: ['farArm', 0, upperArm],
    farHand: ['farForearm', 0, hand],
    arm: ['torso', shoulder.x * bulk, shoulder.y],
    forearm: ['arm', 0, upperArm],
    weapon: ['forearm', 0, hand],
    blade: ['weapon', 0, -34],
    farThigh: ['hip', farHipJoint.x, farHipJoint.y],
    farShin: ['farThigh', 0, thigh],
    farFoot: ['farShin', 0, shin],
    thigh: ['hip', hipJoint.x, hipJoint.y],
    shin: ['thigh', 0, thigh],
    foot: ['shin', 0, shin],
    skirt: ['hip', 0, 0],
    chest: ['torso', 2, -22],
    trail: ['hip', 4, -26],
  };
}

/**
 * Runs from back to front: far arm, legs, body, head, weapon, and last the near arm, whose hand
 * closes over the grip. The empty first picture of the lids stands for open eyes, and solve relies
 * on that order.
 */
const slots: Rig['slots'] = [
  ...own('cape', 'tail'),
  ['trail', 'trail', trailPictures],
  ...own('farArm', 'farForearm'),
  ['weaponEffect1', 'farHand', []],
  ['weaponFlash1', 'farHand', []],
  ...own('farFoot', 'farThigh', 'farShin', 'foot', 'thigh', 'shin', 'skirt', 'torso', 'head'),
  ['lids', 'head', [null, 'lids']],
  ...own('weapon'),
  ['weaponEffect', 'blade', []],
  ['weaponFlash', 'blade', []],
  ...own('forearm', 'arm'),
  ['selfEft', 'chest', []],
  ['toHitEffect', 'chest', []],
];

const DEGREE = Math.PI / 180;

/** Where a point of the upright body is after the hip moved and body and torso turned. */
function follow({ x, y, spin, lean }: Pose, px: number, py: number): { x: number; y: number } {
  // Positive turns go clockwise, since y grows downward: at a lean of 90 the point 0, -42 above
  // the hip comes to 42, 0 in front of it.
  const turn = (spin + lean) * DEGREE;
  return {
    x: x + px * Math.cos(turn) - py * Math.sin(turn),
    y: y + px * Math.sin(turn) + py * Math.cos(turn),
  };
}

function solveBones(poses: readonly Pose[], { times, wind = 0.5 }: Move<Pose>, size: number): Record<string, Track> {
  const each = (value: (pose: Pose) => number) => poses.map(value);
  const legs = poses.map(solveLegs);
  const turns = each(({ spin, lean }) => spin + lean);
  const heads = each(({ spin, head }) => spin + head);
  // The swing needs the path of the anchor over the whole move, not one pose, because speed
  // carries over from frame to frame. The list of least angles keeps the cloth from swinging
  // through the body.
  const hang = (x: number, y: number, length: number, least: number[]): number[] =>
    swing(
      poses.map((pose) => follow(pose, x, y)),
      { length, wind, isLoop: times === 0, least },
    );
  // The anchor repeats the cape's place in placeBones without bulk. The limit is 4 degrees off the
  // back: with the torso turned by 13, the cape hangs at 17 or more unless the ground pushes it
  // aside.
  const capes = hang(
    ...([-5, -38, 60] as const),
    turns.map((turn) => turn + 4),
  );
  const tails = hang(
    ...([-8, -96, 36] as const),
    heads.map((turn) => turn - 6),
  );
  // The weapon's sum undoes the arm so that the blade points where the pose says. In the standing
  // pose the torso turns 2, the arm 4, the forearm -20 and the weapon 76, which add up to 62, the
  // pose's blade. The head likewise takes back the lean. Stretching narrows the figure as it
  // lengthens it: 1.05 gives 0.95 across.
  return {
    root: { scaleX: each(({ stretch }) => size * (2 - stretch)), scaleY: each(({ stretch }) => size * stretch) },
    hip: { x: each(({ x }) => x), y: each(({ y }) => y), rotation: each(({ spin }) => spin) },
    torso: { rotation: each(({ lean }) => lean) },
    head: { rotation: each(({ head, lean }) => head - lean) },
    tail: { rotation: tails.map((angle, at) => angle - heads[at]) },
    cape: { rotation: capes.map((angle, at) => angle - turns[at]) },
    arm: { rotation: each(({ arm, lean }) => -arm - lean) },
    forearm: { rotation: each(({ elbow }) => -elbow) },
    weapon: { rotation: each(({ blade, arm, elbow }) => blade + arm + elbow) },
    farArm: { rotation: each(({ farArm, lean }) => -farArm - lean) },
    farForearm: { rotation: each(({ farElbow }) => -farElbow) },
    thigh: { rotation: legs.map(({ thigh }) => thigh) },
    shin: { rotation: legs.map(({ thigh, shin }) => shin - thigh) },
    foot: { rotation: legs.map(({ shin, foot }) => foot - shin) },
    farThigh: { rotation: legs.map(({ farThigh }) => farThigh) },
    farShin: { rotation: legs.map(({ farThigh, farShin }) => farShin - farThigh) },
    farFoot: { rotation: legs.map(({ farShin, farFoot }) => farFoot - farShin) },
    skirt: { rotation: legs.map(({ thigh, farThigh }) => (thigh + farThigh) * 0.22) },
  };
}

function solve(poses: readonly Pose[], move: Move<Pose>, isRiding: boolean, size: number): Tracks {
  const shown: Tracks['slots'] = { lids: { picture: poses.map(({ eyes }) => (eyes < 0.5 ? 1 : 0)) } };
  // The far leg is behind the horse.
  if (isRiding) {
    // The picture -1 shows nothing.
    for (const part of ['farThigh', 'farShin', 'farFoot']) shown[part] = { picture: poses.map(() => -1) };
  }
  const alpha = poses.map((pose) => pose.alpha);
  // Spreads what is there first, or the picture tracks of lids and far leg would be lost to the
  // alpha.
  for (const [slot] of slots) shown[slot] = { ...shown[slot], alpha };
  return { bones: solveBones(poses, move, size), slots: shown };
}

export function buildHuman(look: HumanLook, drawn: Record<string, PictureFile>, only?: string): ArmatureFile {
  const { isMounted = false, size, weapon } = look;
  const moves = (isMounted ? riderMoves : humanMoves)(styles[weapon]);
  // Someone on foot also has riding moves, so the far leg is hidden by the name of the move as
  // well as for those who are mounted. Renaming a riding move would bring it back.
  const solveAll = (poses: readonly Pose[], move: Move<Pose>, name: string) =>
    solve(poses, move, isMounted || name.startsWith('ride'), size);
  return buildArmature({ bones: placeBones(look), slots }, drawn, moves, solveAll, only);
}
