/*
 * Calls the key listeners of FightKeyboard directly and watches one general in a sample battle.
 * The launcher handed in catches both listeners in `down` and `up`, bound to their owner.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { general, sampleBattle } from '../../../sample/battle';
import { FightActionType } from '../../battle/constants/actions';
import { LogController } from '../../battle/constants/LogController';
import type { TestBattle } from '../../battle/testing';
import type { FightAvatarViewBase } from '../../battle/things/FightAvatarViewBase';
import { type KeyListener, type Launcher, setLauncher } from '../../core/host/launcher';
import { FightKeyboard, Keyboard } from './FightKeyboard';

const { W, D, J, M } = Keyboard;
const TAB = 9;
let battle: TestBattle;
let hero: FightAvatarViewBase;
let down: (key: number) => void;
let up: (key: number) => void;
let keyboard: FightKeyboard;
const view = { stage: {} as object | null };

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  battle = sampleBattle();
  hero = battle.add(general(1, 300, 224));
  const keys = {
    addKeyDown: (listener: KeyListener, owner: unknown) => (down = listener.bind(owner)),
    addKeyUp: (listener: KeyListener, owner: unknown) => (up = listener.bind(owner)),
  };
  // Has to come before the keyboard is made, since its constructor asks the launcher for the key
  // events.
  setLauncher({ KeyboardUtils: keys } as unknown as Launcher);
  view.stage = {};
  keyboard = new FightKeyboard();
  keyboard.update(view, battle.ctl);
});

it('a figure runs as long as one of its keys is held', () => {
  down(W);
  down(D);
  battle.advance(200);
  expect([hero.x > 300, hero.y < 224]).toEqual([true, true]);
  up(W);
  const { y } = hero;
  battle.advance(200);
  // W is up again, so the height stays the same, but D is still held and he runs on.
  expect([hero.isRun, hero.y]).toEqual([true, y]);
  up(D);
  expect(hero.isSteady).toBe(true);
  down(D);
  // The map goes while D is held. The key-up that follows finds no battle, so `update` itself must
  // have ended the run.
  keyboard.update(undefined, undefined);
  up(D);
  expect([battle.ctl.IsRun, hero.IsRun()]).toEqual([false, false]);
});

it('keys use skills: the attacks first, and the first one for a key too many', () => {
  const attack = vi.spyOn(hero, 'attack');
  // J is the first skill key and M the tenth. He has fewer skills than that, so M falls back to
  // the first attack.
  for (const key of [J, M]) up(key);
  expect(attack.mock.calls[0]).toEqual(['attack1_1']);
  expect(hero.actionType).toBe(FightActionType.Attack);
  // Without a stage the view counts as not shown, and letting go of J does nothing.
  view.stage = null;
  attack.mockClear();
  up(J);
  expect(attack).not.toHaveBeenCalled();
});

it('one key turns all notes for the console on and off', () => {
  down(TAB);
  expect([LogController.AvatarViewLog, LogController.TagRedLog]).toEqual([true, true]);
  down(TAB);
  expect(LogController.AvatarViewLog).toBe(false);
});
