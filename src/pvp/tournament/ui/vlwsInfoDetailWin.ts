import { GG } from '../../../core/registry/GG';
import { MatchPopup } from './MatchPopup';

/** The match of the knockout that was asked for. */
export class vlwsInfoDetailWin extends MatchPopup {
  override OnOpen(): void {
    super.OnOpen();
    const { requireInfo } = GG.vlwsModel;
    if (requireInfo) this.showMatch(requireInfo);
    else this.CloseSelf();
  }
}
