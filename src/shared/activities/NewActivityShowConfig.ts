import type { ActivityShowRow } from '../../activity/tables';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { noteRead } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import type { PanelClass } from '../../ui/framework/BaseView';
import { CreateTabViewData, type TabViewData } from '../../ui/framework/TabViewData';
import type { WindowName } from '../../ui/framework/windows';
import { panelOf } from './panels';

/** An activity that a go-to id leads to. */
export interface ActivityClaim {
  actGroup: number;
  id: number;
}

const groupsOf = ({ actGroup }: ActivityShowRow): number[] => [actGroup ?? 0].flat().filter(Boolean);

function add<T>(map: Map<number, T[]>, key: number, value: T): void {
  const list = map.get(key);
  if (list) list.push(value);
  else map.set(key, [value]);
}

/** One class of pages can have several tabs: names and pictures are the activities' own. */
function describeTab(id: number): TabViewData {
  const tab = CreateTabViewData(NewActivityShowConfig.GetPanel(id)!, { _activityId: id });
  const [name, icon] = [NewActivityShowConfig.GetName(id), NewActivityShowConfig.GetTabIcon(id)];
  return Object.assign(tab, { name: name || tab.name, icon: icon || tab.icon });
}

/** Which activities are shown together, and which go-to ids lead to them. */
export class NewActivityShowConfig {
  /** The group of the monthly gifts. */
  static readonly MOUTH_GIFT = 1;
  static readonly KFHD_2 = 2;
  /** Races whose best places are rewarded. */
  static readonly RANK_3 = 3;
  static readonly KFHD_4 = 4;
  /** The events at a server's opening. */
  static readonly KFHD_5 = 5;
  static readonly KFLB_6 = 6;
  static readonly KFHD_7 = 7;
  static readonly KFHD_8 = 8;
  static readonly KFHD_9 = 9;
  /** Groups of offers that have a window of their own. */
  static readonly ACT_GROUP_1001 = 1001;
  static readonly ACT_GROUP_1002 = 1002;
  static readonly ACT_DAILYREC_1003 = 1003;
  static readonly KINGRECHARGE_1004 = 1004;
  static readonly LINGYUANGIFT_1005 = 1005;
  /** Groups that have an icon each, in the order of their icons: in the city, there after these, and on the field. */
  static readonly gameCityTop1Group: readonly number[] = [1, 2, 3, 4, 6, 7, 8, 9];
  static readonly yunyingActGroups: readonly number[] = [101, 102, 103, 104, 105, 106, 107, 108, 109, 110];
  static readonly playFunLeftGroup: readonly number[] = [1, 2, 6, 7];
  /** The popup of each group that has one. */
  static readonly ActivityPopWin: Readonly<Record<number, WindowName>> = {
    1001: 'ActivityType9Win',
    1002: 'LimitFirstChargeWin',
    1003: 'DailyTotalRechargeWin',
    1004: 'KingRechargeGiftWin',
    1005: 'LingyuanRMBGiftWin',
  };
  private static mShowListMap: Map<number, number[]> | undefined;
  private static mRelationJumpMap = new Map<number, ActivityClaim[]>();

  /** Called again when the server sends another row. */
  static InitShowListMap(): void {
    const groups = new Map<number, ActivityShowRow[]>();
    NewActivityShowConfig.mRelationJumpMap = new Map();
    for (const row of rowsOf(GG.Config.ActivityShowConfig)) {
      const own = groupsOf(row);
      for (const group of own) add(groups, group, row);
      if (row.relationJump && own.length) {
        add(NewActivityShowConfig.mRelationJumpMap, row.relationJump, { actGroup: own[0]!, id: row.id });
      }
    }
    NewActivityShowConfig.mShowListMap = new Map(
      [...groups].map(([group, rows]) => {
        rows.sort((a, b) => (a.sortValue ?? 0) - (b.sortValue ?? 0));
        return [group, rows.map(({ id }) => id)];
      }),
    );
  }

  /** The activities of a group in the order in which they are shown. */
  static GetActIds(group: number): readonly number[] {
    noteRead(MessageDef.ACTIVITY_UPDATE);
    if (!NewActivityShowConfig.mShowListMap) NewActivityShowConfig.InitShowListMap();
    return NewActivityShowConfig.mShowListMap!.get(group) ?? [];
  }

  static GetActShowConfig(id: number): ActivityShowRow | undefined {
    return GG.Config.ActivityShowConfig?.[id];
  }

  /** The tabs of a group's window, one for each activity that is open and has a page, and their activities. */
  static GetViewList(group: number): [tabs: TabViewData[], ids: number[]] {
    const ids = NewActivityShowConfig.GetActIds(group).filter((id) => {
      if (!GG.NewActivityModel.GetActivityDataById(id)?.isOpenActivity()) return false;
      const hasPage = NewActivityShowConfig.GetPanel(id) !== undefined;
      if (!hasPage) console.log(`unknow actView for actId: ${id}`);
      return hasPage;
    });
    return [ids.map(describeTab), ids];
  }

  static GetPanel(id: number): PanelClass | undefined {
    const row = NewActivityShowConfig.GetActShowConfig(id);
    if (!row) console.log(`unknow activity in NewActivityShowConfig, id=${id}`);
    return row && panelOf(row.actType ?? 0, row.style || 1);
  }

  static GetMainIcon(id: number): string {
    return NewActivityShowConfig.GetActShowConfig(id)?.mainIcon ?? '';
  }

  /** Its name, and the picture of its tab. */
  static GetName(id: number): string {
    return NewActivityShowConfig.GetActShowConfig(id)?.name ?? '';
  }

  static GetTabIcon(id: number): string {
    return NewActivityShowConfig.GetActShowConfig(id)?.icon ?? '';
  }

  /** The picture at the top of its page. */
  static GetImg(id: number): string {
    return NewActivityShowConfig.GetActShowConfig(id)?.img ?? '';
  }

  static GetStyle(id: number): number {
    return NewActivityShowConfig.GetActShowConfig(id)?.style ?? 1;
  }

  static IsRechargeActivity(id: number): boolean {
    return NewActivityShowConfig.GetActShowConfig(id)?.ischarge ?? false;
  }

  static GetParam(id: number): NonNullable<ActivityShowRow['param']> {
    return NewActivityShowConfig.GetActShowConfig(id)?.param ?? {};
  }

  static IsShowEndtime(id: number): boolean {
    return NewActivityShowConfig.GetActShowConfig(id)?.showendtime ?? false;
  }

  static GetRelationJump(goToId: number): readonly ActivityClaim[] | undefined {
    if (!NewActivityShowConfig.mShowListMap) NewActivityShowConfig.InitShowListMap();
    return NewActivityShowConfig.mRelationJumpMap.get(goToId);
  }
}
