/*
 * Tests how red rules reach the controls bound to them, using a small family of rules instead of
 * the game's. The string `waiting` plays the state of the game: a rule is red while its word
 * occurs there. A step changes `waiting`, dispatches events, moves the clock on and only then
 * looks at `visible`. Kernel, stage and manager are made anew for each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { DeblockInfo } from '../core/deblocking/DeblockInfo';
import { Deblocking } from '../core/deblocking/Deblocking';
import { follow } from '../core/events/follow';
import { MessageDef } from '../core/events/MessageDef';
import { type Kernel, startKernel } from '../core/testing';
import { DisplayObject } from '../engine/display/DisplayObject';
import { Stage } from '../engine/display/Stage';
import { TagType } from './constants/TagType';
import { TagManager } from './TagManager';
import { TagRed } from './TagRed';
import { type TagRules, tagClasses } from './tagRules';

const { Role, Daily, RoleSkill, RoleEquip, Shop, KFHD } = TagType;
const lockedId = 7;
let kernel: Kernel;
let stage: Stage;
let manager: TagManager;
/** What waits for the player. */
let waiting: string;
/** How often each rule was tested. */
let tests: Record<string, number>;

/**
 * Counts the question before answering it. Words are found as parts of the string, so none may be
 * contained in another.
 */
function has(name: string): boolean {
  tests[name] = (tests[name] ?? 0) + 1;
  return waiting.includes(name);
}

/** Two groups that share their first child. Each rule listens to an event of its own. */
const family: TagRules = {
  Group: { id: Role, children: [RoleSkill, RoleEquip, Shop] },
  Other: { id: Daily, children: [RoleSkill] },
  First: { id: RoleSkill, events: [MessageDef.ROLE_HINT, MessageDef.FORGE_EFF], isRed: () => has('first') },
  Second: { id: RoleEquip, events: [MessageDef.CHANGE_EQUIP], isRed: () => has('second') },
  Locked: { id: Shop, unlock: lockedId, events: [MessageDef.SHOP_CHANGE], isRed: () => has('locked') },
  Keyed: {
    id: KFHD,
    events: [MessageDef.ACTIVITY_UPDATE],
    // Gives one answer for each key. A control bound without a key is lit as soon as one of them
    // is true.
    isRedByKey: () => ({ a: waiting.includes('a'), b: waiting.includes('b') }),
  },
};
const dots = { group: Role, other: Daily, first: RoleSkill, second: RoleEquip, locked: Shop };
const events = {
  first: MessageDef.ROLE_HINT,
  second: MessageDef.CHANGE_EQUIP,
  locked: MessageDef.SHOP_CHANGE,
  keyed: MessageDef.ACTIVITY_UPDATE,
} as const;

function bind(type: TagType, key?: string): DisplayObject {
  // The control is on the stage before it is bound, so `registerTag` sets its visibility at once,
  // without an event.
  const dot = new DisplayObject();
  stage.addChild(dot);
  manager.registerTag(type, dot, key);
  return dot;
}

function unlock(): void {
  // Opened before the message goes out, so that whoever hears it already finds the item open.
  Deblocking.getItemData(lockedId)!.isOpen = true;
  kernel.bus.dispatch(MessageDef.GAME_DEBLOCKING, { [lockedId]: true });
}

function tell(...names: (keyof typeof events)[]): void {
  for (const name of names) kernel.bus.dispatch(events[name]);
  kernel.advance(40);
}

beforeEach(() => {
  kernel = startKernel();
  stage = new Stage();
  waiting = '';
  tests = {};
  Deblocking.mData.set(lockedId, new DeblockInfo({ id: lockedId }));
  manager = new TagManager(tagClasses(family).values());
});

type Step = [waiting: string, changed: (keyof typeof events | 'unlock')[], red: string];

// In the case of the group that stays lit, the second step takes away only `first`: `other` goes
// dark with its single child, while `group` keeps its light through `second`.
test.each<[string, string, ...Step[]]>([
  ['a child lights both groups', 'group other first', ['first', ['first'], 'group other first'], ['', ['first'], '']],
  ['a child that nobody shows does so, too', 'group other', ['first', ['first'], 'group other'], ['', ['first'], '']],
  [
    'a group stays lit while another child is red',
    'group other second',
    ['first second', ['first', 'second'], 'group other second'],
    ['second', ['first'], 'group second'],
    ['', ['second'], ''],
  ],
  ['nothing is tested without an event', 'group first', ['first', [], ''], ['first', ['first'], 'group first']],
  [
    'a locked rule shows as soon as it is unlocked',
    'group locked',
    ['locked', ['locked'], ''],
    ['locked', ['unlock'], 'group locked'],
  ],
])('%s', (_title, shown, ...steps) => {
  // Keeps the order of `dots`, so the names in a step's `red` have to be written in that order,
  // too.
  const shownDots = Object.entries(dots).filter(([name]) => shown.includes(name));
  const views = shownDots.map(([name, type]) => ({ name, view: bind(type) }));
  for (const [now, changed, red] of steps) {
    waiting = now;
    if (changed.includes('unlock')) unlock();
    // Runs even when no name is left, since it also moves the clock on, which the unlocking needs
    // before the dots are read.
    tell(...changed.filter((name) => name !== 'unlock'));
    expect(views.flatMap(({ name, view }) => (view.visible ? [name] : [])).join(' ')).toBe(red);
  }
});

test('however many events name a rule within a frame, it is tested once', () => {
  for (const type of Object.values(dots)) bind(type);
  // Binding on the stage already asks the rules, so the count starts again from here.
  tests = {};
  // `First` listens to this event as well as to ROLE_HINT. It is named 101 times and belongs to
  // two groups, yet is asked once.
  for (let count = 0; count < 100; count++) kernel.bus.dispatch(MessageDef.FORGE_EFF, count);
  tell('first', 'second');
  expect(tests).toEqual({ first: 1, second: 1 });
});

test('controls bound with a key have dots of their own', () => {
  waiting = 'a';
  const views = [bind(KFHD, 'a'), bind(KFHD, 'b'), bind(KFHD)];
  expect(views.map((view) => view.visible)).toEqual([true, false, true]);
  waiting = 'ab';
  tell('keyed');
  expect(views.map((view) => view.visible)).toEqual([true, true, true]);
  waiting = '';
  tell('keyed');
  expect(views.map((view) => view.visible)).toEqual([false, false, false]);
});

test('a control follows one rule at a time, and only while it is on screen', () => {
  const view = bind(RoleSkill);
  manager.registerTag(RoleEquip, view);
  waiting = 'first second';
  stage.removeChild(view);
  tell('first', 'second');
  // Off the stage the control keeps its old state although its rule has turned red; coming back
  // makes it ask again.
  expect(view.visible).toBe(false);
  stage.addChild(view);
  expect(view.visible).toBe(true);
  // `RoleSkill` is red now, but the control was moved to `RoleEquip` and must not follow its
  // former rule.
  waiting = 'first';
  tell('first', 'second');
  expect(view.visible).toBe(false);
  manager.unRegisterTag(view);
  waiting = 'second';
  tell('second');
  expect(view.visible).toBe(false);
  // The control is bound to nothing by now, and `None` must accept that quietly, while an id
  // without a rule throws in the next line.
  manager.registerTag(TagType.None, view);
  expect(() => manager.registerTag(TagType.Bag, view)).toThrow('Error : TagType:Bag not addTagCounter !!!');
  expect(manager.checkIsRed(TagType.Bag)).toBe(false);
});

test('whoever shows an answer in a way of his own hears of its changes', () => {
  const shown: boolean[] = [];
  // `checkIsRed` notes what was read, which is how `follow` knows when to run this again.
  follow(() => void shown.push(manager.checkIsRed(Role)));
  for (const now of ['first', 'first second', '']) {
    waiting = now;
    tell('first', 'second');
    // Gives the follower time of its own to run after the rules have changed.
    kernel.advance(40);
  }
  // Drops repeats, as the number of runs does not matter. The step `first second` changes nothing
  // for the group, so three answers remain.
  expect(shown.filter((isRed, at) => isRed !== shown[at - 1])).toEqual([false, true, false]);
});

test('a rule that fails costs its own dot only', () => {
  const classes = tagClasses({
    Broken: {
      id: TagType.Email,
      isRed: () => {
        throw new Error('broken');
      },
    },
  });
  expect(TagRed.create(classes.get(TagType.Email)!).isRed()).toBe(false);
  // `splice(0)` takes the errors out of the kernel's list while comparing them.
  expect(kernel.errors.splice(0)).toEqual([new Error('broken')]);
});
