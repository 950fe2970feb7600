/*
 * Runs a sample battle against a real ThingLayer and checks what is drawn for its things. The
 * battle reports to the layer through a small screen object, and the layer is updated on each
 * frame of the clock, so a change to a thing shows after `battle.advance`. Figures come from files
 * of the sample, which must be loaded before a test starts. The factory is wrapped to count the
 * figures that are out, which lets tests notice one that is not given back.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { sampleFile } from '../../../sample/build';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { SCFightType } from '../../battle/constants/kinds';
import { FightDelType, ThingAvatarType, ThingCamp, ThingType } from '../../battle/constants/things';
import type { FightScreen } from '../../battle/contracts';
import { ThingInfo } from '../../battle/records/ThingInfo';
import { SCEntityAction } from '../../battle/reports/SCEntityAction';
import type { TestBattle } from '../../battle/testing';
import type { FightAvatarViewBase } from '../../battle/things/FightAvatarViewBase';
import type { PlayerView } from '../../battle/things/fighters';
import type { BuidingView } from '../../battle/things/MapElement';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import type { ArmatureDisplay } from '../../engine/armature/Armature';
import { ArmatureDisplay as Body } from '../../engine/armature/Armature';
import { Bitmap } from '../../engine/display/Bitmap';
import { Stage } from '../../engine/display/Stage';
import { Texture, TextureSource } from '../../engine/display/texture';
import { resources } from '../../engine/res/ResourceManager';
import { MemoryLoader, settle } from '../../engine/res/testing';
import { clock } from '../../engine/time/clock';
import { setAssetAdapter } from '../../engine/ui/adapters';
import { Image } from '../../engine/ui/Image';
import { DragonBoneFactory } from '../animation/DragonBoneFactory';
import { figureStore } from '../animation/figureStore';
import { FighterDisplay } from './FighterDisplay';
import { LifeBar } from './LifeBar';
import type { ThingDisplay } from './ThingDisplay';
import { ThingLayer } from './ThingLayer';

const figures = ['zhaoyun', 'guanyu', 'zhugeliang', 'nanzhujue_qi', 'huangjin', 'huangjin_gong', 'horse_1', 'eft_hit'];

let battle: TestBattle;
let layer: ThingLayer;
let factory: DragonBoneFactory;
/**
 * Figures that the factory has handed out and not yet got back. It starts at 0 for each test.
 */
let out: number;

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // These callbacks look up `layer` when they are called, so the battle can be made with this
  // screen before the layer exists.
  const screen = {
    thingAdded: (thing) => layer.thingAdded(thing),
    thingRemoved: (thing) => layer.thingRemoved(thing),
    thingCorrected: (thing, dx, dy) => layer.thingCorrected(thing, dx, dy),
    thingsSorted: () => layer.thingsSorted(),
    playSound() {},
    showHurt() {},
    showProtect() {},
    shake() {},
    toBlackScreen() {},
  } as Partial<FightScreen> as FightScreen;
  battle = sampleBattle({ screen });
  // Whatever the sample has no file for is answered with the bytes of the text '512x512', so that
  // such a load does not fail.
  resources.reset(new MemoryLoader({}, (url) => sampleFile(url) ?? new TextEncoder().encode('512x512')));
  ResLoadManager.forget();
  layer = new Stage().addChild(new ThingLayer());
  factory = new DragonBoneFactory();
  out = 0;
  // Taken out before they are replaced below. They lose their receiver that way, hence `call` with
  // the factory.
  const { create, release } = factory;
  factory.create = (key, name) => {
    const figure = create.call(factory, key, name);
    // `create` may answer nothing, and what was not handed out must not count.
    if (figure) out++;
    return figure;
  };
  factory.release = (figure) => {
    const isBack = release.call(factory, figure);
    // A figure that the factory does not take back leaves the count as it is, so the last test
    // would end above 0.
    if (isBack) out--;
    return isBack;
  };
  figureStore.load([...figures], () => {});
  // Loading takes turns between promises and the clock: `settle` lets waiting loads go on, and the
  // advance gives frames and timers their 50 ms. Four rounds are run before any test adds a
  // fighter.
  for (let round = 0; round < 4; round++) {
    await settle();
    battle.advance(50);
  }
  clock.addFrame(() => layer.update());
  // Vitest runs the returned function after each test. It takes the layer off its stage and gives
  // the console its own `log` back.
  return () => {
    layer.removeFromParent();
    vi.restoreAllMocks();
  };
});

/**
 * Searches the tree depth first, since displays lie in layers below the outer one. A child is
 * compared before its own children are searched. If nothing shows the thing the result is
 * undefined in spite of the type, and the test fails at its first use.
 */
function displayOf(thing: ThingViewBase): ThingDisplay {
  const find = (parent: { children: readonly unknown[] }): ThingDisplay | undefined => {
    for (const child of parent.children as (ThingDisplay & { children?: readonly unknown[] })[]) {
      if (child.thing === thing) return child;
      const inner = child.children && find(child as never);
      if (inner) return inner;
    }
    return undefined;
  };
  return find(layer)!;
}

/**
 * The first armature among the direct children; the cast hides that there may be none.
 */
const bodyOf = (display: ThingDisplay): ArmatureDisplay =>
  display.children.find((child) => child instanceof Body) as ArmatureDisplay;

describe('a figure', () => {
  it('stands, looks and moves as its fighter does', () => {
    const fighter = battle.add(general(1, 200, 200));
    battle.advance(100);
    const display = displayOf(fighter);
    expect([display.x, display.y, bodyOf(display).scaleX]).toEqual([200, 200, 1]);
    // The way leads from x 200 to x 100, so to the left, and the body is mirrored: its scale goes
    // from 1 to -1.
    fighter.movePaths([{ x: 100, y: 200 }]);
    battle.advance(100);
    expect([display.x, bodyOf(display).scaleX]).toEqual([fighter.x, -1]);
    const hand = bodyOf(display).armature.findSlot('forearm')!;
    const before = hand.x;
    battle.advance(100);
    // Two moments of the run are compared by one slot, which shows that the animation plays and
    // does not just slide along.
    expect(hand.x).not.toBe(before);
    fighter.visible = false;
    battle.advance(20);
    expect(display.visible).toBe(false);
  });

  it('sits on its ride, and gets off to take the shape of a soul', () => {
    const shows = { sex: 0, shows: [1001] };
    const player = battle.add({ type: 0, handler: 1, x: 300, y: 200, camp: ThingCamp.Blue, shows, attrs: [10, 10] });
    battle.advance(100);
    const display = displayOf(player);
    // Up is negative: a rider's body is lifted by more than 30 pixels. After the change of shape
    // it is back at 0.
    expect(bodyOf(display).y).toBeLessThan(-30);
    (player as PlayerView).changeAvatar('31101', 1.5);
    battle.advance(100);
    const body = bodyOf(display);
    const isOther = body.armature.skeleton === factory.has('zhaoyun')!.findSkeleton('armatureName');
    expect([body.y, body.scaleX, isOther]).toEqual([0, 1.5, true]);
    // One figure is left, the new body. Those that were out for the rider before must have gone
    // back to the factory.
    expect(out).toBe(1);
  });

  it('shows life that glides, and none of the fighter who had the same bar before', () => {
    const record = ThingInfo.create(general(1, 200, 200));
    record.showHP = true;
    const add = () => {
      battle.model.addThingInfo(record);
      battle.ctl.atr.addAvatars([record]);
      return battle.ctl.atr.findFighter(1)!;
    };
    const fighter = add();
    battle.advance(50);
    const bar = displayOf(fighter).children.find((child) => child instanceof LifeBar) as LifeBar;
    // The record gets the new life first, then `refHP` is told of the loss: 1000 - 600 = 400.
    // After 50 ms the bar is still between the two values, and 600 ms later it has arrived.
    record.source!.attrs![0] = 400;
    fighter.refHP(-600);
    battle.advance(50);
    expect(bar.value).toBeGreaterThan(400);
    expect(bar.value).toBeLessThan(1000);
    battle.advance(600);
    expect([bar.value, bar.visible]).toEqual([400, true]);
    fighter.refHP(0);
    battle.ctl.atr.delEntity(1);
    const next = battle.add(monster(2, 300, 200));
    battle.advance(600);
    expect(displayOf(next)).toBeInstanceOf(FighterDisplay);
    // The bar was held by the first fighter's display. The monster that comes next must not bring
    // it back onto the stage.
    expect(bar.stage).toBeNull();
  });

  it('has no shadow when its thing has none, whoever was shown before', () => {
    const countShadows = (thing: FightAvatarViewBase) =>
      displayOf(thing).children.filter((child) => child instanceof Bitmap && child.visible).length;
    const shadows = [countShadows(battle.add(monster(1, 200, 200)))];
    // The first one goes before the second comes. Neither type has an entry in `createDisplay`, so
    // both get a FighterDisplay from the same pool, and a shadow left over from the monster would
    // be counted.
    battle.ctl.atr.delEntity(1);
    const sundries = battle.add(monster(2, 300, 200, { type: 4 }));
    shadows.push(countShadows(sundries));
    expect([sundries.type, shadows]).toEqual([ThingType.Sundries, [1, 0]]);
  });

  it('glides to where others say that its thing is', () => {
    const foe = battle.add(monster(1, 300, 200));
    battle.advance(100);
    const display = displayOf(foe);
    battle.ctl.hth.actionHandler(new SCEntityAction(1, SCFightType.Steady, 0, 400, 200, true));
    battle.advance(20);
    // The thing is at 400 at once, while its display has gone less than 30 of the 100 pixels after
    // 20 ms.
    expect([foe.x, display.x > 300 && display.x < 330]).toEqual([400, true]);
    battle.advance(2000);
    expect([foe.x, display.x]).toEqual([400, 400]);
  });

  it('has room beside others on the same spot, but for the one whom the camera follows', () => {
    const all = [1, 2, 3].map((handler) => battle.add(general(handler, 300, 200)));
    battle.advance(2000);
    // Joined to text because a Set compares arrays by identity and would find three different ones
    // in any case.
    const sites = all.map((fighter) => [displayOf(fighter).x, displayOf(fighter).y].join());
    expect(new Set(sites).size).toBe(3);
    expect(sites[0]).toBe('300,200');
  });
});

it('a building stands where it belongs, also when its picture is there at once', () => {
  // Hands the picture over within the call itself, before `getAsset` returns, which is the case
  // that this test is about.
  setAssetAdapter({ getAsset: (name, show) => show(new Texture(new TextureSource(undefined, 80, 120)), name) });
  const place = [200, 200, ThingType.Buiding] as const;
  const record = ThingInfo.createElement(1, ThingAvatarType.Statics, 'tower', '', ...place);
  battle.ctl.atr.addElementEntity(record);
  const tower = battle.ctl.atr.findEntity(1) as BuidingView;
  Object.assign(tower, { picture: 'tower', pictureY: 100 });
  battle.advance(50);
  const picture = displayOf(tower).children.find((child) => child instanceof Image)!;
  // Put back before the check, so that a failure here does not leave the tower's texture to later
  // tests.
  setAssetAdapter({ getAsset: (name, show) => show(null, name) });
  // The texture is 80 by 120: half its width to the left gives -40, and its lower edge at
  // `pictureY` gives 100 - 120 = -20.
  expect([picture.x, picture.y]).toEqual([-40, -20]);
});

it('a battle that ends, and a map that is left, hold no figure any longer', () => {
  for (let index = 0; index < 4; index++) {
    battle.add(general(101 + index, 300, 100 + index * 60, { cfgid: 1101 + (index % 3), attrs: [500, 500, 90] }));
    battle.add(monster(201 + index, 700, 100 + index * 60, { attrs: [300, 300, 20] }));
  }
  battle.fightAlone();
  battle.advance(3000);
  expect(out).toBeGreaterThan(4);
  // The monsters go by a tween, so the 4000 ms that follow let it run out. The generals are left
  // for `clean`, and both ways must give the figures back.
  for (const handler of [201, 202, 203, 204]) battle.ctl.atr.delEntity(handler, FightDelType.Tween);
  battle.advance(4000);
  battle.ctl.atr.clean();
  expect(out).toBe(0);
  expect((layer.getChildAt(0) as ThingLayer).numChildren).toBe(0);
});
