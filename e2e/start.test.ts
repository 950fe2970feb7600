import { expect, it } from 'vitest';
import { openGame, openPage } from './game';

it('leads from the sign-in into the game and its music', async () => {
  const game = await openGame();
  const music = game.page.evaluate(
    () =>
      new Promise<boolean>((hear) => {
        const { start } = AudioBufferSourceNode.prototype;
        AudioBufferSourceNode.prototype.start = function (...when) {
          start.apply(this, when);
          if (this.loop) hear(this.context.state === 'running');
        };
      }),
  );
  await expect.poll(() => game.player.isInGame).toBe(true);
  await game.screenshot('start');
  expect(await music).toBe(true);
});

it('asks a new player for a name', async () => {
  const game = await openPage({ account: 'new' });
  await game.signIn();
  await game.waitFor('game');
  await game.tap('gotBtn');
  await expect.poll(() => game.player.isInGame).toBe(true);
});
