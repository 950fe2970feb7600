/*
 * Checks clips together with the factory that shares their data, from loading through playing to
 * the return to the pool. Files come from memory and time moves only when a test advances the
 * kernel, so loading, playing and cleaning can be followed step by step. Two small animations, one
 * of them with a scale, serve as material.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { ConfigProxy } from '../../assets/ConfigProxy';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { type Kernel, startKernel } from '../../core/testing';
import { ClipEvent } from '../../engine/clip/FrameClip';
import { Container } from '../../engine/display/Container';
import { Stage } from '../../engine/display/Stage';
import { type MemoryLoader, serveFiles, settle } from '../../engine/res/testing';
import { FightMovieClipUtil } from './FightMovieClipUtil';
import { MovieClip } from './MovieClip';
import { AUTO_CLEAN_TIME_MC, MovieClipFactory } from './MovieClipFactory';

/** Two frames, a second each. */
const describeClip = (scale?: number) =>
  JSON.stringify({
    mc: { play: { frameRate: 1, frames: [1, 2].map((res) => ({ res, x: 0, y: 0 })) } },
    res: { 1: { x: 0, y: 0, w: 10, h: 10 }, 2: { x: 10, y: 0, w: 10, h: 10 } },
    scale,
  });

let kernel: Kernel;
let loader: MemoryLoader;
let stage: Stage;

beforeEach(() => {
  kernel = startKernel();
  loader = serveFiles({
    'fire.json': describeClip(),
    'fire.png': '20x10',
    'small.json': describeClip(50),
    'small.png': '20x10',
  });
  ConfigProxy.mcFiles = new Map();
  ResLoadManager.forget();
  stage = new Stage();
  // Clips that still play would reach into the next test.
  return () => stage.removeChildren();
});

async function pass(milliseconds: number): Promise<void> {
  // Timers run first, then the promises they started get their turn.
  kernel.advance(milliseconds);
  await settle();
}

async function show(path: string, times = -1, isFleeting = false): Promise<MovieClip> {
  // By default the clip is one that is kept; it does not go back to the pool by itself.
  const clip = stage.addChild(MovieClip.create(isFleeting));
  clip.loadFile(path, true, times);
  await settle();
  await pass(50);
  return clip;
}

describe('an animation', () => {
  it('is loaded once for all who show it, and dropped when nobody did for a while', async () => {
    const clips = [await show('fire'), await show('fire')];
    expect(loader.requests).toEqual(['fire.json', 'fire.png']);
    clips[0].destory();
    // The second clip still shows the data, so even three intervals do not remove it.
    await pass(3 * AUTO_CLEAN_TIME_MC);
    expect(MovieClipFactory.ins().hasData('fire')).toBe(true);
    clips[1].destory();
    await pass(2 * AUTO_CLEAN_TIME_MC);
    expect(MovieClipFactory.ins().hasData('fire')).toBe(false);
    expect((await show('fire')).width).toBe(10);
    // Two requests from the first load and two more after the data was dropped.
    expect(loader.requests).toHaveLength(4);
  });

  it('is dropped, too, when it was asked for but never shown', async () => {
    // Nobody takes a clip from the data here, so its removal cannot depend on one being given
    // back.
    MovieClipFactory.ins().loadCreate('fire', { onReady() {} });
    await settle();
    await pass(2 * AUTO_CLEAN_TIME_MC + 50);
    expect(MovieClipFactory.ins().hasData('fire')).toBe(false);
    expect(MovieClipFactory.ins().release(null)).toBe(false);
  });
});

describe('a clip', () => {
  it('shows only what was asked for last, and gives the other back', async () => {
    const clip = await show('fire');
    clip.loadFile('small');
    // Overtakes the request for "small" before that could be shown; the scale of 1 below proves
    // that "fire" won.
    clip.loadFile('fire');
    await pass(50);
    expect(clip.scaleX * clip.matrix.a).toBe(1);
    clip.loadFile('small');
    await pass(50);
    // The scale of 50 in the file appears as a factor of 2 in the matrix, while the clip's own
    // scaleX stays 1 for its user.
    expect([clip.scaleX, clip.matrix.a]).toEqual([1, 2]);
    await pass(2 * AUTO_CLEAN_TIME_MC);
    // "fire" was given back when "small" took its place, so it is dropped although the clip plays
    // on.
    expect([MovieClipFactory.ins().hasData('fire'), clip.isPlaying]).toEqual([false, true]);
  });

  it.each([
    ['has played', 'fire', ['complete'], (_clip: MovieClip) => pass(2100)],
    ['leaves the stage', 'fire', [], async (clip: MovieClip) => clip.removeFromParent()],
    ['does not exist', 'nothing', ['failed'], async () => {}],
  ])('that looks after itself goes back to the pool when it %s', async (_, path, events, end) => {
    const clip = stage.addChild(MovieClip.create());
    // A trace of the first user, which must be gone when the pool hands the clip out again.
    clip.name = 'normalbtn';
    const told: string[] = [];
    for (const type of Object.values(ClipEvent)) clip.addEventListener(type, () => told.push(type));
    clip.loadFile(path, true, 1);
    await settle();
    await end(clip);
    // The clip has taken off the listeners by itself, yet "complete" or "failed" reached them
    // before that.
    expect([clip.parent, clip.data, clip.countListeners()]).toEqual([null, null, 0]);
    expect(told).toEqual(events);
    const next = MovieClip.create();
    expect([next === clip, next.name]).toEqual([true, '']);
  });

  it('that is kept shows nothing in place of what does not exist, until that exists', async () => {
    const clip = await show('fire');
    clip.loadFile('nothing');
    await settle();
    expect([clip.data, clip.isPlaying]).toEqual([null, false]);
    const { files } = loader;
    // The files turn up only now. The second request for the same path must try again instead of
    // remembering the failure.
    Object.assign(files, { 'nothing.json': files['fire.json'], 'nothing.png': files['fire.png'] });
    clip.loadFile('nothing');
    await settle();
    expect(clip.isPlaying).toBe(true);
  });

  it('that is kept stops away from the stage and begins anew when it comes back', async () => {
    const clip = await show('fire');
    // Takes the clip past the first second and so to its second frame; otherwise frame 0 below
    // would not prove a new start.
    await pass(1100);
    clip.removeFromParent();
    expect(clip.isPlaying).toBe(false);
    stage.addChild(clip);
    expect([clip.isPlaying, clip.frame]).toEqual([true, 0]);
  });
});

it('keeps one clip in a place of its owner', async () => {
  const owner = stage.addChild(new Container());
  const clip = FightMovieClipUtil.UpdateMovieClip(undefined, owner, 'fire');
  await settle();
  // The same clip with the same path is moved to the back, not replaced.
  expect(FightMovieClipUtil.UpdateMovieClip(clip, owner, 'fire', 0)).toBe(clip);
  expect(FightMovieClipUtil.UpdateMovieClip(clip, owner, '')).toBeUndefined();
  // The empty path removed the clip from its owner, and the two requests are the one load of
  // "fire": its description and its picture.
  expect([owner.numChildren, loader.requests.length]).toEqual([0, 2]);
});
