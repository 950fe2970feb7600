import type { Texture } from '../display/texture';
import type { Armature } from './Armature';
import type { ArmatureFile } from './format';
import { type Motion, workOut } from './motion';
import { Part, Slot } from './Slot';

/** Cuts regions out of the figure's picture; `unit` turns their pixels into pixels of the figure. */
export interface PartAtlas {
  readonly unit: number;
  find(region: string): Texture | null;
}

/** What all armatures of one name share. */
export class Skeleton {
  readonly animationNames: readonly string[];
  /** All bones where they were drawn. */
  readonly rest: Motion;
  private readonly _motions = new Map<string, Motion>();

  constructor(
    readonly name: string,
    private readonly _file: ArmatureFile,
    private readonly _frameRate: number,
    private readonly _atlas: PartAtlas,
  ) {
    this.animationNames = Object.keys(_file.animations);
    this.rest = workOut(_file, '', { frames: 1, times: 1 }, _frameRate);
  }

  /** Worked out when it is first played. */
  motion(name: string): Motion | undefined {
    const known = this._motions.get(name);
    if (known || !Object.hasOwn(this._file.animations, name)) return known;
    const motion = workOut(this._file, name, this._file.animations[name], this._frameRate);
    this._motions.set(name, motion);
    return motion;
  }

  buildSlots(armature: Armature): Slot[] {
    const { unit } = this._atlas;
    return this._file.slots.map(([name, , pictures = [], blend], position) => {
      const parts = pictures.map((picture) => {
        if (!picture) return null;
        const [region, pivotX, pivotY] = picture;
        const part = new Part(this._atlas.find(region), pivotX / unit, pivotY / unit, unit);
        if (blend) part.blendMode = blend;
        return part;
      });
      return new Slot(armature, name, position, parts);
    });
  }
}
