/*
 * Plays a two-frame clip on a stage and moves the shared clock by hand, so that frames, ends and
 * waiting callbacks can be checked without real time passing. A fresh stage and clip are set up
 * before each test, while the clock is shared and therefore reset first.
 */
import { beforeEach, expect, it } from 'vitest';
import { Stage } from '../display/Stage';
import { Texture, TextureSource } from '../display/texture';
import { clock } from '../time/clock';
import { ClipFactory } from './ClipFactory';
import { ClipEvent, FrameClip } from './FrameClip';

const description = {
  mc: {
    spark: {
      frameRate: 10,
      frames: [
        { res: 1, x: -5, y: -5 },
        { res: 2, x: -8, y: -8 },
      ],
    },
  },
  res: { 1: { x: 0, y: 0, w: 10, h: 10 }, 2: { x: 10, y: 0, w: 16, h: 16 } },
};

let stage: Stage;
let clip: FrameClip;
let ends: number;

beforeEach(() => {
  clock.reset();
  stage = new Stage();
  clip = stage.addChild(new FrameClip());
  ends = 0;
  clip.addEventListener(ClipEvent.COMPLETE, () => ends++);
  const texture = new Texture(new TextureSource(undefined, 32, 16));
  clip.data = new ClipFactory(description, texture).generate();
});

it('plays as often as asked and keeps its last frame', () => {
  clip.play(2);
  expect(clip.visual.glyphs).toMatchObject([{ x: -5, texture: { frame: { width: 10 } } }]);
  clock.advance(150);
  expect(clip.visual.glyphs).toMatchObject([{ x: -8, texture: { frame: { x: 10, width: 16 } } }]);
  // At 10 frames a second the time goes from 1.5 to 2.5 frames; one play of two frames is over,
  // and 0.5 carries into the second.
  clock.advance(100);
  expect([clip.frame, ends]).toEqual([0, 0]);
  // Now 0.5 + 3 = 3.5 frames reach the end of the last play, so the time is held at 2 and `frame`
  // is capped at 1.
  clock.advance(300);
  expect([clip.frame, ends, clip.isPlaying]).toEqual([1, 1, false]);
});

it('plays without end, but only on stage', () => {
  clip.play(-1);
  clock.advance(5000);
  expect([clip.isPlaying, ends]).toEqual([true, 0]);
  // Leaving the stage keeps `isPlaying` true, which is why adding the clip again resumes it
  // without another `play`.
  stage.removeChild(clip);
  clock.advance(50);
  expect(clock.countWaiting()).toBe(0);
  stage.addChild(clip);
  clock.advance(50);
  expect(clock.countWaiting()).toBe(1);
});

it('ends even when the sheet has nothing to show', () => {
  // No frames means a length of 0, which counts as endlessly many plays, so the first advance
  // completes the clip.
  clip.data = new ClipFactory({ ...description, res: {} }, null).generate('spark');
  clip.play(1);
  clock.advance(20);
  expect(ends).toBe(1);
  expect(new ClipFactory(null, null).generate()).toBeNull();
});

it('tells of pictures that will not come', () => {
  let source: unknown;
  clip.addEventListener(ClipEvent.FAILED, (event) => (source = event.data));
  clip.fail('movie/uiEffe/none');
  expect(source).toBe('movie/uiEffe/none');
});
