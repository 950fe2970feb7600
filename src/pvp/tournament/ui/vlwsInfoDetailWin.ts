import { GG } from '../../../core/registry/GG';
import { MatchPopup } from './MatchPopup';

/** The match of the knockout that was asked for. */
export class vlwsInfoDetailWin extends MatchPopup {
  override OnOpen(): void {
    super.OnOpen();
    if (GG.vlwsModel.requireInfo) this.follow(() => this.showMatch(GG.vlwsModel.requireInfo));
    else this.CloseSelf();
  }
}
