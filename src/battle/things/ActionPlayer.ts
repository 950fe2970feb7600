import { Output, OutputType } from '../../core/helpers/Output';
import type { ArmatureClock, Clocked } from '../../engine/armature/ArmatureClock';
import { type Cue, MATRIX, type Motion } from '../../engine/armature/motion';
import { Skeleton } from '../../engine/armature/Skeleton';
import { Timeline } from '../../engine/armature/Timeline';
import type { PointLike } from '../../engine/display/geometry';

/** Told of the start, the end, the marked frames and the sounds of an animation. */
export type AnimationListener = (type: string, animation: string, name: string) => void;

/** Used until a figure is loaded: it stands still, and each of its actions ends at once. */
const noFigure = new Skeleton('', { bones: [['root', -1, 0, 0]], slots: [], animations: {} }, 30);

/** Empty animations in place of those that a figure lacks, so that their end is reported all the same. */
const replacements = new WeakMap<Skeleton, Map<string, Motion>>();

function replace(skeleton: Skeleton, name: string): Motion {
  let known = replacements.get(skeleton);
  if (!known) replacements.set(skeleton, (known = new Map()));
  let motion = known.get(name);
  if (!motion) {
    if (skeleton !== noFigure) Output.print(OutputType.Error, `no animation "${name}" in ${skeleton.name}`);
    motion = { ...skeleton.rest, name };
    known.set(name, motion);
  }
  return motion;
}

/**
 * Plays the animations of a thing in time only. A display poses its armature by `motion` and `time`, and the battle
 * goes on the same without one.
 */
export class ActionPlayer extends Timeline implements Clocked {
  clock: ArmatureClock | null = null;
  listener: AnimationListener | undefined;
  readonly skeleton: Skeleton;

  constructor(skeleton: Skeleton | undefined) {
    super((skeleton ?? noFigure).rest);
    this.skeleton = skeleton ?? noFigure;
  }

  /** So many times; 0 is without end. */
  play(name: string, times: number): void {
    this.begin(this.skeleton.motion(name) ?? replace(this.skeleton, name), times);
  }

  hasSlot(slot: string): boolean {
    return this.skeleton.slotNames.includes(slot);
  }

  /** Where the bone of a slot is now, relative to the figure; nothing when there is no such slot. */
  findSite(slot: string): PointLike | undefined {
    const index = this.skeleton.slotNames.indexOf(slot);
    if (index < 0) return undefined;
    const read = (part: number) => this.skeleton.readSlot(this.motion, this.time, index, part);
    return { x: read(MATRIX - 2), y: read(MATRIX - 1) };
  }

  protected override tell(type: string, cue?: Cue): void {
    this.listener?.(type, this.name, cue?.name ?? '');
  }
}
