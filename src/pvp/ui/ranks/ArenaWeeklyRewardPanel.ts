import { ArenaNewDayRewardPanel } from '../../../shared/ranks/ArenaNewDayRewardPanel';

/** What places are worth each week. */
export class ArenaWeeklyRewardPanel extends ArenaNewDayRewardPanel {
  static override NAME = '每周奖励';
}
