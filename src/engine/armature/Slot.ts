import type { DisplayObject } from '../display/DisplayObject';
import type { BlendMode } from '../display/DisplayState';
import { Matrix, type PointLike } from '../display/geometry';
import type { Texture } from '../display/texture';
import type { PlacedPicture } from '../display/visuals';
import type { Armature } from './Armature';
import type { SlotFile } from './format';

/** Cuts regions out of the figure's picture; `unit` turns their pixels into pixels of the figure. */
export interface PartAtlas {
  readonly unit: number;
  find(region: string): Texture | null;
}

const scratch: PointLike = { x: 0, y: 0 };
const where = new Matrix();

/** A picture of the figure's own. It is no display object: a battle moves a thousand of them on every frame. */
export class Part implements PlacedPicture {
  alpha = 1;

  constructor(
    private readonly _armature: Armature,
    private readonly _slot: number,
    readonly texture: Texture | null,
    readonly blendMode: BlendMode,
    /** The point that lies on the bone, in pixels of the texture. */
    readonly pivotX: number,
    readonly pivotY: number,
    /** Turns pixels of the texture into pixels of the figure. */
    readonly unit: number,
  ) {}

  /** This runs for every part of every figure on every frame: it makes nothing new. */
  place(out: Matrix): void {
    this._armature.readPlace(this._slot, this.unit, out);
    out.tx -= out.a * this.pivotX + out.c * this.pivotY;
    out.ty -= out.b * this.pivotX + out.d * this.pivotY;
  }

  isHit(x: number, y: number): boolean {
    this.place(where);
    where.applyInverse(x, y, scratch);
    const { width, height } = this.texture ?? { width: 0, height: 0 };
    return scratch.x >= 0 && scratch.y >= 0 && scratch.x < width && scratch.y < height;
  }
}

/** What a slot can show. */
export type Shown = Part | DisplayObject;

/**
 * A place on a bone that shows one of several displays: the figure's own pictures, or whatever is put there, such as
 * the glow of a weapon.
 */
export class Slot {
  private _displays: (Shown | null)[];
  private _index = 0;
  private _shown: Shown | null = null;
  private _scale = 1;

  constructor(
    private readonly _armature: Armature,
    readonly name: string,
    private readonly _position: number,
    displays: (Shown | null)[],
  ) {
    this._displays = displays;
    this._shown = displays[0] ?? null;
  }

  /** Where the bone stands now, relative to the figure. */
  get x(): number {
    return this._armature.readSlot(this._position, 4);
  }

  get y(): number {
    return this._armature.readSlot(this._position, 5);
  }

  /** Sizes what the slot shows, on top of what the animation does. */
  get scale(): number {
    return this._scale;
  }
  set scale(value: number) {
    this._scale = value;
    this._armature.placeSlot(this._position);
  }

  /** What the slot shows; setting it replaces the current one in the list. */
  get display(): Shown | null {
    return this._shown;
  }
  set display(value: Shown | null) {
    this._index = Math.max(0, this._index);
    this._displays[this._index] = value;
    this._show();
  }

  get displayList(): readonly (Shown | null)[] {
    return this._displays;
  }
  set displayList(value: readonly (Shown | null)[]) {
    this._displays = [...value];
    this._show();
  }

  /** Which display of the list is shown, -1 for none. Animations set it. */
  get displayIndex(): number {
    return this._index;
  }
  set displayIndex(value: number) {
    if (this._index === value) return;
    this._index = value;
    this._show();
  }

  private _show(): void {
    const next = this._displays[this._index] ?? null;
    const previous = this._shown;
    if (next === previous) return;
    this._shown = next;
    this._armature.replaceDisplay(this._position, previous);
  }
}

export function buildSlots(armature: Armature, files: readonly SlotFile[], atlas: PartAtlas): Slot[] {
  const { unit } = atlas;
  return files.map(([name, , pictures = [], blend], position) => {
    const parts = pictures.map((picture) => {
      if (!picture) return null;
      const [region, pivotX, pivotY] = picture;
      return new Part(armature, position, atlas.find(region), blend ?? 'normal', pivotX / unit, pivotY / unit, unit);
    });
    return new Slot(armature, name, position, parts);
  });
}
