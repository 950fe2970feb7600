/*
 * Checks how rows of the action and emitter tables turn into objects that a fight can ask for
 * states, boxes, triggers, hit reactions, resources and settings. Most tests go through `use`,
 * which starts a kernel, lays the test's own tables over the sample ones and returns the action
 * manager; `blowOf` narrows that to one action. Random numbers are seeded and the console is
 * caught in `log` before each test, so draws repeat and messages can be counted.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { plainStore } from '../../config/testing';
import { type GameParts, GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { seedRandom } from '../../engine/base/random';
import { FightActionState } from '../constants/actions';
import { EmitterType, FightTriggerType, FightWindRange } from '../constants/battle';
import { FightConst } from '../constants/FightConst';
import { FightGodWeapon } from '../constants/things';
import { EmitterInfo } from './EmitterInfo';
import { FightActionManager } from './FightActionManager';
import { toState } from './FightActionStateInfo';

const { None, Normal, SuperDam } = FightActionState;

/**
 * A table given here replaces the sample table of the same name as a whole; the rows of the two
 * are not merged.
 */
function use(tables: Record<string, Record<string, unknown>>): FightActionManager {
  startKernel();
  GG.initModule({ createModules() {}, config: plainStore({ ...sampleTables, ...tables }) } as unknown as GameParts);
  return FightActionManager.instance;
}

/** One avatar with an action "blow" of this record, beside others that lead into a circle. */
function blowOf(record: object) {
  // The record is spread last, so a test can override any of these fields. Scale 2 makes a scaled
  // length easy to tell from a stored one.
  const blow = { id: 9, res: 'man', key: 'blow', actionKey: 'blow', scale: 2, ...record };
  return use({ ActionDesConfig: { 9: { blow } } })
    .getPlayerFightInfo(9)!
    .actions.get('blow')!;
}

let log: string[];

beforeEach(() => {
  seedRandom(3);
  log = [];
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)));
});

it.each([
  ['PU', Normal, 0],
  [['chaoba', 300], SuperDam, 300],
  [4, SuperDam, 0],
  ['xx', None, 0],
  [null, None, 0],
] as const)('state %j', (stored, state, time) => {
  expect(toState(stored)).toEqual({ state, time });
});

describe('an action', () => {
  it('has its lengths in its own scale, and names in any letter case', () => {
    // With scale 2, x 5 becomes 10, width 30 becomes 60 and nameX 7 becomes 14. `isGlobal` is a
    // flag and turns into true, and the negative delay comes out as 0.
    const action = blowOf({
      toHitRangs: { ToHit0: { x: 5, width: 30, depthUp: 4, isGlobal: 1 } },
      triggerInfos: { Trigger1: [{ type: 'FUKONG', wind: 1, space: 10, height: 3, delayTime: -5 }, { wind: 0 }] },
      nameX: 7,
    });
    const range = action.findToHitRang('TOHIT0');
    expect([range.rect.x, range.rect.width, range.depthUp, range.isGlobal, action.nameX]).toEqual([
      10,
      60,
      8,
      true,
      14,
    ]);
    const trigger = action.findTriggerEvent('TRIGGER1')!;
    const [event] = trigger.eventsFor(FightWindRange.Enemy);
    expect(event).toMatchObject({ type: FightTriggerType.Floating, space: 20, height: 6, delayTime: 0 });
    expect([trigger.isRepater, trigger.eventsFor(FightWindRange.Self).length]).toEqual([false, 1]);
    // A trigger may also be stored as an object, with its events in `vs` and a flag for repeating.
    expect(blowOf({ triggerInfos: { trigger1: { isRepater: 1, vs: [] } } }).findTriggerEvent('trigger1')).toMatchObject(
      {
        isRepater: true,
      },
    );
  });

  it('begins with its first boxes, or an empty one when it has none at all', () => {
    const box = { width: 10 };
    expect(blowOf({ hitRangs: { hit0: box } }).firstHitRang?.rect.width).toBe(20);
    expect(blowOf({}).firstHitRang?.rect.width).toBe(0);
    // Boxes without a `hit0` give undefined, whereas a record without boxes gives an empty one.
    expect(blowOf({ hitRangs: { hit1: box } }).firstHitRang).toBeUndefined();
  });

  it('says how those react whom it hits, by the weapon of the attacker', () => {
    const entries = [
      { type: 0, beating: 'fall', floating: '' },
      { type: 1, beating: ['freeze', 'burn'] },
    ];
    const action = blowOf({ triggerToInfos: { trigger1: entries } });
    const { None: plain, Ice, Fire, Thunder } = FightGodWeapon;
    // The plain weapon takes the entry of type 0, Ice and Fire the first and second name in the
    // entry of type 1. Thunder gets 'beating', which neither entry names.
    const beats = [plain, Ice, Fire, Thunder].map((element) => action.findTriggerToHitBeat('Trigger1', element));
    expect(beats).toEqual(['fall', 'freeze', 'burn', 'beating']);
    expect([plain, Ice].map((element) => action.findTriggerToHitFloat('trigger1', element))).toEqual([
      'floating1',
      'floating1',
    ]);
  });
});

describe('what is needed to show an avatar', () => {
  it('is collected with all its effects, however they lead into each other', () => {
    const action = (id: number, res: string, more: object) => ({ go: { id, res, key: 'go', ...more } });
    // Action 1 leads to 2, 2 to 3, and 3 back to 1, so the walk must end although the chain does
    // not. Action 77 has no row and adds nothing, and action 4, named by a trigger effect, stays
    // out of the list.
    const manager = use({
      ActionDesConfig: {
        1: action(1, 'man', { nextActionid: 2, triggerEffects: { effect1: [{ type: 4, actionId: 4 }] } }),
        2: action(2, 'fire', { followEfts: [{ actionId: 3 }, { actionId: 77 }] }),
        3: action(3, 'smoke', { nextActionid: 1 }),
        4: action(4, 'joint', {}),
      },
    });
    expect(manager.getPlayerFightInfo(1)!.getResList()).toEqual(['man', 'fire', 'smoke']);
  });

  it('comes whole for every user of a skill, whatever the first one had already', () => {
    const manager = use({});
    const first: string[] = [];
    // The name counts as seen here and is left out. The second call must still get it, so a
    // filtered list may not be kept for later callers.
    manager.getResBySkill(13, FightGodWeapon.None, first, new Set(['eft_bing']));
    const second: string[] = [];
    manager.getResBySkill(13, FightGodWeapon.None, second, new Set());
    expect([first, second]).toEqual([[], ['eft_bing']]);
  });
});

it('settings of the table replace the usual ones, but for those that are 0', () => {
  // `use` writes into this shared object, so the old values are kept and put back at the end.
  const before = { ...FightConst };
  use({ FightBaseConfig: { HangHurtNum: 20, FightFrameTime: 0 } });
  expect([FightConst.HangHurtNum, FightConst.FightFrameTime]).toEqual([20, before.FightFrameTime]);
  expect(GG.Config.FightBaseConfig).toBeUndefined();
  Object.assign(FightConst, before);
});

it('emitters draw whole numbers from their ranges, and angles across the right', () => {
  const emitter = new EmitterInfo({
    id: 1,
    type: 'PingShe',
    time: [500],
    space: [-1, 1],
    sendPointAngleRange: [350, 10],
  });
  // Each read draws anew, so 200 pairs are plenty to meet -1, 0 and 1. The angles run from 350
  // through 0 to 10.
  const draws = Array.from({ length: 200 }, () => [emitter.space, emitter.sendPointAngle]);
  expect([emitter.type, emitter.time]).toEqual([EmitterType.Shot, 500]);
  expect([...new Set(draws.map(([space]) => space))].sort()).toEqual([-1, 0, 1]);
  expect(draws.every(([, angle]) => angle! >= 350 || angle! <= 10)).toBe(true);
  expect(draws.some(([, angle]) => angle! <= 10)).toBe(true);
});

it('an unknown avatar is nobody, with a word in the log', () => {
  const manager = use({});
  expect([manager.getPlayerFightInfo(''), manager.getPlayerFightInfo(123_456)]).toEqual([undefined, undefined]);
  expect(log).toHaveLength(1);
});
