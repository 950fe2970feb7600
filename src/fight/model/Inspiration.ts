import { Deblocking } from '../../core/deblocking/Deblocking';
import { GG } from '../../core/registry/GG';
import type { InspireLevel } from '../tables';

const percent = (hundredths: number): string => `${Math.floor(hundredths / 100)}%`;

/** How far the player has inspired his side in one battle, by kind: 1 for bound ingots, 2 for ingots. */
export class Inspiration {
  private readonly _counts: number[] = [];

  constructor(private readonly _levels: readonly (readonly InspireLevel[])[]) {}

  /** Nothing where there is none in that kind of battle, or not yet. */
  static of(fightType: number): Inspiration | undefined {
    const { InspireConfig, InspireConsume } = GG.Config;
    const levels = InspireConsume?.[fightType];
    return levels && !Deblocking.IsHide(InspireConfig?.OpenId ?? 0) ? new Inspiration(levels) : undefined;
  }

  set(kind: number, count: number): void {
    this._counts[kind] = count;
  }

  count(kind: number): number {
    return this._counts[kind] ?? 0;
  }

  /** How often it can still be done. */
  left(kind: number): number {
    return Math.max(0, this._list(kind).length - this.count(kind));
  }

  get bonus(): string {
    return percent(this._reached(1) + this._reached(2));
  }

  next(kind: number): { spend: InspireLevel['spend']; gain: string } | undefined {
    const level = this._list(kind)[this.count(kind)];
    return level && { spend: level.spend, gain: percent(level.hurt - this._reached(kind)) };
  }

  private _list(kind: number): readonly InspireLevel[] {
    return this._levels[kind - 1] ?? [];
  }

  private _reached(kind: number): number {
    return this._list(kind)[this.count(kind) - 1]?.hurt ?? 0;
  }
}
