import { Rectangle } from '../../engine/display/geometry';

export interface HitRangeRecord {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  depthUp?: number;
  depthDown?: number;
  isGlobal?: number;
}

/** A box around someone who faces right, relative to his foot point, and how far it reaches up and down the map. */
export class FightTriggerHitRange {
  static readonly defaultRect = new FightTriggerHitRange('toHitAndHit', {}, 1);

  readonly rect: Rectangle;
  readonly depthUp: number;
  readonly depthDown: number;
  /** Hits everything, however far. */
  readonly isGlobal: boolean;

  constructor(
    readonly eventName: string,
    { x = 0, y = 0, width = 0, height = 0, depthUp = 0, depthDown = 0, isGlobal }: HitRangeRecord,
    scale: number,
  ) {
    this.rect = new Rectangle(x * scale, y * scale, width * scale, height * scale);
    this.depthUp = depthUp * scale;
    this.depthDown = depthDown * scale;
    this.isGlobal = isGlobal === 1;
  }
}
