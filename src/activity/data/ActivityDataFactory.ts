import type { Sproto } from '../../net/schema';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import type { PanelClass } from '../../ui/framework/BaseView';
import { ActivityBaseData } from './ActivityBaseData';

type DataClass = new () => ActivityBaseData;

/** Each type of activities has a file `types/<kind>/ActivityType74Data.ts` with a class of that name. */
const files = import.meta.glob('../types/*/ActivityType*Data.ts', { eager: true }) as Record<
  string,
  Record<string, DataClass>
>;

export class ActivityDataFactory {
  /** By type; all others need no more than the base. */
  static readonly classes: ReadonlyMap<number, DataClass> = new Map(
    Object.values(files)
      .flatMap((exported) => Object.entries(exported))
      .flatMap(([name, cls]) => {
        const type = /^ActivityType(\d+)Data$/.exec(name)?.[1];
        return type ? [[Number(type), cls]] : [];
      }),
  );

  /** The page that shows an activity. */
  static GetActivityPanel(id: number): PanelClass | undefined {
    return NewActivityShowConfig.GetPanel(id);
  }

  static create(record: Sproto['activity_one_info']): ActivityBaseData {
    const base = record.baseData ?? {};
    const data = new (ActivityDataFactory.classes.get(base.type ?? 0) ?? ActivityBaseData)();
    data.init();
    data.UpdateBase(base);
    data.update(record);
    return data;
  }
}
