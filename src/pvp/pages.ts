/** The pages of this folder to which others lead, or which they show. */
export { ArenaInfoPanel } from './arena/ui/ArenaInfoPanel';
export { UnparalleledPanle } from './arena/ui/ladder/UnparalleledPanle';
export { ArenaWorldPanel } from './arena/ui/world/ArenaWorldPanel';
export { QujingPanel } from './escort/ui/QujingPanel';
export { RankingWinPanel } from './ranking/ui/RankingWinPanel';
export { DFRankPanle } from './tournament/ui/DFRankPanle';
export { vlwsMainPanel } from './tournament/ui/vlwsMainPanel';
export { CrossTeamPanel } from './ui/team/CrossTeamPanel';

declare module '../ui/framework/windows' {
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
