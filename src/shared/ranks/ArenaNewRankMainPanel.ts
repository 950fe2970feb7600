import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { row } from '../../engine/ui/Group';
import type { ItemRendererClass } from '../../engine/ui/ItemRenderer';
import { list } from '../../engine/ui/List';
import { label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseView } from '../../ui/framework/BaseView';
import { Color } from '../../ui/widgets/Color';
import { type ConsumeTwoLabel, consumeTwoLabel } from '../../ui/widgets/price/ConsumeTwoLabel';
import { panel } from '../../ui/widgets/small/panel';
import { ArenaRanktemPanle, type RankedPlayer } from './ArenaRanktemPanle';
import { bandsAround, type RankBand } from './rankBands';

const word = { look: 'heading', size: 22, wordWrap: false } as const;
const line = { gap: 6, align: 'center', x: 20 } as const;

const ArenaNewRankMainSkin = skin(
  'ArenaNewRankMainSkin',
  { width: 580, touchEnabled: false, touchThrough: true },
  panel(
    { left: 0, right: 0, top: 8, height: 120 },
    row({ ...line, y: 10, height: 48 }, label('labRankRewd', word), consumeTwoLabel('gPriceIcon0')),
    row(
      { ...line, y: 62, height: 48 },
      label('labMbRewd', { ...word, text: '目标奖励：' }),
      consumeTwoLabel('gPriceIcon1'),
    ),
    label('labRank', { ...word, right: 20, y: 22 }),
    label('labMbRank', { ...word, right: 20, y: 74 }),
  ),
  scroller({ left: 0, right: 0, top: 136, bottom: 4 }, list('list', { gap: 4, whenEmpty: '暂无排名' })),
);

/**
 * The players of a ranking, and what the player's own place and the next better one are worth. Its window says which
 * rewards; heirs list another ranking.
 */
export class ArenaNewRankMainPanel extends skinned(BaseView, ArenaNewRankMainSkin) {
  static override NAME = '排行';

  /** From the tab: the bands, the player's place, 0 for none, and what is said before it. */
  config: Table<RankBand> | undefined;
  myRankFunc: (() => number) | undefined;
  rankName: string | undefined;

  protected readonly rowClass: ItemRendererClass = ArenaRanktemPanle;

  override OnOpen(): void {
    this.list.itemRenderer = this.rowClass;
    this.askForRanking();
    for (const show of [this.UpdateInfo, this.UpdateContent]) this.follow(show);
  }

  UpdateInfo(): void {
    this.list.dataProvider = this.players;
  }

  protected get players(): readonly RankedPlayer[] {
    return GG.Arena.arenaRankList;
  }

  protected askForRanking(): void {
    GG.Arena.sendArenaRank();
  }

  UpdateContent(): void {
    const place = this.myRankFunc?.() ?? 0;
    const { own, next } = bandsAround(place, this.config);
    this.labRank.textFlow = [
      { text: this.rankName ?? '我的排名：' },
      { text: place > 0 ? String(place) : '未上榜', style: { color: place > 0 ? Color.White1Color : Color.RedColor } },
    ];
    this.labRankRewd.text = own?.rankReward.length ? '排名奖励：' : '排名奖励：无';
    showRewards(this.gPriceIcon0, own?.rankReward);
    this.labMbRewd.visible = this.labMbRank.visible = next !== undefined;
    showRewards(this.gPriceIcon1, next?.rankReward);
    if (next)
      this.labMbRank.textFlow = [
        { text: '目标排名：' },
        { text: String(next.rankEnd), style: { color: Color.RedColor } },
      ];
  }
}

function showRewards(icons: ConsumeTwoLabel, rewards: readonly Cost[] = []): void {
  icons.visible = rewards.length > 0;
  icons.Set([...rewards], true);
}
