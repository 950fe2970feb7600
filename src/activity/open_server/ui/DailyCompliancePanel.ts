/*
 * Lists the day's targets under a line with the player's present value. Opening asks the model for
 * that value; UpdateContent then reads it, compares it with each target and hands the sorted
 * claims to the page.
 */
import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { ActivityConst } from '../../ActivityConst';
import { ActivityKaiFuJiJieType as Race } from '../../constants/ActivityKaiFuJiJieType';
import { sortClaims } from '../claims';
import { rowsOfToday } from '../today';
import { DailyComplianceItem } from './DailyComplianceItem';
import { isRaceOn, RacePage } from './RacePage';
import { headHeight, raceRows, raceSkin } from './raceSkin';

/**
 * The value label sits directly below the heading and the rows start 36 lower, which leaves the
 * label a strip of its own.
 */
const DailyComplianceSkin = raceSkin(
  'DailyComplianceSkin',
  label('lbValue', { look: 'heading', size: 22, x: 14, y: headHeight, wordWrap: false }),
  raceRows(DailyComplianceItem, headHeight + 36),
);

/** The targets of the day. */
export class DailyCompliancePanel extends skinned(RacePage, DailyComplianceSkin) {
  static override ICON = 'ui_mrph_db';
  static override TAG = TagType.DailyCompliance;
  static IsShowTar = isRaceOn;

  override OnOpen(): void {
    super.OnOpen();
    this.closeWithout(GG.Config.ProgressCrazyRewardeConfig);
    GG.ActivityKaiFuModel.askValue();
  }

  override UpdateContent(): void {
    const rows = rowsOfToday(GG.Config.ProgressCrazyRewardeConfig);
    const [first] = rows;
    // A day without targets leaves the page as it is, since the race is known only from the first
    // row.
    if (!first) return;
    const { advancedInfo } = GG.ActivityKaiFuModel;
    // One value serves all rows, so the rows of a day must belong to the same race. With a value
    // of 30, targets of 20 and 30 count as reached and one of 40 does not.
    const value = GG.ActivityKaiFuModel.GetMyAdvancedLevel(first.type);
    const claims = sortClaims(
      rows,
      ({ index }) => index,
      (row) => value >= row.value,
      ({ type, index }) => advancedInfo.GetCrazyReward(type, index),
    );
    this.showHead(first);
    this.showRows(claims);
    this.lbValue.text = valueText(first.type, value);
  }
}

function valueText(race: number, value: number): string {
  if (race === Race.WuJiang) return '当前武将总战力：0';
  return `当前${ActivityConst.JiJieTypeName2(race) ?? ''}: ${value}${ActivityConst.JiJieTypeKind2(race) ?? ''}`;
}
