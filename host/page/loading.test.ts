/*
 * Runs one sequence of loading steps through `updateLoading` with a stubbed `document`, and checks
 * the percentage written after each step.
 */
import { expect, it, vi } from 'vitest';
import { updateLoading } from './loading';

it('loading counts up to the end, whatever each of its steps counts', () => {
  const parts: Record<string, { textContent: string; style: object }> = {};
  vi.stubGlobal('document', { getElementById: (id: string) => (parts[id] ??= { textContent: '', style: {} }) });
  const steps: [isCount: boolean, total: number, loaded: number][] = [
    [false, 0.4, 1],
    [false, 0.6, 1],
    [true, 0.8, 0.5],
    [true, 0.8, 1],
    [true, 0.8, 0.3],
    [false, 0.8, 1],
    [false, 1, 1],
  ];
  const seen = steps.map(([isCount, total, loaded]) => {
    updateLoading(isCount, '加载', total, loaded, 5);
    return parts['loading-text']!.textContent;
  });
  // The third step spans 0.6 to 0.8 and is half counted, giving 70%; the later count of 0.3 would
  // give 66%, but the text stays at 80%.
  expect(seen).toEqual(['加载 0%', '加载 40%', '加载 70%', '加载 80%', '加载 80%', '加载 80%', '加载 100%']);
  vi.unstubAllGlobals();
});
