import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import { inListOrder, type SharedBossPlay } from '../../sharedBosses';
import { rowGap, rowPitch, type SharedBossItem } from './SharedBossItem';

const line = { wordWrap: false } as const;

const PublicBossSkin = pageSkin(
  'PublicBossSkin',
  scroller({ x: 15, y: 8, width: 690, height: 944 }, list('list', { gap: rowGap })),
  panel(
    { x: 15, y: 964, width: 690, height: 98 },
    label('lbCount', { look: 'heading', size: 22, x: 22, y: 18, ...line }),
    label('lbRecovery', { look: 'note', x: 22, y: 56, ...line }),
    label('lbRemind', {
      x: 310,
      width: 160,
      height: 60,
      verticalCenter: 0,
      verticalAlign: 'middle',
      touchEnabled: true,
      ...line,
    }),
    button('btnBuy', { label: '购买次数', right: 18, verticalCenter: 0, width: 160 }),
  ),
);

/** A page with bosses whom many fight, and the challenges that the player has left. */
export abstract class SharedBossPage extends skinned(BaseView, PublicBossSkin) {
  protected abstract readonly play: SharedBossPlay;
  /** The level of the boss that the page shows first; 0 for none. */
  private _wanted = 0;
  private _wantedAt = -1;

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    this.list.validateNow();
    return { 1: (this.list.getElementAt(0) as SharedBossItem | undefined)?.goBtn };
  }

  protected begin(wanted: number): void {
    this._wanted = wanted;
    this._wantedAt = -1;
    this.AddClick(this.btnBuy, () => this.play.offerChallenges());
    this.AddTimer(1000, 0, this._tick);
    this.follow(this.refresh);
  }

  protected refresh(): void {
    const { play } = this;
    const bosses = inListOrder(play.bosses, GG.actorModel.level);
    this.list.dataProvider = bosses;
    const { maxCount } = play.shop;
    this.lbCount.text = `剩余挑战次数:${play.challenges}/${maxCount}`;
    this.btnBuy.visible = play.challenges < maxCount;
    this._showRecovery();
    const at = bosses.findLastIndex(({ level }) => level === this._wanted);
    if (this._wanted) this._showWanted(Math.max(0, at));
  }

  /** Scrolls after the boss when his place in the list changes; otherwise the list stays where the player left it. */
  private _showWanted(at: number): void {
    if (at === this._wantedAt) return;
    this._wantedAt = at;
    this.list.validateNow();
    this.list.scrollV = rowPitch * at;
  }

  private _tick(): void {
    this._showRecovery();
    for (const row of this.list.rows) (row as SharedBossItem).updateTime();
  }

  private _showRecovery(): void {
    const { nextChallenge, challenges, shop } = this.play;
    const isCounting = nextChallenge !== undefined && challenges < shop.maxCount;
    const rest = Math.abs((nextChallenge ?? 0) - GameServer.serverTime);
    this.lbRecovery.text = isCounting ? DateUtils.format_1(1000 * rest) : '';
  }
}
