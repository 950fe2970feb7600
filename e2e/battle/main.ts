// A battle on a map. `?live` plays it; otherwise whoever looks moves the time with `kit.pass`.
import { general, monster } from '../../sample/battle';
import { AssetAdapter } from '../../src/assets/AssetAdapter';
import { ThingAvatarType, ThingCamp, ThingType } from '../../src/battle/constants/things';
import type { FightEntity } from '../../src/battle/records/fighterData';
import { ThingInfo } from '../../src/battle/records/ThingInfo';
import { seedRandom } from '../../src/engine/base/random';
import { Container } from '../../src/engine/display/Container';
import type { DisplayObject } from '../../src/engine/display/DisplayObject';
import { Stage, setStage } from '../../src/engine/display/Stage';
import { measureWithCanvas } from '../../src/engine/render/fonts';
import { Renderer } from '../../src/engine/render/Renderer';
import { clock } from '../../src/engine/time/clock';
import { setAssetAdapter } from '../../src/engine/ui/adapters';
import { BitmapLabel } from '../../src/engine/ui/BitmapLabel';
import { validator } from '../../src/engine/ui/validator';
import { DragonBoneFactory } from '../../src/scene/animation/DragonBoneFactory';
import { Field, own, startModels } from './field';

/**
 * Milliseconds of one frame at 60 a second.
 */
const FRAME = 1000 / 60;

measureWithCanvas();
const canvas = document.createElement('canvas');
canvas.width = 720;
canvas.height = 1280;
document.body.append(canvas);
const renderer = Renderer.create(canvas);
const stage = new Stage(720, 1280);
renderer.resize(720, 1280, 1);
setStage(stage);
stage.start();
setAssetAdapter(new AssetAdapter());
startModels();
// The same seed at each load gives the same run of random numbers, from which the referee draws
// his blows.
seedRandom(3);
DragonBoneFactory.ins();

/** Only the last frame is drawn. */
function pass(milliseconds: number): void {
  // Cuts the time into frames, the last one shorter if need be: 40 become 16.67, 16.67 and 6.67.
  // The small limit keeps a rounding remainder from adding another frame.
  for (let rest = milliseconds; rest > 1e-6; rest -= FRAME) {
    clock.tick(clock.now + Math.min(rest, FRAME));
    // Layout follows each tick, though nothing is drawn until the end.
    validator.validate();
  }
  renderer.render(stage, true);
}

/** What was asked for comes between frames. */
async function settle(milliseconds = 500): Promise<void> {
  // Each round waits 25 real milliseconds but moves the game by one frame: the default of 500
  // makes 20 rounds and about 333 milliseconds of game time.
  for (let round = 0; round < milliseconds / 25; round++) {
    await new Promise((done) => setTimeout(done, 25));
    pass(FRAME);
  }
}

/**
 * Clears the stage first, so a new scene replaces the one before.
 */
function show(field: Field): Field {
  stage.removeChildren();
  stage.addChild(field);
  field.addEvents();
  return field;
}

/**
 * Writes into the entity it is given and returns that same object.
 */
const named = (entity: FightEntity, name: string, isleader = 0): FightEntity =>
  Object.assign(entity, { name, isleader });

/**
 * Keeps the game moving while a scene loads. `open` stops it; a live battle leaves it running.
 */
const timer = setInterval(() => pass(FRAME), 20);

const scenes = {
  async battle(perSide = 5): Promise<Field> {
    const field = show(new Field());
    const ground = 660;
    const records: ThingInfo[] = [];
    for (let index = 0; index < perSide; index++) {
      // Five stand in a column, 60 apart, and the next five 80 further back. Index 6 gets y 720,
      // with the general at x 320 and the monster at 1030.
      const y = ground + (index % 5) * 60;
      const away = Math.floor(index / 5) * 80;
      // A new array for each call, because the referee writes the lost life into it.
      const attrs = () => [900, 900, 60];
      records.push(
        ThingInfo.create(general(101 + index, 400 - away, y, { cfgid: 1101 + (index % 3), attrs: attrs() })),
        ThingInfo.create(
          monster(201 + index, 950 + away, y, {
            monid: 1001 + (index % 4),
            type: index % 4 === 3 ? 3 : 2,
            attrs: attrs(),
          }),
        ),
      );
    }
    for (const record of records)
      if (record.type === ThingType.General) Object.assign(record, { showHP: true, showName: true });
    await field.put(records);
    // Only after `put`, when all fighters have their entities.
    field.fightAlone();
    return field;
  },

  /** One of each kind, side by side. */
  async kinds(): Promise<Field> {
    const field = show(new Field());
    const top = 720;
    const shows = {
      sex: 0,
      name: '赵子龙',
      shows: [1, 0, 0, 0, 0, 1001, 1, 1, 1, 1, 1],
      godweapontp: 1,
      godweaponlv: 5,
    };
    // Shared by the first two figures; what is written after the spread replaces it, so the second
    // gets another camp and other looks.
    const player = { type: 0, playerid: own, camp: ThingCamp.Blue, attrs: [700, 1000, 50], shows };
    const records = [
      ThingInfo.create({ ...player, handler: 1, x: 200, y: top }),
      ThingInfo.create({
        ...player,
        handler: 2,
        x: 520,
        y: top,
        camp: ThingCamp.Red,
        shows: { ...shows, sex: 1, shows: [0, 0, 0, 0, 0, 1002, 1] },
      }),
      ThingInfo.create(named(general(3, 130, top + 220), '关羽', 1)),
      ThingInfo.create(named(general(4, 300, top + 220, { cfgid: 1103 }), '赵云')),
      ThingInfo.create({ ...monster(5, 560, top + 220, { type: 3, monid: 1004 }), camp: ThingCamp.Red }),
      ThingInfo.createCityNpc(6, {
        npcid: 31103,
        npcname: '诸葛亮',
        functionname: '阵法',
        npcpos: [1, Math.floor((top + 470) / 64)],
      }),
      ThingInfo.createCity({
        playerid: 77,
        x: 300,
        y: top + 470,
        shows: { ...shows, shows: [0, 0, 0, 0, 0, 1001, 1, 1] },
      }),
      ThingInfo.createCity({
        playerid: 78,
        x: 520,
        y: top + 470,
        shows: { ...shows, name: '骑马', shows: [1, 0, 0, 0, 0, 1002, 1] },
      }),
    ];
    // Picks the two generals by their position, so a record added before them would shift this
    // choice.
    for (const record of records.slice(2, 4)) Object.assign(record, { showHP: true, showName: true });
    await field.put(records);
    // The first is a static element at x 120 with handler 90, the second a moving one at 320 with
    // 91.
    for (const [index, name] of ['baoxiang', 'qizhi'].entries()) {
      const kind = index ? ThingAvatarType.Dynamics : ThingAvatarType.Statics;
      field.addElement(ThingInfo.createElement(90 + index, kind, name, 'steady', 120 + index * 200, top + 620));
    }
    return field;
  },
};

/**
 * Counts bitmap labels through all depths. It does not ask what they show, so any such label on
 * the stage adds to the number.
 */
function countLabels(object: DisplayObject): number {
  if (object instanceof BitmapLabel) return 1;
  return object instanceof Container ? object.children.reduce((sum, child) => sum + countLabels(child), 0) : 0;
}

export const kit = {
  renderer,
  clock,
  pass,
  settle,
  stage,
  /** From now on time stands still, but for `pass`. */
  async open(name: keyof typeof scenes, ...args: number[]) {
    const field = await scenes[name](...args);
    await settle();
    // Stops the timer after settling, as loading still needs frames until then.
    clearInterval(timer);
    Object.assign(kit, { field });
  },
  field: undefined as Field | undefined,
  countFighters: () => {
    // Needs a field, so `open` must be done before. The player's camp is blue, hence his team is
    // counted as blue.
    const { teamList, enemyList } = kit.field!.ctlInfo.atr;
    return { blue: teamList.length, red: enemyList.length };
  },
  countNumbers: () => countLabels(stage),
};
Object.assign(globalThis, { kit });
// The number starts after `?live=`, so `?live=12` gives 12 a side. Plain `?live` gives 8.
if (location.search) void scenes.battle(Number(location.search.slice(6)) || 8);
// Set last, when `kit` can already be reached from outside.
document.body.dataset['phase'] = 'ready';
