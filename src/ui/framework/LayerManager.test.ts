import { expect, it, onTestFinished, vi } from 'vitest';
import { LocationProperty } from '../../core/host/LocationProperty';
import { startUi } from '../testing';
import { LayerManager } from './LayerManager';

it('a page that gets shorter keeps the whole of its windows', () => {
  const offset = vi.spyOn(LocationProperty, 'GetGroupOffset').mockReturnValue(40);
  onTestFinished(() => offset.mockRestore());
  const { stage } = startUi();
  const edges = (height: number) => {
    stage.stage.resize(720, height);
    stage.pass(20);
    const { UI_Main } = LayerManager;
    return [0, UI_Main.height].map((y) => UI_Main.localToGlobal(0, y).y);
  };
  expect([1520, 1460, 1400, 1600].map(edges)).toEqual([
    [80, 1520],
    [20, 1460],
    [0, 1400],
    [120, 1560],
  ]);
});
