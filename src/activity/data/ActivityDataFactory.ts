import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import type { PanelClass } from '../../ui/framework/BaseView';
import { registeredWindows } from '../../ui/framework/windowClasses';
import { ActivityBaseData } from './ActivityBaseData';
import {
  ActivityType1Data,
  ActivityType3Data,
  ActivityType4Data,
  ActivityType8Data,
  ActivityType19Data,
  ActivityType74Data,
} from './rewardTypes';

/** The classes of activities by their type; all others need no more than the base. */
const classes: Readonly<Record<number, typeof ActivityBaseData>> = {
  1: ActivityType1Data,
  3: ActivityType3Data,
  4: ActivityType4Data,
  8: ActivityType8Data,
  19: ActivityType19Data,
  74: ActivityType74Data,
};

export class ActivityDataFactory {
  /** The page that shows an activity, once it is built. */
  static GetActivityPanel(id: number): PanelClass | undefined {
    return registeredWindows().get(`ActivityType${GG.NewActivityModel.GetActivityDataById(id)?.type}Panel`);
  }

  static create(record: Sproto['activity_one_info']): ActivityBaseData {
    const base = record.baseData ?? {};
    const data = new (classes[base.type ?? 0] ?? ActivityBaseData)();
    data.UpdateBase(base);
    data.update(record);
    return data;
  }
}
