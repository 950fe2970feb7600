import { GG } from '../../../../core/registry/GG';
import { GameServer } from '../../../../core/time/GameServer';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { WindowBgType } from '../../../../ui/framework/WindowBgType';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ActivityType62Data, DailyPack } from '../ActivityType62Data';
import { LuckRechargeItem } from './LuckRechargeItem';
import { luckPage } from './luckPage';
import { PackPage, packSkin } from './PackPage';

const dailyPacks = 62;
const tab = { width: 340, height: 64 } as const;
const title = { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false } as const;

const LuckRechargeSkin = packSkin(
  'LuckRechargeSkin',
  LuckRechargeItem,
  378,
  group('tabFirst', { x: 14, y: 306, ...tab }, image('imgFirst', tab), label({ text: '超值礼包', ...title })),
  group('tabSecond', { x: 366, y: 306, ...tab }, image('imgSecond', tab), label({ text: '豪华礼包', ...title })),
  entryButton('btnFree', { icon: 'ui_hd_mrmf', label: '每日免费', right: 20, y: 16 }),
  image('imgFreeGot', { source: 'tyzy_syicon_ylq', right: 6, y: 34, width: 116, height: 60, touchEnabled: false }),
);

/** Packs of the day on two pages, gifts of the lucky turntable, and something for nothing. */
export class LuckRechargePanel extends skinned(PackPage, LuckRechargeSkin) {
  static override BG = WindowBgType.BG1;
  protected override readonly resetText = '奖励重置倒计时：';

  /** The first of its type, whichever the tab shows. */
  override get activity(): ActivityType62Data {
    return GG.NewActivityModel.GetActivityDataByType(dailyPacks) as ActivityType62Data;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.tabFirst, () => this._turnTo(0));
    this.AddClick(this.tabSecond, () => this._turnTo(1));
    this.AddClick(this.btnFree, () => this.activity.takeFree());
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnFree };
  }

  override UpdateContent(): void {
    const { activity } = this;
    const { index: page } = luckPage;
    this.imgFirst.source = page === 0 ? 'ui_dfpm_fenye01' : 'ui_dfpm_fenye02';
    this.imgSecond.source = page === 1 ? 'ui_dfpm_fenye01' : 'ui_dfpm_fenye02';
    UIHelper.ShowRedPoint(this.btnFree, activity.isReceive);
    this.imgFreeGot.visible = !activity.isReceive;
    const isOver = activity.endTime !== 0 && activity.endTime <= GameServer.serverTime;
    if (activity.openState !== 1 || isOver) return;
    const rows = activity.rowsOf(GameServer.serverOpenDay).filter(({ group }) => group === page + 1);
    this.showPacks(rows.filter((row) => row.package === 0));
    this.bundle.show(
      activity,
      rows.find((row) => row.package === 1),
      page,
    );
  }

  protected override isDone(row: DailyPack): boolean {
    return row.type ? super.isDone(row) : GG.LuckturntableModel.buyTimes(row.id) >= row.count;
  }

  private _turnTo(page: number): void {
    if (luckPage.index === page) return;
    luckPage.index = page;
    this.follow(this.UpdateContent);
  }
}
