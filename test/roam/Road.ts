interface Step {
  place: string;
  tap: string;
}

/** Taps within one place that may matter for what happens there. */
const mostInPlace = 4;

/** The way from the main screen to where the player is, without the detours. */
export class Road {
  private _steps: Step[] = [];

  clear(): void {
    this._steps = [];
  }

  add(place: string, tap: string): void {
    const steps = this._steps;
    const last = steps.findLastIndex((step) => step.place === place);
    // Back again: the tap that led away and what came after it do not matter any more.
    if (last >= 0 && last < steps.length - 1) steps.length = last;
    const first = steps.findIndex((step) => step.place === place);
    if (first >= 0 && steps.length - first >= mostInPlace) steps.splice(first, 1);
    steps.push({ place, tap });
  }

  /** With the latest taps in each place, so that it can be walked again. */
  get full(): string[] {
    return this._steps.map(({ tap }) => tap);
  }

  /** Only the taps that led on, and the last one. */
  get short(): string[] {
    const leadsOn = ({ place }: Step, index: number) => place !== this._steps[index + 1]?.place;
    return this._steps.filter(leadsOn).map(({ tap }) => tap);
  }
}
