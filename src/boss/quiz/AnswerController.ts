import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import type { Sproto } from '../../net/schema';

export enum QuizPhase {
  /** No quiz runs, or it is over. */
  None = 0,
  Answering = 1,
  /** The right answer is shown, and the next question follows. */
  Revealed = 2,
}

type QuizInfo = Sproto['sc_answer_info_request'];

/** The quiz as the server last told it. */
export interface AnswerData extends Required<Omit<QuizInfo, 'dayNum'>> {
  type: QuizPhase;
  /** What the player's latest answer has just brought. */
  currPoint: number | undefined;
}

const start = (): AnswerData => ({
  type: QuizPhase.None,
  rank: [],
  answerNum: 0,
  answerNo: 0,
  answerList: [],
  point: 0,
  rankNo: 0,
  operation: 0,
  timeout: 0,
  currPoint: 0,
});

/** The course of the quiz. */
export class AnswerController extends BaseSystem {
  protected tAnswerData = start();
  /** How many times the player took part today. */
  joinTime = 0;

  protected override Init(): void {
    this.tAnswerData = start();
  }

  override OnDayTimer(): void {
    this.joinTime = 0;
  }

  override OnSocketClose(): void {
    this.tAnswerData.type = QuizPhase.None;
  }

  getAnswerData(): Readonly<AnswerData> {
    return this.tAnswerData;
  }

  bOpenAnswer(): boolean {
    return this.tAnswerData.type !== QuizPhase.None;
  }

  /** Merges a message into the state. Only `currPoint` is reset if it is missing. */
  updateAnswer({ dayNum, currPoint, ...news }: Partial<QuizInfo & AnswerData>): void {
    const known = Object.entries(news).filter(([, value]) => value !== undefined);
    Object.assign(this.tAnswerData, Object.fromEntries(known), { currPoint });
    if (dayNum) this.joinTime = dayNum;
    noteChange(this);
  }
}
