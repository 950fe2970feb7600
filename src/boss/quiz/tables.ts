import type { Table } from '../../config/tables';

/** Places of the ranking from and to, and the amount for each of them. */
export type RankPrize = readonly [first: number, last: number, amount: number];

declare module '../../config/tables' {
  interface ConfigTables {
    AnswerBaseConfig: {
      /** Questions of one quiz. */
      answermax: number;
      /** Gold, ingots and experience of the generals by place. */
      rankperc?: readonly RankPrize[];
      rankperc2?: readonly RankPrize[];
      rankperc3?: readonly RankPrize[];
    };
    /** The first result is the right one. */
    AnswerQuestionConfig: Table<{
      question: string;
      result1: string;
      result2: string;
      result3: string;
      result4: string;
    }>;
  }
}
