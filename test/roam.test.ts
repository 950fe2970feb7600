import { expect, test } from 'vitest';
import { Roamer } from './roam/Roamer';

test('a player who taps everything finds no error and no request that nobody answers', async () => {
  const roamer = await Roamer.start({ seed: 2 });
  while (roamer.taps < 200) await roamer.step();
  const { errors, unanswered } = roamer.watch;
  expect({ errors: errors.lines(), unanswered: unanswered.lines(), notClosable: roamer.notClosable.lines() }).toEqual({
    errors: [],
    unanswered: [],
    notClosable: [],
  });
  expect(roamer.windows.reached.size).toBeGreaterThan(25);
});
