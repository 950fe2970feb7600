/*
 * Checks how a notification walks its listeners while one of them leaves, another joins and a
 * third throws.
 */
import { expect, test } from 'vitest';
import { startKernel } from '../testing';
import { BaseNotify } from './BaseNotify';

interface CityEvents {
  enterCity(name: string): void;
  leaveCity(): void;
}

class CityNotify extends BaseNotify<CityEvents> {
  enterCity(name: string): void {
    this.doFunc('enterCity', name);
  }
}

test('calls at once whoever has the operation, by position', () => {
  const { errors } = startKernel();
  const bus = CityNotify.ins();
  const seen: string[] = [];
  const leaving: Partial<CityEvents> = {
    enterCity: (name) => {
      seen.push(`leaving ${name}`);
      bus.unregister(leaving);
      bus.register({ enterCity: () => seen.push('joined') });
    },
  };
  const spoilt = () => {
    throw new Error('spoilt');
  };
  bus.register(leaving);
  // A second registration of the same object adds nothing.
  bus.register(leaving);
  bus.register({ enterCity: () => seen.push('passed over') });
  bus.register({ leaveCity: () => seen.push('other operation') });
  bus.register({ enterCity: spoilt });
  // After the first call the list is passed over, other operation, spoilt, joined; the walk goes
  // on at position 1, so the first of these is never told, and the error of `spoilt` does not stop
  // the walk before `joined`.
  bus.enterCity('洛阳');
  expect([seen, errors.splice(0).length]).toEqual([['leaving 洛阳', 'joined'], 1]);
});
