import { FightPlayerDirection } from '../../battle/constants/actions';

const { None, Left, Right, Up, Down } = FightPlayerDirection;

/** So near the middle the stick rests, on each axis by itself. */
const DEAD = 30;
const DEGREES = 180 / Math.PI;

export interface Steering {
  /** Where the knob is, from the middle. */
  x: number;
  y: number;
  /** Of an arrow that points up by itself, in degrees. */
  rotation: number;
  leftOrRight: FightPlayerDirection;
  upOrDown: FightPlayerDirection;
}

/** What a finger means that is so far from where it began. The knob stays on its base. */
export function steer(dx: number, dy: number, radius: number): Steering {
  const distance = Math.hypot(dx, dy);
  const part = distance > radius ? radius / distance : 1;
  const [x, y] = [dx * part, dy * part];
  return {
    x,
    y,
    rotation: Math.atan2(dy, dx) * DEGREES + 90,
    leftOrRight: x < -DEAD ? Left : x > DEAD ? Right : None,
    upOrDown: y < -DEAD ? Up : y > DEAD ? Down : None,
  };
}
