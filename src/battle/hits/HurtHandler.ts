import type { FightWindRange } from '../constants/battle';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

/** Remembers whom an action has hit, so that each of its triggers reaches everyone once. */
export class HurtHandler {
  /** The highest trigger by attacker, action, target and range. */
  private readonly _runs = new Map<number, Map<string, Map<number, number[]>>>();

  /** Answers whether the target had that trigger, or a later one, in this run of the action. */
  checkRepeatHurt(
    attacker: FightAvatarViewBase,
    target: FightAvatarViewBase,
    trigger: number,
    range: FightWindRange,
  ): boolean {
    const action = attacker.curActionInfo?.key ?? '';
    const actions = entry(this._runs, attacker.data?.handler ?? 0, () => new Map<string, Map<number, number[]>>());
    const targets = entry(actions, action, () => new Map<number, number[]>());
    const highest = entry(targets, target.data?.handler ?? 0, () => []);
    if (highest[range] !== undefined && trigger <= highest[range]) return true;
    highest[range] = trigger;
    return false;
  }

  /** The action begins anew. */
  changeAction(handler: number, action: string): void {
    this._runs.get(handler)?.delete(action);
  }

  del(handler: number): void {
    this._runs.delete(handler);
  }

  clean(): void {
    this._runs.clear();
  }
}

function entry<K, V>(map: Map<K, V>, key: K, make: () => V): V {
  let value = map.get(key);
  if (value === undefined) map.set(key, (value = make()));
  return value;
}
