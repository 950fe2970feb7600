import { DisplayObject } from '../display/DisplayObject';
import { Tween } from '../time/tween';
import { part } from './skin';

/**
 * Movements that belong to a skin, by the ids of the parts that move:
 *
 *   motion('shine', { loop: true, tracks: { imgRays: (tween) => tween.to({ rotation: 180 }, 3000) } })
 *
 * They begin with `play` and end when the skin leaves the screen.
 */
export class Motion extends DisplayObject {
  loop = false;
  // biome-ignore lint/suspicious/noExplicitAny: parts of any kind
  tracks: Record<string, (tween: Tween<any>) => void> = {};
  private _running: Tween[] = [];

  play(): void {
    this.stop();
    for (const [id, move] of Object.entries(this.tracks)) {
      const target = this._find(id);
      if (!target) continue;
      const tween = Tween.get(target, { loop: this.loop });
      this._running.push(tween);
      move(tween);
    }
  }

  /** The parts stay where they are. */
  stop(): void {
    for (const tween of this._running) tween.stop();
    this._running = [];
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.stop();
  }

  private _find(id: string): object | undefined {
    for (let at = this.parent; at; at = at.parent) {
      const member = (at as unknown as Record<string, unknown>)[id];
      if (member instanceof DisplayObject) return member;
    }
    return undefined;
  }
}

export const motion = part(Motion);
