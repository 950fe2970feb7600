import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import { TimerManager } from '../src/core/timer/TimerManager';
import { registeredWindows } from '../src/ui/framework/windowClasses';
import type { WindowName } from '../src/ui/framework/windowNames';
import { startGame } from './client';

test('every window opens and closes without an error, and leaves nothing behind', async () => {
  const game = await startGame();
  // The first music begins late: its timer is not one of the windows'.
  await game.pass(3000);
  expect(game.errors).toEqual([]);
  const manager = GG.ViewManager;
  manager.closeAll();
  const failures: string[] = [];
  for (const name of registeredWindows().keys() as IterableIterator<WindowName>) {
    const count = () => [TimerManager.ins().countRegistrations(), GG.MessageCenter.countListeners()].join();
    const openAndClose = async () => {
      manager.openEasy(name);
      await game.pass(300);
      manager.closeAll();
      await game.pass(100);
    };
    await openAndClose();
    const before = count();
    await openAndClose();
    if (count() !== before) failures.push(`${name} leaves timers or listeners: ${before} -> ${count()}`);
    for (const error of game.errors.splice(0)) failures.push(`${name}: ${(error as Error).stack ?? error}`);
  }
  expect(failures).toEqual([]);
});
