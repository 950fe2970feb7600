/*
 * Checks how a monster's speech delays a blow. The table holds words of avatar 900 for skill 21
 * alone, and each blow is a callback that records its skill. Moving the clock on therefore shows
 * in `blows` when a blow lands.
 */
import { expect, it } from 'vitest';
import { setTables } from '../../config/testing';
import { startKernel } from '../../core/testing';
import { FightActionState } from '../constants/actions';
import { ThingType } from '../constants/things';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { TempFightState } from '../things/TempFightState';
import { TempFightStateHandler } from './TempFightStateHandler';

it('a monster speaks of the skill that hits it, and takes the blow afterwards', () => {
  const { advance } = startKernel();
  setTables({ BubbleDialogConfig: { 900: { 21: ['哎呀！'] } } });
  const tempState = new TempFightState();
  const monster = { data: { type: ThingType.Boss, avatarId: '900' }, tempState } as unknown as FightAvatarViewBase;
  const blows: number[] = [];
  const hit = (skill: number) => TempFightStateHandler.speak(monster, skill, () => blows.push(skill));

  // Skill 11 has no words, and the second 21 is refused while the first speech still runs.
  expect([hit(11), hit(21), hit(21)]).toEqual([false, true, false]);
  expect([tempState.speaksOf, tempState.state, blows]).toEqual([21, FightActionState.SuperDam, []]);
  advance(1050);
  expect([tempState.speaksOf, tempState.isLock, blows]).toEqual([0, false, [21]]);

  // Its figure may have been given to somebody else by then.
  expect(hit(21)).toBe(true);
  Object.assign(monster, { data: { type: ThingType.General, avatarId: '900' } });
  advance(1050);
  // The second blow is dropped because the data changed to a General during the speech, so `blows`
  // keeps one entry.
  expect([blows, hit(21)]).toEqual([[21], false]);
});
