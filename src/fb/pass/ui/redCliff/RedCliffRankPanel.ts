/*
 * Lists the players by souls in a popup, with the player's own place and souls below. OnOpen
 * requests the ranking and hands UpdateContent to follow; the rows come from RankingModel, but the
 * player's own soul counts come from RedCliffModel. Each row works out its place from its position
 * in the list, so the entries have to arrive in ranking order.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { RankingModel } from '../../../../pvp/ranking/RankingModel';
import { playerHeadItem } from '../../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { panel } from '../../../../ui/widgets/small/panel';

const width = 580;
const medals = 3;
const word = { verticalCenter: 0, wordWrap: false } as const;

const RedCliffRankItemSkin = skin(
  'RedCliffRankItemSkin',
  { width, height: 92 },
  image('imgBg', whole),
  group(
    { left: 0, width: 92, top: 0, bottom: 0 },
    image('imgMedal', { width: 52, height: 52, horizontalCenter: 0, verticalCenter: 0 }),
    label('lbPlace', { look: 'heading', horizontalCenter: 0, ...word }),
  ),
  playerHeadItem('head', { x: 96, verticalCenter: 0, scaleX: 0.75, scaleY: 0.75 }),
  label('lbName', { x: 192, maxWidth: 210, ...word }),
  label('lbSouls', { look: 'heading', size: 22, right: 24, ...word }),
);

/** A row of the ranking. The first three have a medal and a ground of their own. */
export class RedCliffRankItem extends skinned(ItemRenderer<Sproto['rank_data_list']>, RedCliffRankItemSkin) {
  protected override dataChanged(): void {
    const { sex = 0, name = '', count = 0 } = this.data;
    // itemIndex counts from 0 and places from 1. The place is not read from the data.
    const place = this.itemIndex + 1;
    const hasMedal = place <= medals;
    // The first three places take grounds 2 to 4 and the rest share ground 5: place 2 gets
    // ui_lmhd_dibu3, place 7 gets ui_lmhd_dibu5.
    this.imgBg.source = `ui_lmhd_dibu${hasMedal ? place + 1 : 5}`;
    // Medal and number exclude each other, and both are set on each change of data, so a row that
    // moves from place 3 to place 4 loses its medal and shows its number.
    this.imgMedal.source = hasMedal ? `ui_jj_pmicon_${place}` : '';
    this.lbPlace.visible = !hasMedal;
    this.lbPlace.text = place;
    this.head.SetHeadInfo(sex);
    this.lbName.text = name;
    this.lbSouls.text = CommonUtils.overLength(count);
  }
}

const own = { look: 'heading', size: 22, ...word } as const;
const caption = { look: 'note', ...word } as const;

/**
 * Six rows take 6 × 92 + 5 × 6 = 582 of the 600 in height, so a seventh already needs scrolling.
 * whenEmpty supplies the text for a ranking without entries.
 */
const RedCliffRankSkin = popupSkin(
  'RedCliffRankSkin',
  { title: '排行榜', width: 644, gap: 14 },
  scroller({ width, height: 600 }, list('list', { itemRenderer: RedCliffRankItem, gap: 6, whenEmpty: '暂无排名' })),
  panel(
    { width, height: 66 },
    label({ text: '我的排名', x: 18, ...caption }),
    label('lbOwn', { x: 104, ...own }),
    label({ text: '当前兽魂', x: 216, ...caption }),
    label('lbSouls', { x: 302, ...own }),
    label({ text: '历史最高', x: 404, ...caption }),
    label('lbMost', { x: 490, ...own }),
  ),
  button('btnClose', { label: '关闭', skinName: 'BlueButtonSkin', minWidth: 200 }),
);

/** Who has won the most souls at the red cliff. */
export class RedCliffRankPanel extends skinned(PopupView, RedCliffRankSkin) {
  override OnOpen(): void {
    super.OnOpen();
    // A new request goes out at each opening. Until ranks has an entry for this type,
    // UpdateContent returns early and the labels below the list stay unwritten too, although their
    // souls come from another model.
    GG.RankingModel.sendRank(RankingModel.RANK_TYPE_REDC);
    this.AddClick(this.btnClose, this.CloseSelf);
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const ranking = GG.RankingModel.ranks.get(RankingModel.RANK_TYPE_REDC);
    if (!ranking) return;
    // A selfRank of 0 or none means that the player is not on the list.
    this.lbOwn.text = ranking.selfRank ? String(ranking.selfRank) : '未上榜';
    this.lbSouls.text = GG.RedCliffModel.currentMonsterSoul;
    this.lbMost.text = GG.RedCliffModel.historyMaxMonsterSoul;
    // A ranking without datas becomes an empty list, which clears rows shown before.
    this.list.dataProvider = ranking.datas ?? [];
  }
}
