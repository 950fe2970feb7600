import { type Control, leaves } from './controls';

/** All rows of a list are of one kind, and so are cards whose names are numbers. */
export const kindOf = (path: string) => path.replace(/\[\d+\]|(?<=\.)\d+\b/g, '[]');

/** Places are the same where the same windows and pages can be tapped. */
export const placeOf = (controls: readonly Control[]): string =>
  [...new Set(controls.map(({ view }) => view))].sort().join();

/** Of a list so many rows are tried in each round, so that a full bag leaves time for the rest of the game. */
const mostRows = 10;

/** How much a first try without effect counts: so little that the second one comes before what leaves the window. */
const again = 0.05;

/** What was tried and where it led, and what to try next. */
export class Memory {
  private readonly _tries = new Map<string, number>();
  /** Where the controls of each place led last. */
  private readonly _ways = new Map<string, Map<string, string>>();
  /** The round in which everything in a place was tried. */
  private readonly _finished = new Map<string, number>();
  /** Everything is tried once in each round. */
  private _round = 1;

  constructor(private readonly _random: () => number) {}

  /** Whether nothing like it was ever tried. */
  isNews({ path }: Control): boolean {
    return !this._triesOf(path) && this._triesOf(kindOf(path)) < mostRows;
  }

  /**
   * What did nothing is tried once more before the player leaves: it may have been chosen already, or have waited for
   * another control.
   */
  tried({ path }: Control, from: string, to: string, hadEffect = true): void {
    const isLast = hadEffect || this._triesOf(path) > 0;
    for (const key of new Set([path, kindOf(path)])) this._tries.set(key, this._triesOf(key) + (isLast ? 1 : again));
    if (!this._ways.has(from)) this._ways.set(from, new Map());
    this._ways.get(from)!.set(path, to);
  }

  /** What was not tried in this round, else the way to where something is left. */
  choose(controls: readonly Control[]): Control | undefined {
    const place = placeOf(controls);
    const choice = this._chooseOpen(controls);
    this._finished.set(place, choice ? this._round - 1 : this._round);
    const next = choice ?? this._findWay(place, controls);
    if (next || !controls.length) return next;
    this._round++;
    return this._chooseOpen(controls) ?? controls[Math.floor(this._random() * controls.length)];
  }

  private _triesOf(key: string): number {
    return this._tries.get(key) ?? 0;
  }

  /** The least known first. What leaves the window waits for the others, and of equal ones chance decides. */
  private _chooseOpen(controls: readonly Control[]): Control | undefined {
    const ranked = controls.flatMap((control) => {
      const tries = this._triesOf(control.path);
      const triesOfKind = this._triesOf(kindOf(control.path));
      if (tries >= this._round || triesOfKind >= this._round * mostRows) return [];
      const rank = 100_000 * tries + (leaves(control) ? 10_000 : 0) + triesOfKind;
      return { control, rank: rank + this._random() };
    });
    return ranked.sort((a, b) => a.rank - b.rank)[0]?.control;
  }

  /** The first step of the shortest known way to a place where something is left. */
  private _findWay(start: string, controls: readonly Control[]): Control | undefined {
    const ways = this._ways.get(start) ?? new Map<string, string>();
    // What is not there now is no way, or the player would go to and fro for ever.
    for (const path of ways.keys()) if (!controls.some((control) => control.path === path)) ways.delete(path);
    const firstSteps = new Map([[start, '']]);
    for (const place of firstSteps.keys()) {
      for (const [path, next] of this._ways.get(place) ?? []) {
        if (firstSteps.has(next)) continue;
        const firstStep = firstSteps.get(place) || path;
        if (this._finished.get(next)! < this._round) return controls.find((control) => control.path === firstStep);
        firstSteps.set(next, firstStep);
      }
    }
    return undefined;
  }
}
