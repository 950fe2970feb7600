/*
 * Checks on a sample battle that a Walk reports its arrival once, at its own target, and not after
 * another way or a cancel.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { general, sampleBattle } from '../../../sample/battle';
import { MessageDef } from '../../core/events/MessageDef';
import type { TestBattle } from '../testing';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { Walk } from './Walk';

const over = MessageDef.CITY_GENERAL_MOVE_ROADS_OVER;
const onArrive = vi.fn();
let battle: TestBattle;
let figure: FightAvatarViewBase;
let walk: Walk;

beforeEach(() => {
  onArrive.mockClear();
  battle = sampleBattle();
  figure = battle.add(general(1, 96, 96));
  // The figure has to send the event at the end of a way, since Walk checks its place only then.
  figure.moveRoadsOver = function () {
    this.cleanMovePaths();
    battle.kernel.bus.dispatch(over);
  };
  walk = new Walk(battle.ctl, over, onArrive);
});

it('tells once that the player has arrived, and not when somebody else has', () => {
  walk.begin({ x: 416, y: 96 });
  battle.advance(100);
  // Somebody else's event: the figure is still short of 416, so its place does not match.
  battle.kernel.bus.dispatch(over);
  battle.advance(100);
  expect(onArrive).not.toHaveBeenCalled();
  battle.advance(2000);
  expect(onArrive).toHaveBeenCalledTimes(1);
  figure.movePaths([{ x: 96, y: 96 }]);
  battle.advance(2000);
  expect(onArrive).toHaveBeenCalledTimes(1);
});

it('says nothing at the end of another way', () => {
  walk.begin({ x: 416, y: 96 });
  battle.advance(100);
  figure.movePaths([{ x: 96, y: 224 }]);
  // The event comes here too, but the figure ends at 96, 224 and not at 416, 96.
  battle.advance(2000);
  expect([figure.y, onArrive.mock.calls.length]).toEqual([224, 0]);
});

it('is over at once where none is needed, and never when it is given up', () => {
  // The target is where the figure already stands.
  walk.begin(figure);
  expect(onArrive).toHaveBeenCalledTimes(1);
  walk.begin({ x: 416, y: 96 });
  walk.cancel();
  battle.advance(2000);
  expect(onArrive).toHaveBeenCalledTimes(1);
});
