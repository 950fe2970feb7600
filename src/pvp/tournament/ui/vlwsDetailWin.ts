import { GG } from '../../../core/registry/GG';
import { MatchPopup } from './MatchPopup';

/** One of the player's own matches, or one on which he has bet. */
export class vlwsDetailWin extends MatchPopup {
  override OnOpen(matchid?: number, isBet = false): void {
    super.OnOpen();
    this.follow(() => {
      const { GuessList = [], MyList = [] } = GG.vlwsModel;
      const lists = isBet ? [GuessList, MyList] : [MyList];
      this.showMatch(lists.flat().find((match) => match.matchid === matchid));
    });
  }
}
