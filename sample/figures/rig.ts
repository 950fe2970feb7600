import { Ease } from '../../src/engine/armature/easing';
import type {
  AnimationFile,
  ArmatureFile,
  BoneFile,
  Keys,
  PictureFile,
  SlotFile,
} from '../../src/engine/armature/format';
import { factorKeys, holdKeys, toKeys, unwind } from './keys';
import type { Move, Trail } from './move';

/** Frames that a trail is seen. */
const TRAIL_FRAMES = 5;
/** Trails are soft and short: they are drawn small and shown larger. */
export const TRAIL_SCALE = 2.2;
export const trailPictures = [null, 'arc', 'streak'] as const;

/** How the bones and slots of one kind of figure hang together. */
export interface Rig {
  /** Parents come first. */
  readonly bones: Record<string, [parent: string | null, x: number, y: number]>;
  /** From the bottom to the top; a slot without pictures carries what others put there. */
  readonly slots: readonly [name: string, bone: string, pictures: readonly (string | null)[]][];
}

/** What bones do at each frame, on top of how they rest. */
export interface Track {
  x?: number[];
  y?: number[];
  rotation?: number[];
  scaleX?: number[];
  scaleY?: number[];
}

/** What slots do at each frame: which picture they show, and how clearly. */
export interface SlotTrack {
  picture?: number[];
  alpha?: number[];
}

export interface Tracks {
  bones: Record<string, Track>;
  slots?: Record<string, SlotTrack>;
}

/** A slot that shows the one picture of its own name, on the bone of that name. */
export const own = (...names: string[]): [string, string, string[]][] => names.map((name) => [name, name, [name]]);

type BoneKeys = NonNullable<AnimationFile['bones']>[string];

/** A trail grows a little and turns on while it fades. */
function addTrail(
  bone: BoneKeys,
  slot: { alpha?: Keys; picture?: Keys },
  [start, kind, turn, isMirrored]: Trail,
): void {
  const end = start + TRAIL_FRAMES;
  const side = isMirrored ? -1 : 1;
  const add = (keys: Keys | undefined, from: number, to: number): Keys => [
    ...(keys ?? []),
    start,
    +from.toFixed(2),
    Ease.Out,
    end,
    +to.toFixed(2),
    Ease.Hold,
  ];
  bone.rotation = add(bone.rotation, turn, turn + side * 16);
  bone.scaleX = add(bone.scaleX, TRAIL_SCALE * 0.92, TRAIL_SCALE * 1.06);
  bone.scaleY = add(bone.scaleY, side * TRAIL_SCALE * 0.92, side * TRAIL_SCALE * 1.06);
  const picture = trailPictures.indexOf(kind);
  slot.picture = [...(slot.picture ?? [0, 0, Ease.Hold]), start, picture, Ease.Hold, end, 0, Ease.Hold];
  slot.alpha = [...(slot.alpha ?? []), start, 0.95, Ease.In, end, 0, Ease.Hold];
}

function animate<P>(rig: Rig, move: Move<P>, { bones: tracks, slots: shown = {} }: Tracks): AnimationFile {
  const boneNames = Object.keys(rig.bones);
  const { frames, times, events, sounds, trails } = move;
  const bones: Record<string, BoneKeys> = {};
  const slots: Record<string, { alpha?: Keys; picture?: Keys }> = {};
  for (const [name, { x, y, rotation, scaleX, scaleY }] of Object.entries(tracks)) {
    const keys = {
      x: x && toKeys(x, 0.4),
      y: y && toKeys(y, 0.4),
      rotation: rotation && toKeys(unwind(rotation), 0.8),
      scaleX: scaleX && factorKeys(scaleX),
      scaleY: scaleY && factorKeys(scaleY),
    };
    if (Object.values(keys).some(Boolean)) bones[boneNames.indexOf(name)] = keys;
  }
  rig.slots.forEach(([name], index) => {
    const { alpha, picture } = shown[name] ?? {};
    const keys = { alpha: alpha && factorKeys(alpha), picture: picture?.some(Boolean) ? holdKeys(picture) : undefined };
    if (keys.alpha || keys.picture) slots[index] = keys;
  });
  for (const trail of trails ?? []) {
    const slot = rig.slots.findIndex(([name]) => name === 'trail');
    addTrail((bones[boneNames.indexOf('trail')] ??= {}), (slots[slot] ??= {}), trail);
  }
  return { frames, times, bones, slots, events, sounds };
}

/** Turns moves into a skeleton, or `only` one; `solve` tells what the bones do when the figure takes these poses. */
export function buildArmature<P>(
  rig: Rig,
  drawn: Record<string, PictureFile>,
  moves: Record<string, Move<P>>,
  solve: (poses: readonly P[], move: Move<P>, name: string) => Tracks,
  only?: string,
): ArmatureFile {
  const boneNames = Object.keys(rig.bones);
  const wanted = Object.entries(moves).filter(([name]) => !only || name === only);
  const animations = wanted.map(([name, move]) => {
    const poses = Array.from({ length: move.frames + 1 }, (_, frame) => move.pose(frame));
    return [name, animate(rig, move, solve(poses, move, name))];
  });
  return {
    bones: Object.entries(rig.bones).map(([name, [parent, x, y]]): BoneFile => {
      return [name, parent === null ? -1 : boneNames.indexOf(parent), x, y];
    }),
    slots: rig.slots.map(([name, bone, pictures]): SlotFile => {
      return [name, boneNames.indexOf(bone), pictures.map((picture) => (picture ? (drawn[picture] ?? null) : null))];
    }),
    animations: Object.fromEntries(animations),
  };
}
