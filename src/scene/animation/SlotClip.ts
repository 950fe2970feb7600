import type { Armature } from '../../engine/armature/Armature';
import type { Slot } from '../../engine/armature/Slot';
import type { BlendMode } from '../../engine/display/DisplayState';
import { MovieClip } from './MovieClip';
import { emptySlot, findSlot, putClip } from './slots';

/** A looping clip that moves with one place on a figure, such as the glow of a weapon. */
export class SlotClip {
  private _clip: MovieClip | undefined;
  private _slot: Slot | undefined;

  constructor(
    private readonly _name: string,
    private readonly _blendMode: BlendMode = 'normal',
  ) {}

  /** Undefined path: no clip. The figure must stay the same until the clip is dropped. */
  show(armature: Armature, path: string | undefined, isVisible = true): void {
    if (!path) {
      this.drop();
      return;
    }
    const clip = (this._clip ??= MovieClip.create(false));
    clip.blendMode = this._blendMode;
    clip.loadFile(path, true, -1, () => {
      this._slot ??= findSlot(armature, this._name);
      if (this._slot) putClip(this._slot, clip);
    });
    clip.visible = isVisible;
  }

  set visible(value: boolean) {
    if (this._clip) this._clip.visible = value;
  }

  drop(): void {
    if (this._slot) emptySlot(this._slot);
    this._slot = undefined;
    this._clip?.destory();
    this._clip = undefined;
  }
}

const slotName = (name: string, index: number): string => (index ? `${name}${index}` : name);

/** The lights of all weapons of a figure. */
export class WeaponClips {
  private readonly _clips: SlotClip[] = [];

  constructor(private readonly _name: string) {}

  /** `pathOf` tells what is shown on which weapon. */
  show(armature: Armature, count: number, pathOf: (index: number) => string | undefined, isVisible: boolean): void {
    for (const clip of this._clips.splice(count)) clip.drop();
    for (let index = 0; index < count; index++) {
      this._clips[index] ??= new SlotClip(slotName(this._name, index));
      this._clips[index].show(armature, pathOf(index), isVisible);
    }
  }

  set visible(value: boolean) {
    for (const clip of this._clips) clip.visible = value;
  }

  drop(): void {
    for (const clip of this._clips.splice(0)) clip.drop();
  }
}
