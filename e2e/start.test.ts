/*
 * Signs in through the real page, once with an existing role and once with an account that must
 * first pick a name. Both tests wait for the page to reach the game and then for the server to
 * count the player as in it.
 */
import { expect, it } from 'vitest';
import { TestClient } from '../server/testing';
import { openPage } from './game';

it('leads from the sign-in into the game and its music', async () => {
  const game = await openPage();
  TestClient.createRole(game.server.game);
  // Started before the sign-in and awaited only at the end, so a sound that begins anywhere
  // between is caught.
  const music = game.page.evaluate(
    () =>
      new Promise<void>((hear) => {
        const { start } = AudioBufferSourceNode.prototype;
        // The original start still runs with the same receiver and arguments, so playback is
        // unchanged. Only a looping source in a running context settles the promise, which leaves
        // short effects out.
        AudioBufferSourceNode.prototype.start = function (...when) {
          start.apply(this, when);
          const { context, loop } = this;
          // A slow device opens later.
          const listen = () => loop && context.state === 'running' && hear();
          context.addEventListener('statechange', listen);
          listen();
        };
      }),
  );
  await game.signIn();
  await game.waitFor('game');
  await expect.poll(() => game.player.isInGame).toBe(true);
  await game.screenshot('start');
  await music;
});

it('asks a new player for a name', async () => {
  const game = await openPage({ account: 'new' });
  await game.signIn();
  await game.waitFor('game');
  await game.tap('gotBtn');
  await expect.poll(() => game.player.isInGame).toBe(true);
});
