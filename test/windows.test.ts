import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import { TimerManager } from '../src/core/timer/TimerManager';
import { BaseEuiView } from '../src/ui/framework/BaseEuiView';
import { registeredWindows } from '../src/ui/framework/windowClasses';
import type { WindowName } from '../src/ui/framework/windowNames';
import { startGame } from './client';

/** The field behind the windows has timers that come and go; what a window leaves grows with every opening. */
const turns = 6;
const countAll = () => [TimerManager.ins().countRegistrations(), GG.MessageCenter.countListeners()];

test('every window opens and closes without an error, and leaves nothing behind', async () => {
  const game = await startGame();
  // The first music begins late: its timer is not one of the windows'.
  await game.pass(3000);
  expect(game.errors).toEqual([]);
  const manager = GG.ViewManager;
  manager.closeAll();
  const failures: string[] = [];
  // Pages show inside their windows.
  const windows = [...registeredWindows()].filter(([, cls]) => cls.prototype instanceof BaseEuiView);
  for (const name of windows.map(([name]) => name as WindowName)) {
    const openAndClose = async (time: number) => {
      manager.openEasy(name);
      await game.pass(time);
      manager.closeAll();
      await game.pass(40);
    };
    await openAndClose(300);
    const before = countAll();
    for (let turn = 0; turn < turns; turn++) await openAndClose(40);
    const after = countAll();
    if (after.some((count, index) => count - before[index]! >= turns - 2)) {
      failures.push(`${name} leaves timers or listeners: ${before} -> ${after}`);
    }
    for (const error of game.errors.splice(0)) failures.push(`${name}: ${(error as Error).stack ?? error}`);
  }
  expect(failures).toEqual([]);
});
