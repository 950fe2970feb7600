/*
 * Checks an animated figure by the events it sends, by the movement of a foot and by one pixel of
 * the picture. It all runs in a single call inside the page, which returns plain values to
 * compare.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { openPage } from './page';

/** What the page offers to the functions that run in it. */
declare const kit: typeof import('./figures/main').kit;

let page: Page;
const errors: string[] = [];

beforeAll(async () => {
  page = await openPage('figures', errors);
});

afterEach(() => expect(errors.splice(0)).toEqual([]));

it('shows a figure that attacks, tells of its blow and then walks on', async () => {
  const told = await page.evaluate(async () => {
    const figure = await kit.addFigure('nanzhujue', 'steady', 360, 1200);
    const events: string[] = [];
    // Listens before the attack starts, so that no early event is missed.
    figure.armature.addEventListener('frame', ({ name }: { name: string }) => events.push(name));
    figure.animation.play('attack1_1', 1);
    await new Promise<void>((done) => figure.armature.once('complete', () => done()));
    figure.animation.play('run');
    const foot = figure.armature.findSlot('foot')!;
    const start = foot.x;
    await new Promise<void>((done) => {
      // Waits until the foot has moved by more than 20, which shows that the second animation
      // really plays.
      const look = () => (Math.abs(foot.x - start) > 20 ? done() : requestAnimationFrame(look));
      look();
    });
    const pen = document.createElement('canvas').getContext('2d')!;
    const { canvas, renderer, stage } = kit.engine;
    // Draws right before copying, so the pixel belongs to this moment of the walk. Its alpha of
    // 255 means that the figure covers it fully.
    renderer.render(stage, true);
    // The chest, in the middle of the figure.
    pen.drawImage(canvas, 360, 1130, 1, 1, 0, 0, 1, 1);
    return { events, alpha: pen.getImageData(0, 0, 1, 1).data[3] };
  });
  expect(told).toEqual({ events: ['effect1', 'tohit1', 'trigger1'], alpha: 255 });
});
