import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import type { ItemRendererClass } from '../../../../engine/ui/ItemRenderer';
import type { Label } from '../../../../engine/ui/Label';
import { label } from '../../../../engine/ui/parts';
import type { SkinNode } from '../../../../engine/ui/skin';
import { activityRows, activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType62Data, DailyPack } from '../ActivityType62Data';
import { type BundleBox, bundleBox, bundleHeight } from './BundleBox';

const resetColor = 0x66d266;
const tomorrow = () => new Date(GameServer.serverTimeMilli).setHours(24, 0, 0, 0);

/** The skin of a page with packs of the day: the bundle, the others below it, and the time until they change. */
export const packSkin = <C extends SkinNode[]>(
  name: string,
  item: ItemRendererClass,
  top = bannerHeight + 10,
  ...content: C
) =>
  activitySkin(
    name,
    label('lbReset', { look: 'outlined', size: 20, x: 20, y: bannerHeight - 40, wordWrap: false }),
    bundleBox('bundle', { x: 12, y: top }),
    activityRows(item, top + bundleHeight + 8),
    ...content,
  );

/** Base of the pages with packs of the day. */
export abstract class PackPage extends ActivityPanel<ActivityType62Data> {
  declare readonly lbReset: Label;
  declare readonly bundle: BundleBox;
  protected readonly resetText: string = '礼包重置倒计时：';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.bundle.btnBuy, () => this.bundle.take(this.activity));
  }

  /** What is done comes last. */
  protected showPacks(rows: readonly DailyPack[]): void {
    this.showRows([...rows].sort((one, other) => Number(this.isDone(one)) - Number(this.isDone(other))));
  }

  /** Hook: whether nothing more can be had of it today. */
  protected isDone(row: DailyPack): boolean {
    return this.activity.isSoldOut(row);
  }

  protected override showTime(): void {
    super.showTime();
    const left = DateUtils.format_12(tomorrow() - GameServer.serverTimeMilli, 4);
    this.lbReset.textFlow = TextFlowMaker.generateTextFlow(
      `${this.resetText}${StringUtils.addColor(left, resetColor)}`,
    );
  }
}
