/*
 * Shows the damage ranking of one chapter's boss, with the player's own standing in a fixed row
 * below the list. Opening requests the ranking for the chapter, and _show draws whatever list the
 * model holds. The player's name, level and head come from his own model, so they show even when
 * he is not ranked; his place and damage are looked up in the list by his id.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { rankColumn as column, medalOf, rowWidth } from '../../../shared/ranks/GangBossRankItemPanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { GuildPopup } from '../GuildPopup';

/**
 * Used for the rows of the list and for the player's own row, so that both have the same size.
 */
const row = { width: rowWidth, height: 104 } as const;

const GangBossRankItemSkin = skin(
  'GangBossRankItemSkin',
  row,
  image({ source: pictures.row, ...whole }),
  label('lbPlace', { look: 'heading', size: 22, x: 22, ...column }),
  image('imgMedal', { width: 44, height: 44, x: 50, verticalCenter: 0 }),
  playerHeadItem('head', { x: 108, verticalCenter: 0 }),
  label('lbName', { look: 'heading', x: 212, y: 22, wordWrap: false }),
  label('lbLevel', { look: 'note', x: 212, y: 58, wordWrap: false }),
  label('lbDamage', { look: 'outlined', right: 24, ...column }),
);

/**
 * Taken from the model's own list, so the row's type follows any change made there.
 */
type Ranked = (typeof GG.GangModel.GangBossRankList)[number];

/** What a member has dealt to a chapter's boss. */
export class GangBossRankItem extends skinned(ItemRenderer<Ranked>, GangBossRankItemSkin) {
  protected override dataChanged(): void {
    // Fields that are undefined fall back to an empty name or 0, so no row prints "undefined".
    const { name = '', level = 0, sex = 0, damage = 0 } = this.data;
    // Places are not read from the data: they come from the order of the list, which must
    // therefore arrive sorted.
    const place = this.itemIndex + 1;
    this.lbPlace.text = String(place);
    // The medal stands beside the number and does not replace it.
    this.imgMedal.source = medalOf(place);
    this.head.SetHeadInfo(sex);
    this.lbName.text = name;
    this.lbLevel.text = `Lv.${level}`;
    this.lbDamage.text = String(CommonUtils.overLengthTwo(damage));
  }
}

const GangBossNewRankSkin = popupSkin(
  'GangBossNewRankSkin',
  { title: '排行榜', width: 648, gap: 10 },
  scroller(
    { width: rowWidth, height: 560 },
    list('list', { itemRenderer: GangBossRankItem, gap: 6, whenEmpty: '暂无排名' }),
  ),
  group(
    row,
    image({ source: pictures.rowChosen, ...whole }),
    playerHeadItem('head', { x: 20, verticalCenter: 0 }),
    label('lbName', { look: 'heading', x: 124, y: 22, wordWrap: false }),
    label('lbLevel', { look: 'note', x: 124, y: 58, wordWrap: false }),
    label('lbPlace', { look: 'heading', right: 24, y: 22, wordWrap: false }),
    label('lbNoPlace', { text: '未上榜', look: 'note', right: 24, y: 24, wordWrap: false }),
    label('lbDamage', { look: 'outlined', right: 24, y: 58, wordWrap: false }),
  ),
);

/** Who has hurt a chapter's boss how much, and the player's own place. */
export class GuildNewBossRankPanel extends skinned(GuildPopup, GangBossNewRankSkin) {
  override OnOpen(chapter = 1): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    GG.GangModel.GetGangBossRank(chapter);
    this.follow(this._show);
  }

  private _show(): void {
    // Before a ranking has come, an empty list stands in: the list shows its own text and the
    // player counts as unranked.
    const all = GG.GangModel.GangBossRankList ?? [];
    const { actorID, name, level, sex } = GG.actorModel;
    this.list.dataProvider = all;
    this.head.SetHeadInfo(sex);
    this.lbName.text = name;
    this.lbLevel.text = `Lv.${level}`;
    // A player who is not found gives -1, which becomes place 0. Found at index 2, he has place 3.
    const place = all.findIndex(({ playerid }) => playerid === actorID) + 1;
    // Goes back from place to index: place 3 reads entry 2. Place 0 reads entry -1, which does not
    // exist, so the damage is 0.
    this.lbDamage.text = String(CommonUtils.overLengthTwo(all[place - 1]?.damage ?? 0));
    this.lbPlace.text = `我的排名：${place}`;
    // Place and "未上榜" stand at the same spot, and the two conditions are exact opposites, so one
    // of them shows.
    this.lbPlace.visible = place > 0;
    this.lbNoPlace.visible = place < 1;
  }
}
