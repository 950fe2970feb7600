import { StringUtils } from '../../../../core/text/StringUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { ActivityRow } from '../../../../shared/activities/ActivityRow';
import { DurationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import type { ActivityBaseData } from '../../../data/ActivityBaseData';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { CountedData } from '../CountedData';

/** A row with the activity that it belongs to. */
export interface CountedEntry<Data, Row> {
  data: Data;
  row: Row;
}

/** Base of the pages that list all rows of an activity, what waits first. */
export abstract class CountedPage<Row, Data extends CountedData<Row>> extends ActivityPanel<Data> {
  protected readonly timeColor: number = 0x58bc58;

  protected override get remainingTime(): string {
    const left = this.activity.endTime - GameServer.serverTime;
    if (left <= 0) return super.remainingTime;
    return StringUtils.addColor(DurationLabel.textOf(left, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS), this.timeColor);
  }

  override UpdateContent(): void {
    const { activity: data } = this;
    if (data.isOpenActivity()) this.showRows(data.GetShowList().map((row) => ({ data, row })));
  }
}

/** Base of their rows. When the activity is over, they stay as they are. */
export abstract class CountedItem<Row, Data extends ActivityBaseData> extends ActivityRow<CountedEntry<Data, Row>> {
  protected override dataChanged(): void {
    if (this.data?.data.isOpenActivity()) super.dataChanged();
  }
}
