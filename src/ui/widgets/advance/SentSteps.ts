import { Checker, type Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';

/** The steps of an automatic run that the server has not answered yet. It ends when one is refused or gets no answer. */
export class SentSteps {
  count = 0;
  /** How many runs have ended so. What else they had sent says nothing about the next one. */
  private _ends = 0;

  constructor(
    private readonly _isRunning: () => boolean,
    private readonly _stop: () => void,
  ) {}

  /**
   * Whether the steps on their way leave room and material for one more. When none is on its way, the run itself finds
   * out what is missing.
   */
  canAdd(stepsLeft: number, costs: readonly Cost[] = []): boolean {
    const all = costs.map((cost) => ({ ...cost, count: cost.count * (this.count + 1) }));
    return this.count < stepsLeft && (!this.count || Checker.Datas(all, false));
  }

  /** A step went out. */
  add(): void {
    this.count++;
    const run = this._ends;
    GG.GameSocket.follow((outcome) => {
      this.count--;
      if (outcome === 'done' || run !== this._ends || !this._isRunning()) return;
      this._ends++;
      // A refusal tells its reason itself.
      if (outcome === 'lost') GG.UserTips.InfoTip('服务器没有回应，已停止');
      this._stop();
    });
  }
}
