import { EventDispatcher } from '../base/events';
import { Container } from '../display/Container';
import { Matrix } from '../display/geometry';
import type { PartsVisual } from '../display/visuals';
import { Animation } from './Animation';
import type { ArmatureClock } from './ArmatureClock';
import { MATRIX, type Motion } from './motion';
import { isAnyHit, PartRun } from './PartRun';
import type { Skeleton } from './Skeleton';
import { buildSlots, Part, type PartAtlas, type Shown, type Slot } from './Slot';

const place = new Matrix();

/** What an armature shows. It draws the figure's pictures itself, up to the first other thing that a slot shows. */
export class ArmatureDisplay extends Container {
  readonly parts: Part[] = [];
  readonly visual: PartsVisual = this.draws({ type: 'parts', parts: this.parts });

  constructor(readonly armature: Armature) {
    super();
  }

  get animation(): Animation {
    return this.armature.animation;
  }

  protected override hitsSelf(x: number, y: number): boolean {
    return isAnyHit(this.parts, x, y);
  }
}

/** One figure built from a skeleton. It raises the events of its animation (`ArmatureEvent`). */
export class Armature extends EventDispatcher {
  readonly display: ArmatureDisplay;
  /** From the bottom to the top, as the skeleton lists them. */
  readonly slots: readonly Slot[];
  readonly animation: Animation;
  /** Set by the clock that advances it. */
  clock: ArmatureClock | null = null;
  private _motion: Motion;
  private _time = 0;
  private _order: readonly number[];
  private readonly _firstOrder: readonly number[];
  /** What draws the figure's own pictures: the display, and a run after each thing between them. */
  private readonly _runs: (ArmatureDisplay | PartRun)[];
  private _isPosing = false;
  private _needsArranging = false;

  constructor(
    readonly skeleton: Skeleton,
    atlas: PartAtlas,
  ) {
    super();
    this.display = new ArmatureDisplay(this);
    this._runs = [this.display];
    this.slots = buildSlots(this, skeleton.file.slots, atlas);
    this._order = this._firstOrder = this.slots.map((_, index) => index);
    this._motion = skeleton.rest;
    this._arrange();
    this.animation = new Animation(this);
    this.pose(skeleton.rest, 0);
  }

  get name(): string {
    return this.skeleton.name;
  }

  /** What the slots show, from the bottom to the top. */
  get shown(): readonly Shown[] {
    const { parts, children } = this.display;
    return [...parts, ...children.flatMap((child): Shown[] => (child instanceof PartRun ? child.parts : [child]))];
  }

  /** The slot of exactly this name. */
  findSlot(name: string): Slot | undefined {
    return this.slots.find((slot) => slot.name === name);
  }

  advance(seconds: number): void {
    this.animation.advance(seconds);
  }

  dispose(): void {
    this.animation.stop();
    this.clock?.remove(this);
    this.display.removeFromParent();
    this.display.removeChildren();
  }

  /** Puts every slot where a motion has it at a time, counted in frames. */
  pose(motion: Motion, time: number): void {
    const isSame = this._motion === motion && time > 0;
    const isSameFrame = isSame && Math.floor(time) === Math.floor(this._time);
    this._motion = motion;
    this._time = time;
    this._isPosing = true;
    if (motion.pictures ? !isSameFrame : !isSame) this._choosePictures(motion, Math.floor(time));
    if (motion.orders.length || !isSame) this._chooseOrder(motion, time);
    if (this.display.numChildren) for (let index = 0; index < this.slots.length; index++) this.placeSlot(index);
    if (motion.alphas || !isSame) for (let index = 0; index < this.slots.length; index++) this._fadeSlot(index);
    this._isPosing = false;
    if (this._needsArranging) this._arrange();
    this._redraw();
  }

  /** One number of the matrix that the slot's bone has now. */
  readSlot(slot: number, part: number): number {
    return this.skeleton.readSlot(this._motion, this._time, slot, part);
  }

  /** Writes the place of a slot, blended between two frames of its motion, for things shown at that scale. */
  readPlace(index: number, scale: number, out: Matrix): void {
    const { frames, matrices } = this._motion;
    const frame = Math.min(this._time | 0, frames - 1);
    const part = this._time - frame;
    const from = (frame * this.slots.length + index) * MATRIX;
    const to = from + this.slots.length * MATRIX;
    const size = scale * this.slots[index].scale;
    out.a = (matrices[from] + (matrices[to] - matrices[from]) * part) * size;
    out.b = (matrices[from + 1] + (matrices[to + 1] - matrices[from + 1]) * part) * size;
    out.c = (matrices[from + 2] + (matrices[to + 2] - matrices[from + 2]) * part) * size;
    out.d = (matrices[from + 3] + (matrices[to + 3] - matrices[from + 3]) * part) * size;
    out.tx = matrices[from + 4] + (matrices[to + 4] - matrices[from + 4]) * part;
    out.ty = matrices[from + 5] + (matrices[to + 5] - matrices[from + 5]) * part;
  }

  /** Moves what a slot shows to its place. The figure's own pictures are placed when they are drawn. */
  placeSlot(index: number): void {
    const { display: shown } = this.slots[index];
    if (!shown) return;
    if (shown instanceof Part) {
      if (!this._isPosing) this._redraw();
    } else if (shown.parent === this.display) {
      this.readPlace(index, 1, place);
      shown.placeByMatrix(place.a, place.b, place.c, place.d, place.tx, place.ty);
    }
  }

  /** A slot shows something else now. */
  replaceDisplay(index: number, previous: Shown | null): void {
    if (previous && !(previous instanceof Part) && previous.parent === this.display) previous.removeFromParent();
    this._arrange();
    this.placeSlot(index);
    this._fadeSlot(index);
  }

  private _fadeSlot(index: number): void {
    const shown = this.slots[index].display;
    if (!shown) return;
    const { alphas, frames } = this._motion;
    shown.alpha = alphas ? alphas[Math.min(Math.round(this._time), frames) * this.slots.length + index] : 1;
  }

  private _choosePictures({ pictures }: Motion, frame: number): void {
    for (let index = 0; index < this.slots.length; index++) {
      this.slots[index].displayIndex = pictures ? pictures[frame * this.slots.length + index] : 0;
    }
  }

  private _chooseOrder({ orders }: Motion, time: number): void {
    let order = this._firstOrder;
    for (const entry of orders) if (entry.frame <= time) order = entry.slots;
    if (order === this._order) return;
    this._order = order;
    this._arrange();
  }

  /** Puts everything into its order; within a pose that is done once at its end. */
  private _arrange(): void {
    this._needsArranging = this._isPosing;
    if (this._isPosing) return;
    let at = 0;
    let runs = 1;
    let run: ArmatureDisplay | PartRun | undefined = this.display;
    run.parts.length = 0;
    for (const index of this._order) {
      const shown = this.slots[index].display;
      if (!shown) continue;
      if (shown instanceof Part) {
        run ??= this._addRun(runs++, at++);
        run.parts.push(shown);
      } else {
        run = undefined;
        this.display.addChildAt(shown, at++);
        this.placeSlot(index);
      }
    }
    for (const rest of this._runs.splice(runs)) rest.removeFromParent();
  }

  private _addRun(index: number, place: number): PartRun {
    const run = (this._runs[index] ??= new PartRun()) as PartRun;
    run.parts.length = 0;
    return this.display.addChildAt(run, place);
  }

  private _redraw(): void {
    for (let index = 0; index < this._runs.length; index++) this._runs[index].redraw();
  }
}
