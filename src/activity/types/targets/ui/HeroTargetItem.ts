/*
 * A row of the hero targets popup, with a reward, a text that includes the current progress, and
 * one of several marks at the right. The whole row is the button: a tap either claims the reward
 * or guides the player to a window. Activity and progress are looked up both when drawing and when
 * tapped, so a tap goes by the progress of that moment.
 */
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { TargetRow } from '../ActivityType74Data';
import { findHeroTargets, heroTargets } from '../heroTargets';

/**
 * The background takes touches over the whole row, while `btnTake` takes none: it only shows that
 * there is something to claim, and the row's own click does the work.
 */
const HeroTargetItemSkin = skin(
  'HeroTargetItemSkin',
  { width: 596, height: 116 },
  image('imgBg', { source: pictures.row, ...whole, touchEnabled: true }),
  itemBaseNotName('reward', { x: 16, y: 10 }),
  label('lbText', { look: 'heading', size: 24, x: 130, verticalCenter: 0, maxWidth: 290 }),
  image('imgWay', { source: 'ui_wjmb_mb', width: 116, height: 48, right: 26, verticalCenter: 0 }),
  image('imgTaken', { source: 'ui_wjmb_gou', width: 60, height: 60, right: 54, verticalCenter: 0 }),
  dottedButton('btnTake', { label: '领取', width: 148, right: 14, verticalCenter: 0, touchEnabled: false }),
);

/** One of the targets. A tap takes its reward, or leads to where the player comes further. */
export class HeroTargetItem extends skinned(ItemRenderer<TargetRow>, HeroTargetItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, this._act);
  }

  protected override dataChanged(): void {
    const activity = findHeroTargets();
    // Without the activity the row is left as it was, since progress can't be told.
    if (!this.data || !activity) return;
    const { id, dec, rewardshow, reward } = this.data;
    const isReached = activity.GetRecordByIndex(id);
    const isTaken = activity.isGetReward(id);
    // `rewardshow` decides what is pictured; if it is empty, the first item of the actual reward
    // stands in. `reward` is the row's data here, whereas `this.reward` is the item on the skin.
    const [shown = reward[0]] = rewardshow;
    this.reward.visible = shown !== undefined;
    if (shown) this.reward.data = shown;
    // `replace` with a string changes only the first `%a`. For a value of 3, "%a/5" becomes "3/5"
    // before the markup is parsed.
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(dec.replace('%a', String(activity.GetCurValue(id))));
    // An unreached target shows the way, a reached one the button, until its reward is claimed and
    // the tick takes the button's place.
    this.imgWay.visible = !isReached;
    this.imgTaken.visible = isTaken;
    this.btnTake.visible = isReached && !isTaken;
    UIHelper.ShowRedPoint(this.btnTake, this.btnTake.visible);
  }

  /**
   * Progress alone decides between claiming and guiding. The target's id is also the reward number
   * that is sent.
   */
  private _act(): void {
    const { id, faceid } = this.data;
    if (findHeroTargets()?.GetRecordByIndex(id)) GG.NewActivityModel.SendReward(heroTargets.activity, id);
    else GG.ViewManager.Guide(faceid);
  }
}
