import type { DisplayObject } from '../src/engine/display/DisplayObject';
import type { Stage } from '../src/engine/display/Stage';

/**
 * Runs within the page, so it stands alone: finds where to tap a control by its name, or by its id in the skin that
 * holds it. The topmost one wins; one that is hidden or covered counts as not there.
 */
export function findControl(name: string): { x: number; y: number } | undefined {
  const { stage, canvas } = (globalThis as { game?: { stage: Stage; canvas: HTMLCanvasElement } }).game ?? {};
  if (!stage || !canvas) return undefined;
  const found: DisplayObject[] = [];
  const visit = (object: DisplayObject) => {
    if (!object.visible) return;
    if (object.name === name) found.push(object);
    const part = (object as unknown as Record<string, DisplayObject | undefined>)[name];
    if (typeof part === 'object' && part?.stage === stage && part !== object) found.push(part);
    for (const child of (object as { children?: readonly DisplayObject[] }).children ?? []) visit(child);
  };
  visit(stage);
  const box = canvas.getBoundingClientRect();
  const scale = box.width / stage.stageWidth;
  for (const control of found.reverse()) {
    const { x, y } = control.localToGlobal(control.width / 2, control.height / 2);
    let hit: DisplayObject | null = stage.hitTest(x, y);
    while (hit && hit !== control) hit = hit.parent;
    if (hit) return { x: box.left + x * scale, y: box.top + y * scale };
  }
  return undefined;
}
