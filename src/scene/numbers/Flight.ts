import type { DisplayObject } from '../../engine/display/DisplayObject';
import { clock } from '../../engine/time/clock';
import { Ease } from '../../engine/time/ease';

/** How long a number rises, stands, shrinks and fades. */
export interface Pace {
  readonly rise: number;
  readonly stand: number;
  readonly shrink: number;
  readonly fade: number;
}

const FIRST_SIZE = 0.5;
const LAST_ALPHA = 0.1;

/** One number in the air. */
export interface Flight {
  readonly shown: DisplayObject;
  /** From when on it is seen. */
  readonly start: number;
  readonly pace: Pace;
  readonly peak: number;
  readonly fromX: number;
  readonly fromY: number;
  readonly toX: number;
  readonly toY: number;
  readonly onEnd: () => void;
}

const partOf = (time: number, length: number): number => Math.max(0, Math.min(1, time / length));

/** Answers false when it is over. */
function move({ shown, start, pace, peak, fromX, fromY, toX, toY }: Flight, now: number): boolean {
  const time = now - start;
  shown.visible = time >= 0;
  if (time < 0) return true;
  const top = pace.rise + pace.stand;
  const small = top + pace.shrink;
  const risen = Ease.circOut(partOf(time, pace.rise));
  const shrunk = Ease.circOut(partOf(time - top, pace.shrink));
  shown.x = fromX + (toX - fromX) * risen;
  shown.y = fromY + (toY - fromY) * risen;
  shown.scaleX = shown.scaleY = FIRST_SIZE + (peak - FIRST_SIZE) * risen + (1 - peak) * shrunk;
  shown.alpha = 1 - (1 - LAST_ALPHA) * partOf(time - small, pace.fade);
  return time < small + pace.fade;
}

let flights: Flight[] = [];

function moveAll(now: number): void {
  let kept = 0;
  for (const flight of flights) {
    if (move(flight, now)) flights[kept++] = flight;
    else {
      flight.shown.removeFromParent();
      flight.onEnd();
    }
  }
  flights.length = kept;
  if (!kept) clock.removeFrame(moveAll);
}

/** Lets a number fly; all of them share one call a frame. */
export function fly(flight: Flight): void {
  // The frame loop was lost, as when the clock is reset: drops the old numbers.
  if (clock.addFrame(moveAll)) flights = [];
  flights.push(flight);
  move(flight, clock.now);
}
