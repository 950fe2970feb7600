import type { ArmatureFile } from './format';
import { MATRIX, type Motion, workOut } from './motion';

/** What all armatures of one name share: how the figure is built and how it moves. It shows nothing itself. */
export class Skeleton {
  readonly animationNames: readonly string[];
  readonly slotNames: readonly string[];
  /** All bones where they were drawn. */
  readonly rest: Motion;
  private readonly _motions = new Map<string, Motion>();

  constructor(
    readonly name: string,
    readonly file: ArmatureFile,
    private readonly _frameRate: number,
  ) {
    this.animationNames = Object.keys(file.animations);
    this.slotNames = file.slots.map(([slot]) => slot);
    this.rest = workOut(file, '', { frames: 1, times: 1 }, _frameRate);
  }

  /** Worked out when it is first played. */
  motion(name: string): Motion | undefined {
    const known = this._motions.get(name);
    if (known || !Object.hasOwn(this.file.animations, name)) return known;
    const motion = workOut(this.file, name, this.file.animations[name], this._frameRate);
    this._motions.set(name, motion);
    return motion;
  }

  /** One number of the matrix that a slot's bone has at a time of a motion, counted in frames. */
  readSlot({ frames, matrices }: Motion, time: number, slot: number, part: number): number {
    const frame = Math.min(Math.floor(time), frames - 1);
    const row = this.slotNames.length * MATRIX;
    const at = frame * row + slot * MATRIX + part;
    return matrices[at] + (matrices[at + row] - matrices[at]) * (time - frame);
  }
}
