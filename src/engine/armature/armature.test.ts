/*
 * Drives the armature engine from skeleton bytes to finished figures and checks poses, slot
 * contents, event order, clocks and refused input. One JSON fixture feeds nearly all tests: at 10
 * frames a second, `wave` lasts one second and plays once, while `idle` repeats every half second
 * without end. Before each test a new factory parses that fixture and an atlas, and `told` is
 * emptied. `follow` writes events into `told` as text lines, so order and repetition can be
 * compared as plain lists.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { setErrorReporter } from '../base/report';
import { Bitmap } from '../display/Bitmap';
import { Matrix } from '../display/geometry';
import { Texture, TextureSource } from '../display/texture';
import { clock } from '../time/clock';
import type { Armature } from './Armature';
import { ArmatureClock } from './ArmatureClock';
import { ArmatureFactory } from './ArmatureFactory';
import { ArmatureEvent } from './events';
import type { SkeletonFile } from './format';
import { Part } from './Slot';

/** An arm of two bones; "wave" turns the first by 90 degrees in a second and marks frames on the way. */
const skeleton: SkeletonFile = {
  format: 1,
  frameRate: 10,
  armatures: {
    arm: {
      bones: [
        ['upper', -1, 100, 0],
        ['lower', 0, 20, 0],
      ],
      slots: [
        ['upper', 0, [['sleeve', 4, 8]]],
        [
          'lower',
          1,
          [
            ['fist', 0, 0],
            ['palm', 0, 0],
          ],
        ],
        ['glow', 1],
      ],
      animations: {
        wave: {
          frames: 10,
          times: 1,
          bones: { 0: { rotation: [0, 0, 0, 10, 90, 0] } },
          slots: { 0: { alpha: [0, 1, 0, 10, 0, 0] }, 1: { picture: [0, 0, 1, 5, 1, 1] } },
          order: [[5, [1, 0, 2]]],
          events: [
            [0, 'effect1'],
            [4, 'trigger1', 7, 8],
            [10, 'tostate1'],
          ],
          sounds: [[4, 'soundeft1']],
        },
        idle: { frames: 5, times: 0, events: [[2, 'breath']] },
      },
    },
  },
};

let factory: ArmatureFactory;
let told: string[];

/**
 * Writes each event as one line, such as "frame wave trigger1 7 8". `filter(Boolean)` drops the
 * empty name of start and complete events; it would also drop a number 0, so fixture events need
 * non-zero numbers to be seen.
 */
function follow(armature: Armature): void {
  for (const type of ['start', 'complete', 'frame', 'sound'])
    armature.addEventListener(type, (event: ArmatureEvent) =>
      told.push([type, event.animation, event.name, ...event.numbers].filter(Boolean).join(' ')),
    );
}

beforeEach(async () => {
  // The clock is shared by the whole module, so whatever an earlier test left waiting would
  // otherwise run on into this one.
  clock.reset();
  told = [];
  factory = new ArmatureFactory();
  await factory.parseSkeleton(new TextEncoder().encode(JSON.stringify(skeleton)));
  const regions = { sleeve: [0, 0, 40, 20], fist: [40, 0, 10, 10], palm: [50, 0, 10, 10] } as const;
  // A scale of 2 means two atlas pixels for one figure pixel. The spread copies the readonly
  // tuples into plain arrays.
  const atlas = { scale: 2, regions: Object.fromEntries(Object.entries(regions).map(([k, v]) => [k, [...v]])) };
  factory.parseAtlas(atlas as never, new Texture(new TextureSource(undefined, 64, 32)));
});

describe('an armature', () => {
  it('stands as it was drawn, its pictures on their pivots', () => {
    const armature = factory.buildArmature('arm')!;
    const [sleeve, fist] = armature.shown.map((part) => {
      const place = new Matrix();
      if (part instanceof Part) part.place(place);
      return place;
    });
    // Two and not three, because the `glow` slot has no pictures and so shows nothing.
    expect(armature.shown).toHaveLength(2);
    // The atlas is drawn at twice the size: pixel (8, 16) of the sleeve lies on the bone.
    expect(sleeve).toMatchObject({ a: 0.5, d: 0.5, tx: 96, ty: -8 });
    // The lower bone stands 20 to the right of its parent at 100, and the fist's pivot is 0, 0.
    expect(fist).toMatchObject({ tx: 120, ty: 0 });
    expect(factory.buildArmature('leg')).toBeNull();
  });

  it('moves its bones, and changes pictures, alpha and order', () => {
    const armature = factory.buildArmature('arm')!;
    const { lower, upper } = Object.fromEntries(armature.slots.map((slot) => [slot.name, slot]));
    const fist = lower.display;
    armature.animation.play('wave');
    // 4.5 frames in. The picture key at frame 5 is not reached and the easing holds, so the fist
    // stays.
    armature.advance(0.45);
    expect(lower.display).toBe(fist);
    armature.advance(0.55);
    // At frame 10 the upper bone has turned by 90 degrees, so the lower bone's offset (20, 0)
    // becomes (0, 20), added to (100, 0).
    expect(lower.x).toBeCloseTo(100);
    expect(lower.y).toBeCloseTo(20);
    expect(upper.display!.alpha).toBe(0);
    expect(lower.display).not.toBe(fist);
    expect(armature.shown).toEqual([lower.display, upper.display]);
    armature.animation.play('idle');
    // No `advance` is needed: playing poses the figure at frame 0 at once, and `idle` has no
    // order, picture or alpha tracks, so the defaults return.
    expect(armature.shown).toEqual([upper.display, fist]);
    expect(upper.display!.alpha).toBe(1);
  });

  it('carries what is put into a slot, at the size that is asked for', () => {
    const armature = factory.buildArmature('arm')!;
    const glow = armature.findSlot('glow')!;
    const clip = new Bitmap();
    glow.scale = 2;
    glow.display = clip;
    expect(clip.parent).toBe(armature.display);
    expect(clip.matrix).toMatchObject({ a: 2, d: 2, tx: 120, ty: 0 });
    armature.animation.play('wave');
    armature.advance(1);
    expect(clip.y).toBeCloseTo(20);
    glow.display = null;
    // Empties the list itself, so the next assignment to `display` must create the entry at index
    // 0 anew.
    glow.displayList = [];
    expect(clip.parent).toBeNull();
    glow.display = new Bitmap();
    expect(armature.shown).toHaveLength(3);
  });
});

describe('the events of an animation', () => {
  const all = ['start wave', 'frame wave effect1', 'frame wave trigger1 7 8', 'sound wave soundeft1'];
  const end = ['frame wave tostate1', 'complete wave'];

  it.each([
    ['in small steps', 0.02, 60],
    ['in one long step', 5, 1],
  ])('come once each and in order, %s', (_, step, count) => {
    // Both rows go past the end: 60 steps of 0.2 frames make 12, one step of 5 seconds makes 50,
    // and the animation has 10.
    const armature = factory.buildArmature('arm')!;
    follow(armature);
    armature.animation.play('wave');
    for (let i = 0; i < count; i++) armature.advance(step);
    expect(told).toEqual([...all, ...end]);
    expect(armature.animation.isPlaying).toBe(false);
  });

  it('find the figure as it stands at their frame, however long the step', () => {
    const armature = factory.buildArmature('arm')!;
    const heights: number[] = [];
    armature.addEventListener(ArmatureEvent.FRAME, () => heights.push(armature.findSlot('lower')!.y));
    armature.animation.play('wave');
    armature.advance(5);
    // The marks lie at frames 0, 4 and 10, where the arm has turned 0, 36 and 90 degrees; 20 * sin
    // 36° is 11.76, rounded to 12.
    expect(heights.map(Math.round)).toEqual([0, 12, 20]);
  });

  it('come again in every round', () => {
    const armature = factory.buildArmature('arm')!;
    follow(armature);
    armature.animation.play('wave', 2);
    armature.advance(2);
    // The second round repeats the mark at frame 0 but not the start, and complete comes once,
    // after the last round.
    expect(told).toEqual([...all, end[0], ...all.slice(1), ...end]);
    told = [];
    armature.animation.play('idle');
    armature.advance(2.3);
    // 23 frames in rounds of 5 pass the mark at frames 2, 7, 12, 17 and 22.
    expect(told.filter((line) => line === 'frame idle breath')).toHaveLength(5);
    expect(armature.animation.isPlaying).toBe(true);
  });

  it('end at once when a listener starts something else', () => {
    const armature = factory.buildArmature('arm')!;
    armature.addEventListener(ArmatureEvent.FRAME, (event: ArmatureEvent) => {
      if (event.name === 'trigger1') armature.animation.play('idle');
    });
    // Registered after the listener that switches, yet `trigger1` is still recorded under `wave`;
    // the sound on the same frame is not told any more.
    follow(armature);
    armature.animation.play('wave');
    armature.advance(5);
    expect(told).toEqual(all.slice(0, 3));
    armature.advance(0.1);
    expect(told.slice(3)).toEqual(['start idle']);
  });

  it('go on when the figure lacks the animation that is asked for', () => {
    const errors: unknown[] = [];
    const previous = setErrorReporter((error) => errors.push(error));
    const armature = factory.buildArmature('arm')!;
    follow(armature);
    armature.animation.play('wave');
    // `toString` is inherited by every plain object, so this fails if animations are looked up
    // without an own-property check.
    expect(armature.animation.play('toString')).toBe(false);
    armature.advance(2);
    setErrorReporter(previous);
    expect(errors).toHaveLength(1);
    expect(told).toEqual([...all, ...end]);
  });
});

describe('an armature clock', () => {
  it('lets listeners take figures off and put new ones on', () => {
    const time = new ArmatureClock();
    const [first, second, third] = [1, 2, 3].map(() => factory.buildArmature('arm')!);
    first.addEventListener(ArmatureEvent.START, () => {
      time.remove(second);
      time.add(third);
    });
    for (const armature of [first, second, third]) {
      follow(armature);
      armature.animation.play('idle');
    }
    time.add(first);
    time.add(second);
    time.advance(0.1);
    // The second figure is gone before its turn, and the third waits for the next round.
    expect(told).toEqual(['start idle']);
    time.advance(0.1);
    expect(told.filter((line) => line === 'start idle')).toHaveLength(2);
    time.clear();
    expect(time.isEmpty).toBe(true);
  });

  it('scales time', () => {
    const time = new ArmatureClock();
    const armature = factory.buildArmature('arm')!;
    time.add(armature);
    time.timeScale = 0.5;
    armature.animation.timeScale = 0.5;
    armature.animation.play('wave');
    time.advance(2);
    // 2 seconds halved twice are 5 frames, or 45 degrees: 20 * sin 45° is about 14.14.
    expect(armature.findSlot('lower')!.y).toBeCloseTo(20 * Math.SQRT1_2, 0);
  });

  it('drives displays by itself until they are taken off', () => {
    const display = factory.buildDisplay('arm')!;
    follow(display.armature);
    display.animation.play('wave');
    clock.advance(1100);
    expect(told).toContain('complete wave');
    factory.clock.remove(display.armature);
    clock.advance(100);
    // Once the last figure is off, nothing may stay registered with the shared clock.
    expect(clock.countWaiting()).toBe(0);
  });
});

it('refuses bytes that are no skeleton', async () => {
  const bytes = (value: unknown) => new TextEncoder().encode(JSON.stringify(value));
  const { arm } = skeleton.armatures;
  // Bone 0 names itself as its parent, but a parent must have a smaller index than its child.
  const loose = { ...skeleton, armatures: { arm: { ...arm, bones: [['upper', 0, 0, 0]] } } };
  await expect(new ArmatureFactory().parseSkeleton(bytes({ regions: {} }))).rejects.toThrow('no skeleton');
  await expect(new ArmatureFactory().parseSkeleton(bytes(loose))).rejects.toThrow('hang together');
});
