/*
 * Shows the ranking of the war: three stands with heads and medals, a scrolling list and the
 * player's own row. OnOpen asks the model for the ranking and hands _showRanking to follow.
 * _showRanking sorts the model's list and fills the stands and the rows from it, and _showOwn
 * looks up the player in the same sorted list.
 */
import { GG } from '../../../core/registry/GG';
import { column, group, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { type SkinNode, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { popupSkin } from '../../../ui/framework/PopupView';
import { GuildPopup } from '../../ui/GuildPopup';
import { LMWarRankItem, lmWarRankItem, width } from './LMWarRankItem';

const name = { width: 180, textAlign: 'center', wordWrap: false } as const;

/** A head with its medal, and its name beneath. */
const stand = <H extends SkinNode, N extends SkinNode>(place: number, head: H, name: N) =>
  column(
    { align: 'center', gap: 6 },
    group(
      { width: 96, height: 96 },
      head,
      image({ source: `ui_jj_pmicon_${place}`, width: 44, height: 44, x: -10, y: -10 }),
    ),
    name,
  );

/**
 * The first place stands in the middle, between the second and the third. The arrays in
 * _showRanking go by rank instead, not by this order on screen.
 */
const LMWarRankSkin = popupSkin(
  'LMWarRankSkin',
  { title: '排行榜', width: width + 64, gap: 12 },
  row(
    { gap: 12 },
    stand(2, playerHeadItem('secondHead'), label('secondName', name)),
    stand(1, playerHeadItem('firstHead'), label('firstName', name)),
    stand(3, playerHeadItem('thridHead'), label('thridName', name)),
  ),
  scroller(
    { width, height: 480 },
    list('rankList', { itemRenderer: LMWarRankItem, gap: 4, whenEmpty: '尚无人获得战绩' }),
  ),
  lmWarRankItem('myInfo'),
);

/** The players of the war by their score, and the player himself beneath them. */
export class LMWarRank extends skinned(GuildPopup, LMWarRankSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.myInfo.background.source = pictures.rowChosen;
  }

  override OnOpen(): void {
    super.OnOpen();
    GG.GuildWarModel.GetRankList();
    this.follow(this._showRanking);
  }

  private _showRanking(): void {
    const { rankInfoList: ranking } = GG.GuildWarModel;
    // Sorts the model's own array in place, highest score first, a missing score counting as 0.
    // _showOwn reads that array again from the model and takes the rank from it, so the sort has
    // to come before it.
    ranking.sort((one, other) => (other.winscore ?? 0) - (one.winscore ?? 0));
    const heads = [this.firstHead, this.secondHead, this.thridHead];
    const names = [this.firstName, this.secondName, this.thridName];
    // With two players ranked, places 0 and 1 are filled. Place 2 hides its head and medal and
    // gets no name, which also clears what an earlier ranking left there.
    for (const [at, head] of heads.entries()) {
      // With its medal.
      head.parent!.visible = at < ranking.length;
      head.SetHeadInfo(ranking[at]?.sex ?? 0);
      names[at]!.text = ranking[at]?.name;
    }
    this._showOwn();
    this.rankList.dataProvider = ranking;
  }

  private _showOwn(): void {
    const { actorID, name, level } = GG.actorModel;
    const { rankInfoList: ranking } = GG.GuildWarModel;
    const at = ranking.findIndex(({ playerid }) => playerid === actorID);
    // A player who isn't ranked gives at -1, so the empty object stands in and both numbers stay
    // undefined.
    const { winstar, winscore } = ranking[at] ?? {};
    // Turns the place into a rank: place 0 is rank 1, and a player not found gets rank 0. Name and
    // level come from the actor, so the row has them even without a ranking.
    this.myInfo.show({ name, level, winstar, winscore }, at + 1);
    this.myInfo.playerHead.SetMyHeadInfo();
  }
}
