/*
 * Holds the three pages of the rankings window: guilds by points, players by damage, and castles
 * with their owners. The first two ask the server for their ranking by kind, follow rankingsLmzb
 * and turn its entries into Prize rows, so that one renderer serves both. The third needs no
 * request, since its rows are in the tables, and brings a renderer of its own. The shared base
 * class puts rows and tip into the skin.
 */
import { rowsOf } from '../../../config/tables';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { rankBadge } from '../../../ui/widgets/small/RankBadge';

export const width = 596;
/**
 * The kinds of ranking: the same number asks the server, finds the answer in rankingsLmzb and
 * selects the table of rewards.
 */
const [ofPlayers, ofGuilds] = [1, 2];
const line = { wordWrap: false } as const;
const prizes = { left: 190, right: 4, top: 8, bottom: 4 } as const;

const lmzbRankItemSkin = skin(
  'lmzbRankItem1',
  { width, height: 142 },
  image({ source: pictures.row, ...whole }),
  rankBadge('badge', { x: 8, y: 22 }),
  label('lbName', { look: 'heading', size: 20, x: 58, y: 16, width: 126 }),
  label('lbValue', { look: 'note', x: 16, y: 100, ...line }),
  scroller(prizes, rowList('list', { itemRenderer: ItemBase })),
);

/** A place, and what it is worth. */
interface Prize {
  name?: string;
  value?: number;
  /**
   * Tells the common renderer which word stands before the value and which rewards belong to the
   * place.
   */
  kind: number;
}

/** The last row of the table is for all later places. */
function rewardOf(kind: number, index: number): readonly RewardEntry[] {
  const rows = GG.Config.GuildCastleRewardConfig?.[kind] ?? [];
  // Index 3 takes the fourth row; with ten rows, index 12 takes the tenth. A kind without rows
  // gives an empty list.
  return (rows[index] ?? rows.at(-1))?.reward ?? [];
}

/** A guild with its points, or a player with his damage. */
class lmzbRankPanelItem extends skinned(ItemRenderer<Prize>, lmzbRankItemSkin) {
  protected override dataChanged(): void {
    const { name, value = 0, kind } = this.data;
    // Places count from 1, while itemIndex and the rows of rewards count from 0.
    this.badge.rank = this.itemIndex + 1;
    this.lbName.text = name;
    this.lbValue.text = `${kind === ofGuilds ? '积分' : '伤害'}：${value}`;
    this.list.dataProvider = rewardOf(kind, this.itemIndex);
  }
}

const lmzbRankItem3 = skin(
  'lmzbRankItem3',
  { width, height: 142 },
  image({ source: pictures.row, ...whole }),
  image('imgCity', { x: 10, y: 12, width: 126, height: 104 }),
  image('imgName', { x: 138, y: 14, width: 36, height: 86 }),
  label('lbOwner', { look: 'note', x: 14, y: 114, ...line }),
  scroller(prizes, rowList('list', { itemRenderer: ItemBase })),
);

/** A castle, who holds it, and what it is worth. */
class lmzbRankPanelItem3 extends skinned(ItemRenderer<{ id: number; reward3: readonly RewardEntry[] }>, lmzbRankItem3) {
  protected override dataChanged(): void {
    const { id, reward3 } = this.data;
    const { city = '', cityname = '' } = GG.Config.LeagueCityConfig?.[id] ?? {};
    // A castle that the model doesn't know yet is treated like one without an owner.
    const { guildid = 0, guildname } = GG.GangModel.getCastleinfo(id) ?? {};
    this.imgCity.source = city;
    this.imgName.source = cityname;
    // The name counts only together with a guild id above 0; otherwise the castle reads as vacant.
    this.lbOwner.text = `归属：${guildid > 0 ? guildname : '暂无'}`;
    this.list.dataProvider = reward3;
  }
}

const lmzbRankViewSkin = skin(
  'lmzbRankViewSkin',
  { width, percentHeight: 100, touchEnabled: false, touchThrough: true },
  scroller(
    { left: 0, right: 0, top: 0, bottom: 64 },
    list('list', { itemRenderer: lmzbRankPanelItem, gap: 6, whenEmpty: '暂无排名' }),
  ),
  label('lbTip', { look: 'note', left: 10, right: 10, bottom: 10, textAlign: 'center' }),
);

abstract class RankingPage extends skinned(BaseView, lmzbRankViewSkin) {
  /**
   * The pages hand over complete rows each time; the list's renderer has to fit them.
   */
  protected show(rows: readonly object[], tip: string): void {
    this.list.dataProvider = rows;
    this.lbTip.text = tip;
  }
}

/** The guilds by their points. */
export class lmzbRankPanel1 extends RankingPage {
  static override NAME = '联盟奖励';

  override OnOpen(): void {
    // The ranking is asked for at each opening. What the model has from before shows until the
    // answer replaces it.
    GG.GangModel.GetLmzbRank(ofGuilds);
    this.follow(this._show);
  }

  private _show(): void {
    // Before the first answer there is no entry for this kind, and the empty list shows its own
    // text.
    const { scorerank = [] } = GG.GangModel.rankingsLmzb.get(ofGuilds) ?? {};
    // Brings the server's names for the fields to those of Prize; lmzbRankPanel2 does the same
    // with damage.
    const rows = scorerank.map(({ guildname, score }): Prize => ({ name: guildname, value: score, kind: ofGuilds }));
    this.show(rows, GG.Config.GuildCastleBaseConfig.helptips2);
  }
}

/** The players by the damage that they did. */
export class lmzbRankPanel2 extends RankingPage {
  static override NAME = '个人奖励';

  override OnOpen(): void {
    GG.GangModel.GetLmzbRank(ofPlayers);
    this.follow(this._show);
  }

  private _show(): void {
    const { damagerank = [] } = GG.GangModel.rankingsLmzb.get(ofPlayers) ?? {};
    // The order is kept as it arrives, because the renderer derives place and reward from the
    // position.
    const rows = damagerank.map(({ name, damage }): Prize => ({ name, value: damage, kind: ofPlayers }));
    this.show(rows, GG.Config.GuildCastleBaseConfig.helptips3);
  }
}

/** The castles, the greatest first. */
export class lmzbRankPanel3 extends RankingPage {
  static override NAME = '城池奖励';

  override OnOpen(): void {
    // Has to come before the rows: the renderer from the skin expects a Prize and couldn't show a
    // castle.
    this.list.itemRenderer = lmzbRankPanelItem3;
    // The table runs the other way, so its rows are reversed. This happens once per opening, as
    // nothing here follows the model.
    this.show(rowsOf(GG.Config.GuildCastleInfoConfig).reverse(), GG.Config.GuildCastleBaseConfig.helptips4);
  }
}
