import type { Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { type Group, group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import type { ItemRendererClass } from '../../../engine/ui/ItemRenderer';
import { type List, list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { type Scroller, scroller } from '../../../engine/ui/Scroller';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { type DottedButton, dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { buyersColumn, freeColumn, rowHeight } from './TrackRow';
import { zhanLingGuide } from './ZhanLingGuide';
import type { ZhanLingMainPanel } from './ZhanLingMainPanel';

export const pageSize = { width: 596, height: 832, touchEnabled: false, touchThrough: true } as const;

const [top, bottom] = [306, 82];
const caption = { look: 'note', textAlign: 'center', y: 272, wordWrap: false } as const;

/** What all passes show beneath their header: the best rewards, the track, and the button that takes all. */
export const trackParts = (row: ItemRendererClass) =>
  [
    zhanLingGuide('guide', { y: 156 }),
    label('lbStep', { text: '等级', width: 80, ...caption }),
    label({ text: '普通奖励', ...freeColumn, ...caption }),
    label({ text: '进阶奖励', ...buyersColumn, ...caption }),
    scroller('scroller', { left: 0, right: 0, top, bottom }, list('rows', { itemRenderer: row, gap: 0 })),
    group(
      'gpLock',
      { ...buyersColumn, top, bottom, touchEnabled: false, touchThrough: true },
      image({ source: 'ui_tyzy_hd', alpha: 0.45, touchEnabled: false, ...whole }),
      image('imgLock', {
        source: 'ui_zl_suo',
        width: 96,
        height: 96,
        horizontalCenter: 0,
        verticalCenter: 0,
        touchEnabled: true,
      }),
    ),
    dottedButton('btnAll', { minWidth: 230, horizontalCenter: 0, bottom: 6 }),
  ] as const;

/** A page with the rewards of a pass, step by step. */
export abstract class RewardTrackPage<Row> extends BaseView {
  declare readonly rows: List;
  declare readonly scroller: Scroller;
  declare readonly gpLock: Group;
  declare readonly imgLock: Image;
  declare readonly btnAll: DottedButton;
  /** The window around it, which gives it away on closing. */
  declare mainPanel?: ZhanLingMainPanel;

  /** Its title. */
  protected abstract readonly banner: number;
  protected abstract readonly unlockLabel: string;
  protected abstract isBuyer(): boolean;
  /** Whether a reward waits. */
  protected abstract isRed(): boolean;
  protected abstract listRows(): Row[];
  /** The step to scroll to: the first that can be claimed, or else the next one. */
  protected abstract findStep(): number;
  protected abstract claim(): void;
  protected abstract unlock(): void;

  override OnOpen(): void {
    this.mainPanel?.ChangeBanner(this.banner);
    this.rows.dataProvider = this.listRows();
    this.AddClick(this.btnAll, () => (this.isBuyer() ? this.claim() : this.unlock()));
    this.AddClick(this.imgLock, this.unlock);
    this.observe(MessageDef.ZHANLING_LV_GETREWARD, showLevelRewards);
    this.follow(this.UpdateContent);
    this.AddTimer(100, 1, this._scrollToStep);
  }

  UpdateContent(): void {
    const isBuyer = this.isBuyer();
    this.gpLock.visible = !isBuyer;
    this.btnAll.label = isBuyer ? '一键领取' : this.unlockLabel;
    this.btnAll.redPoint.visible = isBuyer && this.isRed();
  }

  private _scrollToStep(): void {
    const end = Math.max(0, this.rows.contentHeight - this.scroller.height);
    this.rows.scrollV = Math.min(end, Math.max(this.findStep() - 1, 0) * rowHeight);
  }
}

const [freeOne, oneForBuyers] = [0, 1];

/** One level's reward, or those of all levels that were claimed together. */
function showLevelRewards(type: number, level: number, levels: readonly number[], ofBuyers: readonly number[]): void {
  const free = (one: number): readonly Cost[] => GG.ZhanLingModel.OrderLevelConfig?.[one]?.reward ?? [];
  const buyers = (one: number): readonly Cost[] => GG.ZhanLingModel.OrderLevelConfig?.[one]?.highreward ?? [];
  const all = [...levels.flatMap(free), ...ofBuyers.flatMap(buyers)];
  const rewards = type === freeOne ? free(level) : type === oneForBuyers ? buyers(level) : all;
  // A second tap also gets an answer, but without rewards.
  if (rewards.length) GG.UserTips.showGetRewardTips(rewards);
}
