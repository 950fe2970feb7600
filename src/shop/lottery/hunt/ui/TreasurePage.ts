/*
 * Runs the page of one treasure hunt: the tokens owned, the prices of one and ten draws, and the
 * way to the next reward. Config and model are read through getters keyed by treasureType, so that
 * field has to be set before OnOpen uses it for the background and the content. OnOpen wires the
 * clicks and hands UpdateContent to follow. A click goes through _hunt, which decides whether the
 * draw is free or has to pass the cost check, and then to the inherited draw. Subclasses bring the
 * skin and can override the hooks for entitlement and the closing text.
 */
import { Checker, type Cost } from '../../../../core/checks/Checker';
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { ownedOf } from '../../../../core/money/ownedOf';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import type { Button } from '../../../../engine/ui/Button';
import type { Group } from '../../../../engine/ui/Group';
import type { Image } from '../../../../engine/ui/Image';
import type { Label } from '../../../../engine/ui/Label';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar';
import { type DrawResult, HuntPage } from '../../../../shared/trade/HuntPage';
import type { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import type { PriceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { NewTreasureType } from '../../../constants/NewTreasureType';
import type { LuckStageRow, TreasureRow } from '../../../tables';
import { type HuntProgress, huntPrice, huntProgress } from '../huntRules';

const green = 0x58bc58;

/** Base of the treasure hunts' pages: what a draw costs, and the reward for many of them. */
export abstract class TreasurePage extends HuntPage {
  /**
   * These parts come from the subclass's skin, under the same names. `declare` gives them a type
   * without creating a class field, which could otherwise overwrite a part with undefined.
   */
  declare readonly imgBg: Image;
  declare readonly priceIcon: PriceIcon;
  declare readonly labProbability: Label;
  declare readonly labCurCount: Label;
  declare readonly bar: ProgressBar;
  declare readonly gpItem: Group;
  declare readonly item: ItemBase;
  declare readonly price1: PriceIcon;
  declare readonly price2: PriceIcon;
  declare readonly labFree: Label;
  declare readonly btn1: Button;
  declare readonly btn2: Button;
  declare readonly effectGp: Group;

  /** The kind of hunt; its tab says so. */
  treasureType = 0;

  override OnOpen(): void {
    super.OnOpen();
    UIHelper.SetLinkStyleLabel(this.labProbability, '概率预览');
    this.AddClick(this.labProbability, () => GG.ViewManager.open('ComTreasureProbabilityWin', this.treasureType));
    this.AddClick(this.btn1, () => this._hunt(1));
    this.AddClick(this.btn2, () => this._hunt(10));
    // Depends on the kind of hunt alone, so it is set once on opening and not with each update of
    // the content.
    this.imgBg.source = this.row.picture ?? '';
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const { progress, isFree } = this;
    const { stage, done, length, reward } = progress;
    this.bar.maximum = length;
    // The count may run past the goal, so only the bar is capped: 12 draws of 10 fill it, while
    // its text still reads 12/10.
    this.bar.value = Math.min(length, done);
    this.bar.labelFunction = () => `${done}/${length}`;
    this.item.data = reward;
    this.item.IsShowRedPoint(progress.canTake);
    // Once the goal is passed this number is zero or negative, but the text is then not used.
    const more = `再召唤${StringUtils.addColor(length - done, green)}次领取奖励`;
    // With 7 of 10 draws the text asks for 3 more. From 10 on, a stage other than 0 asks the
    // player to take the reward, and stage 0 leads to the last word.
    const text = done < length ? more : stage ? '请领取幸运大奖' : this.lastWord;
    this.labCurCount.textFlow = TextFlowMaker.generateTextFlow(text);
    this.labFree.visible = isFree;
    this._showTokens();
    for (const [icon, draws] of [[this.price1, 1] as const, [this.price2, 10] as const]) {
      const cost = this.costOf(draws);
      // A price is hidden when the hunt has none for that number of draws. The single price also
      // gives way to labFree while that draw is free; the price of ten stays, since a free draw
      // never covers it.
      icon.visible = cost !== undefined && !(isFree && draws === 1);
      if (cost) icon.setCost(cost);
    }
    UIHelper.ShowRedPoint(this.btn1, GG.TreasureHuntModel.IsShowRp(this.treasureType));
    UIHelper.ShowRedPoint(this.btn2, GG.TreasureHuntModel.CheckTreasureItemRp(this.treasureType, 10));
  }

  protected get row(): TreasureRow {
    return GG.Config.LuckTypeConfig?.[this.treasureType] ?? {};
  }

  /** What can be drawn at present. */
  protected get pool(): LuckStageRow {
    // Goes in two steps: the model names the stage type that the hunt is in, and that number picks
    // the row. A missing table or row gives an empty object, so readers must expect absent fields.
    return GG.Config.LuckStageConfig?.[GG.TreasureHuntModel.GetStageType(this.treasureType)] ?? {};
  }

  protected get isFree(): boolean {
    return GG.TreasureHuntModel.GetIsFree(this.treasureType);
  }

  /** Hook: whether the player may have what he has reached. */
  protected get isEntitled(): boolean {
    return true;
  }

  /** Hook: what stands over the bar when every reward was reached and none waits. */
  protected get lastWord(): string {
    return '奖励已全部领取';
  }

  protected get progress(): HuntProgress {
    // The table has a column for each kind of hunt, so type 3 reads comreward3. The cast only
    // satisfies the compiler; a type without a column gets an empty list of stages.
    const stages = GG.Config.LuckBaseConfig?.[`comreward${this.treasureType as NewTreasureType}`] ?? [];
    return huntProgress(stages, GG.TreasureHuntModel.GetTreasureInfo(this.treasureType), this.isEntitled);
  }

  protected takeReward(): void {
    // The stage is worked out at the moment of the call, so the request names the one that the
    // model's present info leads to.
    GG.TreasureHuntModel.SendGetTreaReward(this.treasureType, this.progress.stage);
  }

  protected override isForPage(type: number): boolean {
    return type === this.treasureType;
  }

  protected override flash(): void {
    UIHelper.PlayEff(this.effectGp, 'eff_ui_tanbao_lingqu03', 2);
  }

  protected override showResult({ rewards }: DrawResult): void {
    GG.UserTips.showGetRewardTips(rewards);
  }

  protected costOf(draws: number): Cost | undefined {
    const { TreasureHuntModel: hunts } = GG;
    // Until the server's info is there, the player is priced as one without the privilege.
    const isPrivileged = hunts.GetTreasureInfo(this.treasureType)?.prioritystatus ?? false;
    return huntPrice(this.row, draws, {
      hasTokens: hunts.CheckTreasureItemRp(this.treasureType, draws),
      isPrivileged,
    });
  }

  private _showTokens(): void {
    const { drawcost } = this.row;
    // A hunt without a draw cost hides the counter instead of showing a balance of nothing.
    this.priceIcon.visible = drawcost !== undefined;
    if (!drawcost) return;
    this.priceIcon.type = drawcost.id;
    this.priceIcon.price = CommonUtils.overLength(ownedOf(drawcost.type, drawcost.id));
  }

  private _hunt(draws: number): void {
    // Clicks during a running draw are dropped, so a second request cannot start from here before
    // the first is over.
    if (this.isDrawing) return;
    // Only a single draw can be free. With a free draw at hand, the button for ten still goes
    // through the cost check.
    const isFree = draws === 1 && this.isFree;
    if (isFree || Checker.Data(this.costOf(draws))) this.draw(this.treasureType, draws);
  }
}
