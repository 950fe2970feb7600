/**
 * How skeletons are stored: JSON as UTF-8, with plain lists wherever there are many of a kind. All times are whole
 * frames, angles are degrees clockwise, lengths are pixels.
 */
export interface SkeletonFile {
  format: 1;
  frameRate: number;
  armatures: Record<string, ArmatureFile>;
}

export interface ArmatureFile {
  bones: BoneFile[];
  /** From the bottom to the top. */
  slots: SlotFile[];
  animations: Record<string, AnimationFile>;
}

/** A parent stands before its children in the list; the root's parent is -1. */
export type BoneFile = [name: string, parent: number, x: number, y: number, rotation?: number];

/** What a slot can show; the first picture is shown unless an animation says otherwise, `null` shows nothing. */
export type SlotFile = [name: string, bone: number, pictures?: (PictureFile | null)[], blend?: 'add'];

/** The region's point that lies on the bone, in pixels of the region's shown size. */
export type PictureFile = [region: string, pivotX: number, pivotY: number];

/** Triples of frame, value and the easing (an index of `easings`) that leads on to the next key. */
export type Keys = number[];

export interface AnimationFile {
  frames: number;
  /** How often it plays when the caller leaves it open; 0 is without end. */
  times: number;
  /** Changes to the rest position, by the bone's index. */
  bones?: Record<string, { x?: Keys; y?: Keys; rotation?: Keys; scaleX?: Keys; scaleY?: Keys }>;
  /** By the slot's index. `picture` counts the slot's pictures, -1 hides it; it never blends. */
  slots?: Record<string, { alpha?: Keys; picture?: Keys }>;
  /** The slots from the bottom to the top, from a frame on. */
  order?: [frame: number, slots: number[]][];
  events?: [frame: number, name: string, ...numbers: number[]][];
  sounds?: [frame: number, name: string][];
}

export interface AtlasFile {
  /** Pixels of the picture for one pixel of the figure; 1 when absent. */
  scale?: number;
  regions: Record<string, [x: number, y: number, width: number, height: number]>;
}

const utf8 = new TextDecoder('utf-8', { fatal: true });

export function readSkeleton(bytes: Uint8Array): SkeletonFile {
  const file = JSON.parse(utf8.decode(bytes)) as SkeletonFile;
  if (file?.format !== 1 || !(file.frameRate > 0)) throw new Error('armature: these bytes are no skeleton');
  for (const [name, { bones, slots }] of Object.entries(file.armatures)) {
    const isSound = bones.every((bone, index) => bone[1] < index) && slots.every((slot) => slot[1] in bones);
    if (!isSound) throw new Error(`armature: the bones of "${name}" do not hang together`);
  }
  return file;
}
