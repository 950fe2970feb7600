/*
 * Lists the day's recharge rewards, judged by the amount in advancedInfo, and decides whether the
 * page is offered at all. The rows come from today's part of the table, and the first of them also
 * supplies the heading.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { sortClaims } from '../claims';
import { openDay, rowsOfToday } from '../today';
import { DailyLeiChongItem } from './DailyLeiChongItem';
import { RacePage } from './RacePage';
import { raceRows, raceSkin } from './raceSkin';

const DailyLeiChongSkin = raceSkin('DailyLeiChongSkin', raceRows(DailyLeiChongItem));

/** Rewards for what is recharged within the day. */
export class DailyLeiChongPanel extends skinned(RacePage, DailyLeiChongSkin) {
  /**
   * DailyRankMainWin names only the pages after its first from a table; this one comes first there
   * and keeps the name set here.
   */
  static override NAME = 'ui_mrph_zi_leichong';
  static override ICON = 'ui_mrph_cz';
  static override TAG = TagType.DailyLeiChong;
  /** Set while the player is on the payment page that was opened from here, so that he can return. */
  static isFromLeiChong = false;

  static IsShowTar(): boolean {
    // The end day itself is excluded: with overday 8 the page shows through day 7. Without a
    // configured day the limit is 0, which hides the page.
    return !LocationProperty.UnRecharge() && openDay() < (GG.Config.ProgressCrazyBaseConfig?.overday ?? 0);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.closeWithout(GG.Config.ProgressCrazyRechargeConfig);
  }

  override UpdateContent(): void {
    const rows = rowsOfToday(GG.Config.ProgressCrazyRechargeConfig);
    const [first] = rows;
    // Without rows there is no heading to take, so neither heading nor list is touched.
    if (!first) return;
    const { advancedInfo: own } = GG.ActivityKaiFuModel;
    this.showHead(first);
    this.showRows(
      sortClaims(
        rows,
        ({ id }) => id,
        ({ money }) => own.dayChargeValue >= money,
        ({ id }) => own.GetChargeReward(id),
      ),
    );
  }
}
