/** Fighters of a map who fight: moved by the battle and shown by their displays, for `d-battle.mjs`. */
import type * as Pixi from 'pixi.js';
import { ResDataPath } from '../src/assets/ResDataPath';
import { ResLoadManager } from '../src/assets/ResLoadManager';
import { plainStore } from '../src/config/testing';
import { MessageCenter } from '../src/core/events/MessageCenter';
import { type GameParts, GG } from '../src/core/registry/GG';
import { TimerManager } from '../src/core/timer/TimerManager';
import type { Armature } from '../src/engine/armature/Armature';
import { ArmatureFactory } from '../src/engine/armature/ArmatureFactory';
import { Stage, setStage } from '../src/engine/display/Stage';
import { Texture, TextureSource } from '../src/engine/display/texture';
import { Renderer } from '../src/engine/render/Renderer';
import { clock } from '../src/engine/time/clock';
import { setAssetAdapter } from '../src/engine/ui/adapters';
import { validator } from '../src/engine/ui/validator';
import type { FightScreen, FigureStore, IMapProtocolController } from '../src/fight/contracts';
import { FightCtrlInfo } from '../src/fight/engine/FightCtrlInfo';
import { standardParts } from '../src/fight/engine/parts';
import { SCEntityDamage } from '../src/fight/engine/SCEntityDamage';
import { SceneEffect } from '../src/fight/hud/numbers/SceneEffect';
import { SceneViewType } from '../src/fight/model/constants/kinds';
import { ThingInfo } from '../src/fight/things/ThingInfo';
import { DragonBoneFactory } from '../src/scene/animation/DragonBoneFactory';
import { ThingLayer } from '../src/scene/display/ThingLayer';
import { MapModelBase } from '../src/scene/models/MapModelBase';
import { FightResultType } from '../src/scene/things/constants/battle';
import { AttributeType, ThingCamp } from '../src/scene/things/constants/things';
import type { ThingViewBase } from '../src/scene/things/ThingViewBase';

const FRAME = 1000 / 60;
const WARM_UP = 600;
/** Each fighter steps aside and strikes in turns. */
const TURN_EVERY = 40;
const LIFE = 1e9;

/** Limbs of three joints, all of them turning. */
function skeletonOf(parts: number): Uint8Array {
  const names = Array.from({ length: parts }, (_, index) => `part${index}`);
  const turning = { rotation: [0, -20, 0, 15, 20, 0, 30, -20, 0] };
  const bones = Object.fromEntries(names.map((_, index) => [index, turning]));
  const loop = { frames: 30, times: 0, bones };
  const once = { frames: 18, times: 1, bones };
  const attack = { ...once, events: [[6, 'trigger1']] };
  const beating = { ...once, events: [[1, 'effect1']] };
  const man = {
    bones: names.map((name, index) => [name, index % 3 ? index - 1 : -1, 6, 4]),
    slots: names.map((name, index) => [name, index, [['box', 0, 0]]]),
    animations: { run: loop, steady: loop, attack, beating, floating: beating },
  };
  const spark = {
    bones: [['root', -1, 0, 0]],
    slots: ['a', 'b', 'c'].map((name) => [name, 0, [['box', 4, 4]]]),
    animations: { steady: { ...once, bones: { 0: turning } } },
  };
  return new TextEncoder().encode(JSON.stringify({ format: 1, frameRate: 30, armatures: { man, spark } }));
}

const factory = new ArmatureFactory();
await factory.parseSkeleton(skeletonOf(15));

const [LIFTS, PUSHES] = ['fukong', 'jitui'];
const reach = { x: 0, y: -80, width: 140, height: 100, depthUp: 60, depthDown: 60 };
const body = { x: -30, y: -80, width: 60, height: 90, depthUp: 20, depthDown: 20 };

function actionsOf(res: string, actions: Record<string, object>): Record<string, object> {
  const usual = { id: res === 'man' ? 1 : 2, res, viewName: res, scale: 1, timeScale: 1, hitRangs: { hit0: body } };
  return Object.fromEntries(
    Object.entries(actions).map(([key, action], index) => [key, { ...usual, key, index, actionKey: key, ...action }]),
  );
}

const strike = (type: string) => ({
  ...{ actionKey: 'attack', rounds: 1, isLock: 1, toHitRangs: { tohit0: reach } },
  triggerInfos: { trigger1: [{ type, isHit: 1, followHut: 1, space: 30, height: 90, time: 400, wind: 1 }] },
});
const reaction = { rounds: 1, triggerEffects: { effect1: [{ type: 2, actionId: '2', actionKey: 'steady' }] } };

const fighter = actionsOf('man', {
  ...{ steady: {}, run: { isMove: 1 }, attack1_1: strike(PUSHES), skill: strike(LIFTS) },
  ...{ beating: reaction, floating1: { ...reaction, actionKey: 'floating' } },
});
const skills = {
  1: { actionid: 1, actionkey: 'attack1_1', isnorattack: 1 },
  2: { actionid: 1, actionkey: 'skill', style: 1 },
};

/** Only what the battle asks for. */
function startModels(texture: Texture): void {
  clock.reset();
  new TimerManager();
  GG.MessageCenter = new MessageCenter();
  const tables = {
    ActionDesConfig: { 1: fighter, 2: actionsOf('spark', { steady: { rounds: 1, isEffectAction: 1 } }) },
    ...{ SkillsConfig: skills, EmitterDesConfig: {}, FightBaseConfig: {}, petBiographyConfig: { 1: { actionid: 1 } } },
  };
  GG.initModule({ createModules() {}, config: plainStore(tables) } as unknown as GameParts);
  Object.assign(GG, {
    actorModel: { actorID: 7 },
    GeneralSoulModel: { GetAvatarInfo: () => undefined },
    getFightModel: () => ({ getFightState: () => FightResultType.Fighting }),
  });
  setAssetAdapter({ getAsset: (name, callback) => callback(texture, name) });
  const manager = ResLoadManager.instance;
  manager.registereRes(ResDataPath.GetShadow(), texture);
  const frames = Object.fromEntries([...'0123456789+暴击闪避'].map((letter) => [letter, { x: 0, y: 0, w: 16, h: 16 }]));
  const fonts = ['font_kezhi_fnt', 'font_shanbi_fnt', 'font_kezhi03_fnt', 'font_baoji03_fnt'];
  manager.registereRes(
    `${ResDataPath.GetFightFnt()}.json`,
    Object.fromEntries(fonts.map((font) => [font, { frames }])),
  );
  manager.registereRes(`${ResDataPath.GetFightFnt()}.png`, texture);
  Object.assign(DragonBoneFactory.ins(), { create, release });
}

const idle: Armature[] = [];

function create(_: string, name: string): Armature | undefined {
  const at = idle.findLastIndex((armature) => armature.name === name);
  return at < 0 ? (factory.buildArmature(name) ?? undefined) : idle.splice(at, 1)[0];
}

function release(armature: Armature | undefined): boolean {
  if (!armature) return false;
  armature.display.removeFromParent();
  idle.push(armature);
  return true;
}

const figures: FigureStore = {
  findSkeleton: (_, name) => factory.findSkeleton(name),
  has: () => true,
  load() {},
  addLock() {},
  delLock() {},
  addLockRes() {},
};

class Field extends MapModelBase {
  getMainGeneral(): number {
    return 0;
  }
  isInMap(): boolean {
    return true;
  }
}

/** Stands for the server: every hit counts, and nobody falls. */
class Referee implements IMapProtocolController {
  private _hits = 0;

  constructor(private readonly _ctl: FightCtrlInfo) {}

  actionChange(): void {}
  damageLock(): void {}

  damage(attacker: ThingViewBase, target: ThingViewBase): void {
    const [handler, victim] = [attacker.data!.handler, target.data!];
    const damage = -100 - (++this._hits % 900);
    victim.source!.attrs![AttributeType.atHP] += damage;
    const message = { handler, target: victim.handler, damage, type: this._hits % 5 ? 0 : 1, skill: 1 };
    this._ctl.atr.hurtEntity(SCEntityDamage.create(message, false, false, victim.realCamp === ThingCamp.Blue));
  }
}

/** Two who face each other, time and again all over the map. */
function place(index: number): ThingInfo {
  const isBlue = index % 2 === 0;
  const pair = index >> 1;
  const record = ThingInfo.create({
    ...{
      handler: index + 1,
      type: 1,
      cfgid: 1,
      camp: isBlue ? ThingCamp.Blue : ThingCamp.Red,
      attrs: [LIFE, LIFE, 60],
    },
    ...{ x: ((pair * 97) % 560) + (isBlue ? 40 : 110), y: 100 + ((pair * 161) % 1100), skills: [{ id: 1 }, { id: 2 }] },
  });
  record.showHP = true;
  return record;
}

export function open(
  _pixi: typeof Pixi,
  device: Pixi.Renderer,
  { fighters, texture }: { fighters: number; texture: Pixi.Texture },
) {
  const renderer = new Renderer(device);
  const stage = new Stage();
  setStage(stage);
  const source = new TextureSource(undefined, 16, 16);
  renderer.textures.adopt(source, texture);
  const picture = new Texture(source);
  factory.parseAtlas({ regions: { box: [0, 0, 16, 16] } }, picture);
  startModels(picture);
  const layer = stage.addChild(new ThingLayer(new SceneEffect()));
  const screen = {
    thingAdded: (thing) => layer.add(thing),
    thingRemoved: (thing) => layer.remove(thing),
    thingsSorted: () => layer.sort(),
    showHurt: (thing, damage) => layer.showHurt(thing, damage),
    showProtect: (thing) => layer.showProtect(thing),
  } as FightScreen;
  const view = { type: SceneViewType.Fight, visible: true, x: 0, y: 0 };
  const parts = { ...standardParts, reports: (ctl: FightCtrlInfo) => new Referee(ctl) };
  const ctl = new FightCtrlInfo(view, new Field(), { figures, screen }, parts);
  ctl.hth.init();
  ctl.addEvents();
  const men = Array.from({ length: fighters }, (_, index) => {
    const record = place(index);
    ctl.dataCache.addThingInfo(record);
    return ctl.atr.addEntity(record)!;
  });
  let frames = 0;
  const frame = () => {
    frames++;
    for (let index = frames % TURN_EVERY; index < men.length; index += TURN_EVERY) {
      const man = men[index]!;
      const turn = Math.floor(frames / TURN_EVERY) % 4;
      const home = man.data!;
      if (turn % 2) ctl.dpc.dispatch('Attack', home.skill!.findSkill(turn === 3 ? 2 : 1)!, man);
      else man.movePaths([{ x: home.initX + (turn ? 20 : 0), y: home.initY }]);
    }
    clock.tick(clock.now + FRAME);
    ctl.advanceClock(FRAME);
    layer.update();
    validator.validate();
    renderer.mirror.update(stage);
    device.render(renderer.mirror.viewOf(stage));
  };
  // There is much more code here than in the peers: let the browser make it fast first.
  for (let count = 0; count < WARM_UP; count++) frame();
  return { frame };
}
