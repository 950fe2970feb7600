import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import { row } from '../../engine/ui/Group';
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
  scroller({ left: 0, right: 0, top: 136, bottom: 4 }, list('list', { gap: 4 })),
  label('lbNone', { text: '暂无排名', look: 'note', horizontalCenter: 0, verticalCenter: 64, visible: false }),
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

  override OnOpen(): void {
    this.list.itemRenderer = ArenaRanktemPanle;
    this.observe(MessageDef.COMMON_RANK_UPDATE, this.UpdateInfo);
    // The player's own place comes with the ranking.
    this.observe(MessageDef.COMMON_RANK_UPDATE, this.UpdateContent);
    this.askForRanking();
    this.UpdateInfo();
    // Only the answer tells that nobody is ranked.
    this.lbNone.visible = false;
  }

  UpdateInfo(): void {
    this.showPlayers(GG.Arena.arenaRankList);
  }

  protected showPlayers(players: readonly RankedPlayer[] = []): void {
    this.list.dataProvider = new ArrayCollection([...players]);
    this.lbNone.visible = players.length === 0;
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
