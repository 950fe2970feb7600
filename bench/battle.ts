/** Fighters of a map, moved by the battle and shown by their displays, for `d-battle.mjs`. */
import type * as Pixi from 'pixi.js';
import { ResDataPath } from '../src/assets/ResDataPath';
import { ResLoadManager } from '../src/assets/ResLoadManager';
import { FightPlayerDirection } from '../src/battle/constants/actions';
import { SceneViewType } from '../src/battle/constants/kinds';
import { ThingCamp, ThingType } from '../src/battle/constants/things';
import type { FightScreen, FigureStore } from '../src/battle/contracts';
import { FightCtrlInfo } from '../src/battle/engine/FightCtrlInfo';
import { MapModelBase } from '../src/battle/models/MapModelBase';
import { ThingInfo } from '../src/battle/records/ThingInfo';
import { plainStore } from '../src/config/testing';
import { MessageCenter } from '../src/core/events/MessageCenter';
import { type GameParts, GG } from '../src/core/registry/GG';
import { TimerManager } from '../src/core/timer/TimerManager';
import { ArmatureFactory } from '../src/engine/armature/ArmatureFactory';
import { Stage } from '../src/engine/display/Stage';
import { Texture, TextureSource } from '../src/engine/display/texture';
import { clock } from '../src/engine/time/clock';
import { DragonBoneFactory } from '../src/scene/animation/DragonBoneFactory';
import { ThingLayer } from '../src/scene/display/ThingLayer';
import { openRenderer } from './openRenderer';

/**
 * Milliseconds in one step at 60 frames a second, handed to the clock and to the battle alike.
 */
const FRAME = 1000 / 60;
const TURN_EVERY = 40;
const WARM_UP = 300;

/** Limbs of three joints, all of them turning. */
function skeletonOf(parts: number): Uint8Array {
  const names = Array.from({ length: parts }, (_, index) => `part${index}`);
  const turning = { rotation: [0, -20, 0, 15, 20, 0, 30, -20, 0] };
  const bones = Object.fromEntries(names.map((_, index) => [index, turning]));
  const run = { frames: 30, times: 0, bones };
  // A part whose index divides by 3 has no parent and the next two hang on the one before them: 15
  // parts give five chains, such as 0, 1, 2 and 3, 4, 5.
  const man = {
    bones: names.map((name, index) => [name, index % 3 ? index - 1 : -1, 6, 4]),
    slots: names.map((name, index) => [name, index, [['box', 0, 0]]]),
    animations: { run, steady: run },
  };
  return new TextEncoder().encode(JSON.stringify({ format: 1, frameRate: 30, armatures: { man } }));
}

/**
 * Filled while the module loads, so an importer gets `open` only once the skeleton has been
 * parsed.
 */
const factory = new ArmatureFactory();
await factory.parseSkeleton(skeletonOf(15));

/** Only what standing and running need. */
function startModels(texture: Texture): void {
  clock.reset();
  new TimerManager();
  GG.MessageCenter = new MessageCenter();
  const action = { id: 1, res: 'man', viewName: 'man', scale: 1, timeScale: 1, isMove: 1 };
  const actions = { steady: { ...action, key: 'steady' }, run: { ...action, key: 'run', index: 1 } };
  // Every row repeats its own key as `actionKey`; the table is then read by action id 1 first and
  // by that key second.
  const rows = Object.fromEntries(Object.entries(actions).map(([key, row]) => [key, { ...row, actionKey: key }]));
  const config = plainStore({ ActionDesConfig: { 1: rows }, EmitterDesConfig: {}, FightBaseConfig: {} });
  GG.initModule({ createModules() {}, config } as unknown as GameParts);
  ResLoadManager.instance.registereRes(ResDataPath.GetShadow(), texture);
  // Ignores the first argument and builds from the shared factory by name; a null result becomes
  // undefined.
  DragonBoneFactory.ins().create = (_, name) => factory.buildArmature(name) ?? undefined;
}

/**
 * Claims to have everything and loads nothing, so whatever a fighter asks for must be in the
 * factory beforehand.
 */
const figures: FigureStore = {
  findSkeleton: (_, name) => factory.findSkeleton(name),
  has: () => true,
  load() {},
  addLock() {},
  delLock() {},
  addLockRes() {},
};

/**
 * A map without ground: any position counts as inside it, and no general leads.
 */
class Field extends MapModelBase {
  getMainGeneral(): number {
    return 0;
  }
  isInMap(): boolean {
    return true;
  }
}

export function open(
  _pixi: typeof Pixi,
  _device: Pixi.Renderer,
  { fighters, texture }: { fighters: number; texture: Pixi.Texture },
) {
  // The Pixi module and renderer passed in go unused; only the resource behind the Pixi texture is
  // taken over.
  const renderer = openRenderer();
  const stage = new Stage();
  const source = new TextureSource(texture.source.resource, 16, 16);
  const picture = new Texture(source);
  // The slots show a region called `box`, so the atlas is parsed before any fighter is made. The
  // region covers the whole 16 by 16 source.
  factory.parseAtlas({ regions: { box: [0, 0, 16, 16] } }, picture);
  startModels(picture);
  const layer = stage.addChild(new ThingLayer());
  const view = { type: SceneViewType.Fight, visible: true, x: 0, y: 0 };
  const ctl = new FightCtrlInfo(view, new Field(), { figures, screen: layer as ThingLayer & FightScreen });
  ctl.hth.init();
  ctl.addEvents();
  // Handlers count from 1. The remainders scatter the places without chance: index 20 stands at
  // 1940 % 700 = 540 and 1220 % 1200 = 20, the same in each run.
  const men = Array.from({ length: fighters }, (_, index) => {
    const record = new ThingInfo();
    record.setHandler(index + 1);
    record.setAvatar('1');
    record.type = ThingType.Monster;
    record.realCamp = ThingCamp.Red;
    record.initX = (index * 97) % 700;
    record.initY = (index * 61) % 1200;
    return ctl.atr.addEntity(record)!;
  });
  let frames = 0;
  const frame = () => {
    // The test sees the count before it goes up, the next line the count after. Call 0 gives 1 %
    // 80 = 1, to the right; call 40 gives 41, to the left; call 80 gives 1 again.
    if (frames++ % TURN_EVERY === 0) {
      const isRight = frames % (2 * TURN_EVERY) === 1;
      for (const man of men) {
        man.playerLeftOrRight = isRight ? FightPlayerDirection.Right : FightPlayerDirection.Left;
        man.updateRunMovieclip();
      }
    }
    // Game time moves first, then the battle, the layer and the picture, so what is drawn belongs
    // to the step just taken. Time advances by a fixed amount however long a frame really lasts.
    clock.tick(clock.now + FRAME);
    ctl.advanceClock(FRAME);
    layer.update();
    renderer.render(stage);
  };
  // There is much more code here than in the peers: let the browser make it fast first.
  for (let count = 0; count < WARM_UP; count++) frame();
  // The count stands at 300 here, so the next turn comes at call 320, to the right.
  return { frame };
}
