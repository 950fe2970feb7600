import { noteRead } from '../../core/events/reads';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { DateUtils } from '../../core/time/DateUtils';
import { GameServer } from '../../core/time/GameServer';
import type { Sproto } from '../../net/schema';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { list, maybe, number, type Read, type Reader, record } from './readers';

export type ActivityInfo = Sproto['activity_one_info'];

/** What rows have unless their type says more. */
const basicRow = record({ index: number, Id: number, value: maybe(number) });
export type BasicRow = Read<typeof basicRow>;

const [open, claimable, claimed] = [1, 3, 4];
const timeColor = 0x4aff64;

/** One activity as the server has set it up. Each type has a class of its own, which says what its rows hold. */
export class ActivityBaseData<Row = unknown> {
  id = 0;
  type = 0;
  /** Server seconds; an activity that ends at 0 has no end. */
  startTime = 0;
  endTime = 0;
  openState = 0;
  /** The state of each reward: a number each, or a bit each for those that were taken. */
  record: readonly number[] | number = 0;
  /** How one row of the activity's table is read. */
  protected readonly readRow = basicRow as Reader<unknown> as Reader<Row>;
  private _table: unknown;
  private _rows: readonly Row[] = [];

  /** Whoever has asked an activity has asked the model, which takes its news. */
  get partOf(): object {
    return GG.NewActivityModel;
  }

  /** Hook: runs once, before the first data of the server. */
  init(): void {}

  UpdateBase({ id = 0, type = 0, startTime = 0, endTime = 0, openState = 0 }: Sproto['activity_base']): void {
    Object.assign(this, { id, type, startTime, endTime, openState });
  }

  /** Hook: reads the fields of the server's record that this type uses. */
  update(_record: ActivityInfo): void {}

  GetConfig(): readonly Row[] {
    noteRead(this);
    const tables = GG.Config.getTable(`ActivityType${this.type}Config`) as Record<number, unknown> | undefined;
    const table = tables?.[this.id];
    if (table !== this._table) {
      this._table = table;
      this._rows = this.readTable(table);
    }
    return this._rows;
  }

  /** Hook: some types have a single record. */
  protected readTable(table: unknown): readonly Row[] {
    return list(this.readRow)(table, this.id);
  }

  isOpenActivity(): boolean {
    const { ischarge, openLV = 0 } = NewActivityShowConfig.GetActShowConfig(this.id) ?? {};
    if ((ischarge && LocationProperty.UnRecharge()) || openLV > GG.actorModel.level) return false;
    return this.isOpenTime() && this.openState === open;
  }

  /** To be called before a request: the page may have stayed open after the activity ended. */
  CheckOpen(): boolean {
    const isOpen = this.isOpenActivity();
    if (!isOpen) GG.UserTips.InfoTip('活动已结束');
    return isOpen;
  }

  isOpenTime(): boolean {
    const now = GameServer.serverTime;
    return this.endTime === 0 || (this.startTime < now && now < this.endTime);
  }

  /** Hook: the server second at which it closes by itself, without a message; 0 for never. */
  GetCloseTime(): number {
    return this.endTime;
  }

  /** How long it still runs, as rich text; nothing for what has no end. */
  getRemindTimeString(end = this.endTime): string {
    const now = GameServer.serverTime;
    if (now <= this.startTime) return '活动未开启';
    if (!end) return '';
    if (end <= now) return '活动已结束';
    return StringUtils.addColor(DateUtils.format_17(1000 * (end - now)), timeColor);
  }

  GetRecordByIndex(index: number): boolean {
    const { record } = this;
    return typeof record === 'number' ? ((record >> index) & 1) === 1 : record[index - 1] === claimed;
  }

  canGetRecordByIndex(index: number): boolean {
    const { record } = this;
    if (typeof record === 'number' || !this.isOpenActivity()) return false;
    return record[index - 1] === claimable;
  }

  /** Hook: whether everything was taken. */
  allGet(): boolean {
    return false;
  }

  /** Whether the player can take something. */
  hasReward(): boolean {
    return this.GetConfig().some((_row, at) => this.canGetRecordByIndex(at + 1));
  }
}
