import { expect, it } from 'vitest';
import { openGame } from './game';

it('leads from the sign-in into the game', async () => {
  const game = await openGame();
  await expect.poll(() => game.player.isInGame).toBe(true);
  await game.screenshot('start');
});
