import { expect, it } from 'vitest';
import { openGame, openPage } from './game';

it('leads from the sign-in into the game', async () => {
  const game = await openGame();
  await expect.poll(() => game.player.isInGame).toBe(true);
  await game.screenshot('start');
});

it('asks a new player for a name', async () => {
  const game = await openPage({ account: 'new' });
  await game.signIn();
  await expect.poll(() => game.page.textContent('#notice p')).toBe('角色名称重复');
  await game.page.click('#notice button');
  await game.tap('gotBtn');
  await expect.poll(() => game.player.isInGame).toBe(true);
});
