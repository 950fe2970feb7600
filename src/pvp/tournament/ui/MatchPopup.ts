/*
 * Base for popups that show one match; heirs find it and pass it to showMatch.
 */
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import type { Match } from '../vlwsModel';
import { matchCard } from './MatchCard';

const vlwsDetail = popupSkin(
  'vlwsDetail',
  { title: '对阵详情', width: 690 },
  matchCard('card', { hasLosers: true, width: 626 }),
);

/** A match with both sides' generals. */
export class MatchPopup extends skinned(PopupView, vlwsDetail) {
  /**
   * An undefined match leaves the card as it is, so heirs may call this before data has come.
   */
  protected showMatch(match: Match | undefined): void {
    this.commonDialog.showReturnBtn(false);
    if (match) this.card.show(match);
  }
}
