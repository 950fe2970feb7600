import { GG } from '../../../core/registry/GG';
import { ActivityRow, type RowLook, RowState } from '../../../shared/activities/ActivityRow';
import { type Claim, stateOf } from '../claims';

/** What the state of a row does when it is tapped. */
export type Answers = Readonly<Record<RowState.Open | RowState.Claimable | RowState.Claimed, string | (() => void)>>;

/** Base of the rows of the race that pay a reward, each with a skin made by `raceRowSkin`. */
export abstract class RaceClaimItem<Row> extends ActivityRow<Claim<Row>> {
  protected abstract look(row: Row, state: RowState): Omit<RowLook, 'state' | 'act'>;
  /** Hook: what a tap does, or what it tells the player. */
  protected abstract answer(row: Row): Answers;

  protected override addEvents(): void {
    super.addEvents();
    this.AddClick(this.imgState, () => this.describe(this.data).act());
  }

  protected override describe(claim: Claim<Row>): RowLook {
    const state = stateOf(claim) as keyof Answers;
    const act = () => {
      const answer = this.answer(claim.cfg)[state];
      if (typeof answer === 'string') GG.UserTips.InfoTip(answer);
      else answer();
    };
    return { ...this.look(claim.cfg, state), state, act };
  }
}

export { RowState };
