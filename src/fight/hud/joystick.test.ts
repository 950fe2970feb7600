/*
 * Checks how `steer` turns the offset of a finger into a direction per axis, a knob within the
 * radius and an arrow angle.
 */
import { expect, it } from 'vitest';
import { FightPlayerDirection } from '../../battle/constants/actions';
import { steer } from './steering';

const { None, Left, Right, Up, Down } = FightPlayerDirection;

it.each([
  [25, 40, None, Down],
  [40, 40, Right, Down],
  [-31, 0, Left, None],
  [0, -200, None, Up],
  [10, 10, None, None],
  [-300, -300, Left, Up],
])('a finger %i to the right and %i down', (dx, dy, leftOrRight, upOrDown) => {
  const steering = steer(dx, dy, 60);
  expect(steering).toMatchObject({ leftOrRight, upOrDown });
  expect(Math.hypot(steering.x, steering.y)).toBeLessThanOrEqual(60.001);
});

it('the arrow points at the finger', () => {
  // Screen y grows downwards, so -99 is up, and the angle runs clockwise from there.
  expect([steer(0, -99, 60), steer(99, 0, 60), steer(0, 99, 60)].map(({ rotation }) => rotation)).toEqual([0, 90, 180]);
});
