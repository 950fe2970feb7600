import { random } from '../../engine/base/random';
import type { EmitterSendType, EmitterType } from '../constants/battle';
import { readEmitterType, readSendType } from './keywords';

type Range = readonly number[];

export interface EmitterRecord {
  id: number;
  type?: string | number;
  sendType?: string | number;
  space?: Range;
  time?: Range;
  sendPointRange?: Range;
  sendPointAngleRange?: Range;
  accelerationRange?: Range;
}

/** A fixed value, or any whole number of a range, both ends included. */
function draw([low = 0, high]: Range = []): number {
  return high === undefined ? low : Math.floor(random() * (high - low + 1) + low);
}

const turn = (angle: number): number => ((angle % 360) + 360) % 360;

/** How an effect flies. Values that have a range are drawn anew at each read. */
export class EmitterInfo {
  readonly id: number;
  readonly type: EmitterType;
  readonly sendType: EmitterSendType;

  constructor(private readonly _record: EmitterRecord) {
    this.id = _record.id;
    this.type = readEmitterType(_record.type);
    this.sendType = readSendType(_record.sendType);
  }

  get space(): number {
    return draw(this._record.space);
  }

  get time(): number {
    return draw(this._record.time);
  }

  get sendPoint(): number {
    return draw(this._record.sendPointRange);
  }

  /** Degrees clockwise from the right. */
  get sendPointAngle(): number {
    const [from = 0, to] = this._record.sendPointAngleRange ?? [];
    if (to === undefined) return from;
    const start = turn(from);
    const end = turn(to);
    return draw([start, start > end ? end + 360 : end]) % 360;
  }

  get acceleration(): number {
    return draw(this._record.accelerationRange);
  }
}
