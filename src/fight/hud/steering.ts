import { FightPlayerDirection } from '../../battle/constants/actions';

const { None, Left, Right, Up, Down } = FightPlayerDirection;

/** Distance from the middle that counts as rest, on each axis by itself. */
const DEAD = 30;
const DEGREES = 180 / Math.PI;

export interface Steering {
  /** Offset of the knob from the middle. */
  x: number;
  y: number;
  /** Degrees by which to turn an arrow that points up. */
  rotation: number;
  leftOrRight: FightPlayerDirection;
  upOrDown: FightPlayerDirection;
}

/** Turns the finger's distance from its first touch into a direction. The knob stays on its base. */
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
