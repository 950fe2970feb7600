/*
 * Shows a race with its leader on top, the other reward rows below and the player's own place at
 * the bottom. Opening asks the server for the ranking and sets what does not depend on it: the
 * description and the button. `UpdateContent` then redraws the rest from the activity's data and
 * can run before a ranking is there, in which case the texts say so and no figure is shown.
 */
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType4Data } from '../ActivityType4Data';
import { RankActItem } from './RankActItem';
import { ownPlaceText, placeText, scoreText } from './rankTexts';

const line = { maxWidth: 410, wordWrap: false } as const;

const RankActSkin = activitySkin(
  'RankActSkin',
  panel(
    { x: 12, y: 310, width: 696, height: 260 },
    image({ source: 'ui_jj_pmicon_1', x: 18, y: 14, width: 56, height: 56 }),
    generalShowPanel('figure', { x: 130, y: 236 }),
    column(
      { x: 270, gap: 6, verticalCenter: 0 },
      label('lbDesc', { look: 'note', width: 410 }),
      label('lbName', { look: 'heading', ...line }),
      label('lbValue', line),
      rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 8 }),
    ),
  ),
  entryButton('btnGift', { label: '提升排名', icon: 'ui_hd_tspm', x: 616, y: 20 }),
  activityRows(RankActItem, 580, 70),
  panel(
    { x: 12, width: 696, height: 54, bottom: 8 },
    label('lbOwnPlace', { look: 'heading', x: 20, verticalCenter: 0, wordWrap: false }),
    label('lbOwnValue', { look: 'heading', right: 20, verticalCenter: 0, wordWrap: false }),
  ),
);

/** A race: who leads it, what its places are worth, and the player's own. */
export class RankActPanel extends skinned(ActivityPanel<ActivityType4Data>, RankActSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const { activity } = this;
    GG.NewActivityModel.SendRank(this._activityId);
    // The jump id is 0 when the config has none, and then there is nowhere to lead to.
    this.btnGift.visible = activity.GetGiftJumpId() > 0;
    this.AddClick(this.btnGift, () => GG.ViewManager.Guide(activity.GetGiftJumpId()));
    this.lbDesc.textFlow = TextFlowMaker.generateTextFlow(activity.GetDesc());
  }

  override OnClose(): void {
    this.figure.CleanAvatar();
  }

  override UpdateContent(): void {
    const { activity } = this;
    const rows = activity.GetConfig();
    // The row with index 1 has its reward in the top panel, so it is left out of the list below.
    // Without such a row the list shows all rows and the top panel has no rewards.
    const first = rows.find(({ index }) => index === 1);
    const [place, value] = activity.GetMyRankAndValue();
    this.showRows(rows.filter((row) => row !== first));
    this.rewards.dataProvider = first?.reward ?? [];
    this.lbName.text = activity.GetNameByRankText(activity.GetRankData(1));
    this.lbValue.textFlow = TextFlowMaker.generateTextFlow(placeText(activity, 1));
    // Place 0 means unranked and reads 未上榜 instead of a number.
    this.lbOwnPlace.textFlow = TextFlowMaker.generateTextFlow(ownPlaceText(place));
    // `scoreText` does not ask whether values are secret, so the player sees their own number even
    // where `placeText` shows `???` for the leader.
    this.lbOwnValue.textFlow = TextFlowMaker.generateTextFlow(scoreText(activity, value));
    this._showFirst();
  }

  private _showFirst(): void {
    const first = this.activity.GetRankData(1);
    const { sex = 0, skin = 0, outweapon = 0, outride = 0 } = first ?? {};
    // Without a leader the figure is cleared, or the one from an earlier update would stay.
    if (first) this.figure.SetUpdateAvatarId2(sex, skin, outweapon, 0, outride);
    else this.figure.CleanAvatar();
  }
}
