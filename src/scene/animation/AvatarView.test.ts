/*
 * Exercises AvatarView with sample battle data and resources from memory: what is loaded, what is
 * kept when parts change, when the end of an action is told, and what is given back. Each test
 * asks for a figure, lets time pass so that loading and animation can go on, and then looks at the
 * children of the view.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { sampleBattle } from '../../../sample/battle';
import { sampleFile, sampleTables } from '../../../sample/build';
import { ResLoadManager } from '../../assets/ResLoadManager';
import type { TestBattle } from '../../battle/testing';
import { ArmatureDisplay } from '../../engine/armature/Armature';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { Stage } from '../../engine/display/Stage';
import { resources } from '../../engine/res/ResourceManager';
import { MemoryLoader, settle } from '../../engine/res/testing';
import { Avatar_Action_Play_Over, AvatarView } from './AvatarView';
import { DragonBoneFactory } from './DragonBoneFactory';
import { MovieClip } from './MovieClip';
import { RideAvatarView } from './RideAvatarView';

/**
 * The smallest clip the tests need: one action with one frame. It stands for every JSON file that
 * the samples lack.
 */
const clip = {
  mc: { play: { frames: [{ res: 1, x: 0, y: 0 }] } },
  res: { 1: { x: 0, y: 0, w: 9, h: 9 } },
};

let battle: TestBattle;
let stage: Stage;
let view: AvatarView;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // Both halos use the same pid; only the second has `combination`, which makes the number of
  // clips differ.
  const HaloSkinConfig = { 1: { pid: 'ring' }, 2: { pid: 'ring', combination: 1 } };
  battle = sampleBattle({ tables: { ...sampleTables, HaloSkinConfig, GuardSkinConfig: { 1: { pid: 'fox' } } } });
  // Sample files come first; any other JSON is answered with the clip, and everything else with
  // the same short text.
  const findMore = (url: string) =>
    sampleFile(url) ?? new TextEncoder().encode(url.endsWith('json') ? JSON.stringify(clip) : '512x512');
  resources.reset(new MemoryLoader({}, findMore));
  ResLoadManager.forget();
  new DragonBoneFactory();
  stage = new Stage();
  view = stage.addChild(AvatarView.create());
  // Vitest runs the returned function after each test, so the stage is emptied and the spies are
  // undone.
  return () => {
    stage.removeChildren();
    vi.restoreAllMocks();
  };
});

/**
 * Moves on in steps of 50 ms and settles pending loads before each, so the default of 200 makes
 * four rounds. One large step would not let loads that depend on each other finish in between.
 */
async function pass(milliseconds = 200): Promise<void> {
  for (let time = 0; time < milliseconds; time += 50) {
    await settle();
    battle.advance(50);
  }
}

/**
 * Looks at direct children only, not at what is nested in them.
 */
const find = <T extends DisplayObject>(type: abstract new (...args: never[]) => T): T[] =>
  view.children.filter((child) => child instanceof type) as T[];

/**
 * Takes the halo first, while loadAvatar expects the ride before the halo.
 */
const wear = (halo: number, ride = 0, guard = 0) => view.loadAvatar('31101', undefined, 0, 0, -1, ride, halo, guard);

describe('a figure in a window', () => {
  it('is loaded once; a part that changes alone leaves the others as they are', async () => {
    wear(2, 51001, 1);
    await pass();
    const [body] = find(ArmatureDisplay);
    const [ride] = find(RideAvatarView);
    // Three clips: two for the combined halo and one for the guard. The ride lifts the body, hence
    // the negative y.
    expect([find(MovieClip).length, body.y < -30]).toEqual([3, true]);
    wear(1, 51001, 1);
    // Checked without letting time pass. The plain halo needs one clip less, while body and ride
    // must be the very same objects as before.
    expect([find(ArmatureDisplay)[0], find(RideAvatarView)[0], find(MovieClip).length]).toEqual([body, ride, 2]);
    wear(1, 0, 1);
    // Without the ride the body is back at 0 at once.
    expect([find(RideAvatarView).length, body.y]).toEqual([0, 0]);
    view.loadAvatar('31102');
    await pass();
    expect(find(ArmatureDisplay)[0]).not.toBe(body);
    // The second figure was asked for without ride, halo or guard, so only its body may remain.
    expect(view.numChildren).toBe(1);
  });

  it('shows the last one that was asked for, also when an earlier one comes later', async () => {
    view.loadAvatar('31102');
    view.loadAvatar('31101');
    await pass();
    const skeleton = DragonBoneFactory.ins().has('zhaoyun')!.findSkeleton('armatureName');
    // Exactly one body may be there, and its skeleton tells that it belongs to the later request.
    expect(find(ArmatureDisplay).map(({ armature }) => armature.skeleton === skeleton)).toEqual([true]);
  });

  it('keeps nobody waiting for the action of who cannot be shown', async () => {
    const told = vi.fn();
    view.addEventListener(Avatar_Action_Play_Over, told);
    view.updateGeneral(1);
    view.loadAvatar('31101', 'unknown');
    await pass();
    // One call for each request: the general that cannot be shown and the action that is unknown.
    expect(told).toHaveBeenCalledTimes(2);
  });

  it('stands again after an action, and tells so once', async () => {
    const told = vi.fn();
    view.addEventListener(Avatar_Action_Play_Over, told);
    view.updateGeneral(1101, false, 0, 0, -1, 0, 'victory');
    await pass();
    const [body] = find(ArmatureDisplay);
    expect(body.animation.name).toBe('victory');
    // Long enough for the action to end and for a second, wrong notice to turn up if there were
    // one.
    await pass(4000);
    expect([body.animation.name, told.mock.calls.length]).toEqual(['steady', 1]);
  });

  it('gives everything back when it leaves the stage', async () => {
    wear(2, 51001, 1);
    await pass();
    const release = vi.spyOn(DragonBoneFactory.ins(), 'releaseView');
    view.removeFromParent();
    // The spy still calls the real method; only calls that returned something truthy are counted.
    expect([view.numChildren, release.mock.results.filter(({ value }) => value).length]).toEqual([0, 2]);
    battle.advance(50);
    // After one more step the same object is handed out again, so a view that has left the stage
    // is reused.
    expect(AvatarView.create()).toBe(view);
  });
});
