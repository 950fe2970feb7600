import { FightActionState } from '../constants/actions';

/** How a thing takes hits: a lasting state, and others that pass. The highest counts. */
export class ThingFightState {
  state = FightActionState.Normal;
  /** Milliseconds left by state. */
  readonly states = new Map<FightActionState, number>();
  private _current = FightActionState.Normal;

  get curState(): FightActionState {
    return this._current;
  }

  /** Number of the states that pass. */
  get stateDelayNum(): number {
    return this.states.size;
  }

  getCurState(): FightActionState {
    return this._current;
  }

  /** Without a time the lasting state changes. A shorter time never ends a running one earlier. */
  updateState(state: FightActionState, milliseconds = 0): void {
    if (milliseconds) this.states.set(state, Math.max(this.states.get(state) ?? 0, milliseconds));
    else this.state = state;
    this._evaluate();
  }

  step(milliseconds: number): void {
    if (!this.states.size) return;
    for (const [state, left] of this.states) {
      if (left - milliseconds < 0) this.states.delete(state);
      else this.states.set(state, left - milliseconds);
    }
    this._evaluate();
  }

  clean(): void {
    this.states.clear();
    this.state = this._current = FightActionState.Normal;
  }

  private _evaluate(): void {
    this._current = this.state;
    for (const state of this.states.keys()) if (state > this._current) this._current = state;
  }
}
