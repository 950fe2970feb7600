import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { DateUtils } from '../../core/time/DateUtils';
import { GameServer } from '../../core/time/GameServer';
import type { Sproto } from '../../net/schema';
import { NewActivityShowConfig } from '../NewActivityShowConfig';

/** One reward of an activity; the server sends these rows. `index` counts from 1. */
export interface ActivityRewardRow {
  index: number;
  /** How far the player must have come. */
  condition?: { value: number };
  /** The same, in some tables, which also name the activity. */
  value?: number;
  Id?: number;
  icon?: string;
  type?: number;
}

const [open, claimable, claimed] = [1, 3, 4];

/** One activity as the server has set it up. Each type of activities has a class of its own. */
export class ActivityBaseData {
  id = 0;
  type = 0;
  /** Server seconds; an activity that ends at 0 has no end. */
  startTime = 0;
  endTime = 0;
  openState = 0;
  /** What became of each reward: a number each, or a bit each for those that were taken. */
  record: readonly number[] | number = 0;

  UpdateBase({ id = 0, type = 0, startTime = 0, endTime = 0, openState = 0 }: Sproto['activity_base']): void {
    Object.assign(this, { id, type, startTime, endTime, openState });
  }

  /** Hook: takes what the type needs of the server's record. */
  update(_record: Sproto['activity_one_info']): void {}

  GetConfig(): readonly ActivityRewardRow[] {
    const table = GG.Config.getTable(`ActivityType${this.type}Config`) as
      | Record<number, ActivityRewardRow[]>
      | undefined;
    return table?.[this.id] ?? [];
  }

  isOpenActivity(): boolean {
    const { ischarge, openLV = 0 } = NewActivityShowConfig.GetActShowConfig(this.id) ?? {};
    if ((ischarge && LocationProperty.UnRecharge()) || openLV > GG.actorModel.level) return false;
    return this.isOpenTime() && this.openState === open;
  }

  isOpenTime(): boolean {
    const now = GameServer.serverTime;
    return this.endTime === 0 || (this.startTime < now && now < this.endTime);
  }

  /** How long it still runs, as rich text. */
  getRemindTimeString(): string {
    const now = GameServer.serverTime;
    if (now < this.startTime) return '活动未开启';
    if (this.endTime <= now) return '活动已结束';
    return StringUtils.addColor(DateUtils.format_17(1000 * (this.endTime - now)), '0x4aff64');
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
