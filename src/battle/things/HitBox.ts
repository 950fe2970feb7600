import { Output, OutputType } from '../../core/helpers/Output';
import { Rectangle } from '../../engine/display/geometry';
import type { FightTriggerHitRange } from '../actions/FightTriggerHitRange';

interface Placed {
  readonly x: number;
  readonly y: number;
  readonly isRight: boolean;
}

/** Puts a box, which is drawn for someone who faces right, where it is on the map. */
export function placeRange(
  { rect }: FightTriggerHitRange,
  { x, y, isRight }: Placed,
  scale: number,
  out: Rectangle,
): Rectangle {
  const left = isRight ? rect.x : -rect.x - rect.width;
  return out.set(x + left * scale, y + rect.y * scale, rect.width * scale, rect.height * scale);
}

/** The current body of a thing, or what its attack reaches. */
export class HitBox {
  range: FightTriggerHitRange | undefined;
  readonly rect = new Rectangle();

  constructor() {
    this.clean();
  }

  replace(range: FightTriggerHitRange | undefined): void {
    if (range) this.range = range;
    else Output.print(OutputType.Error, 'updateHitRang rect is null');
  }

  /** Returns the same object each time: copy it to keep it. */
  place(thing: Placed, scale: number): Rectangle {
    return this.range ? placeRange(this.range, thing, scale, this.rect) : this.rect;
  }

  clean(): void {
    this.range = undefined;
    this.rect.set(-50, -160, 100, 160);
  }
}
