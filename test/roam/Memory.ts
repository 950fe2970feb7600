import { type Control, leaves } from './controls';

/** All rows of a list are of one kind. */
const kindOf = (path: string) => path.replace(/\[\d+\]/g, '[]');

/** Places are the same where the same windows and pages can be tapped. */
export const placeOf = (controls: readonly Control[]): string =>
  [...new Set(controls.map(({ view }) => view))].sort().join();

/** What was tried and where it led, and what to try next. */
export class Memory {
  private readonly _tries = new Map<string, number>();
  /** Where the controls of each place led last. */
  private readonly _ways = new Map<string, Map<string, string>>();
  /** How often the least tried control of each place was tried. */
  private readonly _least = new Map<string, number>();
  /** Everything is tried so often before the next round begins. */
  private _round = 1;

  constructor(private readonly _random: () => number) {}

  triesOf(path: string): number {
    return this._tries.get(path) ?? 0;
  }

  tried({ path }: Control, from: string, to: string): void {
    for (const key of new Set([path, kindOf(path)])) this._tries.set(key, this.triesOf(key) + 1);
    if (!this._ways.has(from)) this._ways.set(from, new Map());
    this._ways.get(from)!.set(path, to);
  }

  /** What was not tried in this round, else the way to where something is left. */
  choose(controls: readonly Control[]): Control | undefined {
    const place = placeOf(controls);
    this._least.set(place, Math.min(...controls.map(({ path }) => this.triesOf(path))));
    const choice = this._chooseNew(controls) ?? this._findWay(place, controls);
    if (choice || !controls.length) return choice;
    this._round++;
    return this._chooseNew(controls) ?? controls[Math.floor(this._random() * controls.length)];
  }

  /** The least known kind first. What leaves the window waits for the others, and of equal ones chance decides. */
  private _chooseNew(controls: readonly Control[]): Control | undefined {
    const ranked = controls
      .filter(({ path }) => this.triesOf(path) < this._round)
      .map((control) => {
        const rank = this.triesOf(kindOf(control.path)) + (leaves(control) ? 1000 : 0);
        return { control, rank: rank + this._random() };
      });
    return ranked.sort((a, b) => a.rank - b.rank)[0]?.control;
  }

  /** The first step of the shortest known way to a place where something is left. */
  private _findWay(start: string, controls: readonly Control[]): Control | undefined {
    const firstSteps = new Map<string, string>();
    const places = [start];
    for (const place of places) {
      for (const [path, next] of this._ways.get(place) ?? []) {
        if (next === start || firstSteps.has(next)) continue;
        const firstStep = firstSteps.get(place) ?? path;
        const control = controls.find((other) => other.path === firstStep);
        if (!control) continue;
        if (this._least.get(next)! < this._round) return control;
        firstSteps.set(next, firstStep);
        places.push(next);
      }
    }
    return undefined;
  }
}
