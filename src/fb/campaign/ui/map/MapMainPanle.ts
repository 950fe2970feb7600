/*
 * The world map page: the map with the player's stage, a ranking that can be folded away, and a
 * panel with the next reward for passing stages. OnOpen asks for the ranking and has map, panel
 * and ranking followed one by one. UpdateContent fills the panel from the next goal and leaves it
 * to _showReward whether a general or an item is displayed. The panel offers either claiming or
 * the way to the boss.
 */
import { compactField } from '../../../../config/compact';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { group, row } from '../../../../engine/ui/Group';
import { ProgressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { part, skinned } from '../../../../engine/ui/skin';
import { RankingModel } from '../../../../pvp/ranking/RankingModel';
import { TagType } from '../../../../redpoint/constants/TagType';
import { isGoalReached, stageGoal, wayToGoal } from '../../../../shared/dungeons/stageGoal';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { getUiEffectName } from '../../../../shared/general/generalEffects';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { createClip } from '../../../../ui/widgets/clips';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { currentChapter } from '../../chapters';
import { fbMapRankCom } from '../ranks/FBMapRankCom';
import { worldMap } from './WorldMap';

const [light, green] = [0xe8dfd5, 0x66d266];
/** Number of stages that share the name of their land. */
const stagesOfGroup = 15;
const ofMap = 2;

/**
 * Several parts share a spot and rely on the code to show one of them: the two buttons, and the
 * item with the general. gpGround has no size, as it is just an anchor for the clip added later.
 */
const MapMainSkin = pageSkin(
  'MapMainSkin',
  ...inMiddle(
    100,
    840,
    worldMap('map', { x: 10, y: 120 }),
    fbMapRankCom('rank', { x: 0, y: 8 }),
    image('imgRank', { source: 'tyzy_cbtc2', x: 284, y: 64, width: 52, height: 52, touchEnabled: true }),
    panel(
      'gpReward',
      { x: 15, y: 846, width: 690, height: 206 },
      group(
        { x: 20, y: 24, width: 140, height: 158 },
        itemBaseNotName('item', { horizontalCenter: 0, verticalCenter: 0 }),
        group(
          'gpGeneral',
          { left: 0, right: 0, top: 0, bottom: 0 },
          group('gpGround', { horizontalCenter: 0, y: 84, width: 0, height: 0, scaleX: 0.9, scaleY: 0.9 }),
          generalShowPanel('figure', { x: 70, y: 140, scaleX: 0.6, scaleY: 0.6 }),
        ),
      ),
      label('lbStage', { look: 'heading', x: 180, y: 22, wordWrap: false }),
      label('lbLand', { right: 24, y: 26, wordWrap: false }),
      part(ProgressBar)('bar', { x: 180, y: 66, width: 486, height: 24 }),
      // The count is of all stages, while the bar begins at the goal before.
      row({ gap: 12, x: 180, y: 104 }, label('lbTip', { wordWrap: false }), label('lbCount', { look: 'outlined' })),
      dottedButton('btnGet', { label: '领取奖励', x: 290, y: 136 }),
      dottedButton('btnChallenge', { label: '挑战首领', x: 290, y: 136 }),
    ),
  ),
);

/** How far the player has come in the world, and what waits for him on the way. */
export class MapMainPanle extends skinned(BaseView, MapMainSkin) {
  static override NAME = '地图';
  static override TITLE = '地图';
  static override ICON = 'dt_sjdt';

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The bar counts from the goal before and lbCount from the first stage, so numbers on the bar
    // would seem to disagree.
    this.bar.labelDisplay!.visible = false;
  }

  override OnOpen(): void {
    // Sent at each opening, so the ranking is asked for anew.
    GG.RankingModel.sendRank(RankingModel.RANK_TYPE_FB);
    // Ties the red point on the claim button to the tag for stage rewards.
    this.registerTag(TagType.FBStageReward, this.btnGet.redPoint);
    this.AddClick(this.btnGet, this._claim);
    this.AddClick(this.btnChallenge, () => GG.ViewManager.open('fightBossInfoView'));
    this.AddClick(this.imgRank, this._switchRank);
    for (const show of [this._showMap, this.UpdateContent]) this.follow(show);
    this.follow(() => this.rank.onUpdate(ofMap));
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnGet, 2: this.btnChallenge };
  }

  override OnClose(): void {
    // _showReward adds a clip only to empty ground, so clearing it here lets the next opening
    // choose one by the quality of the general shown then.
    this.gpGround.removeChildren();
  }

  /** The ranking stands at the edge of the screen, however wide that is. */
  override resetSize(): void {
    // The base class goes first, so that the x read below is the one it leaves behind.
    super.resetSize();
    // Undoes the page's own offset: a page at x 40 puts the ranking at -40, which is the left edge
    // of its parent. The fold button is then set against the ranking's right side, replacing the x
    // from the skin.
    this.rank.x = -this.x;
    this.imgRank.x = this.rank.x + this.rank.width;
  }

  private _showMap(): void {
    // Without a row for the chapter, map 1 is shown.
    this.map.Show(GG.Config.WorldmapConfig?.[currentChapter()]?.statefid ?? 1, GG.UserFb.guanqiaID);
  }

  UpdateContent(): void {
    const { ChaptersConfig, ChaptersConfig_keys } = GG.Config;
    const stage = GG.UserFb.guanqiaID;
    const land = compactField(ChaptersConfig, ChaptersConfig_keys, stage, 'desc');
    const goal = stageGoal();
    // The panel needs both a goal and a land. If either is missing it is hidden, and the return
    // keeps the lines below from reading fields that aren't there.
    this.gpReward.visible = goal !== undefined && land !== undefined;
    if (!goal || land === undefined) return;
    const { condition, reward, showID = 0 } = goal;
    this.lbStage.text = `第${stage}关 `;
    // Stages are numbered from 1 to 15 within a land. Stage 31 gives 1, and stage 45 gives a
    // remainder of 0, which the fallback turns into 15.
    this.lbLand.text = `${land}-${stage % stagesOfGroup || stagesOfGroup}`;
    const name = GG.GetItem(reward[0]?.id ?? 0)?.name;
    const tip = StringUtils.addColor(`通关${condition}关即可领取`, light) + StringUtils.addColor(name, green);
    this.lbTip.textFlow = TextFlowMaker.generateTextFlow(tip);
    const { passed, all } = wayToGoal(goal);
    this.bar.maximum = all;
    this.bar.value = passed;
    // The stage being fought isn't passed yet, so stage 44 with a goal of 50 reads 43/50.
    this.lbCount.text = `${stage - 1}/${condition}`;
    // Must come before the next line, which asks gpGeneral whether the item is needed at all.
    this._showReward(showID);
    if (!this.gpGeneral.visible) this.item.data = reward[0];
    // Opposite conditions, so exactly one of the two buttons on this spot is visible.
    UIHelper.SetVisible(this.btnGet, isGoalReached(goal));
    UIHelper.SetVisible(this.btnChallenge, !isGoalReached(goal));
  }

  /** A general who waits stands there himself, on shining ground. */
  private _showReward(id: number): void {
    // Finding a quality is the test for a general. A goal without showID is looked up as 0, and an
    // id without a row shows the item instead.
    const quality = GG.Config.petBiographyConfig[id]?.quality;
    this.gpGeneral.visible = quality !== undefined;
    this.item.visible = quality === undefined;
    if (quality === undefined) return;
    this.figure.SetUpdateGeneralId(id);
    // UpdateContent can run many times during one visit; without this test each run would lay
    // another looping clip on the ground.
    if (!this.gpGround.numChildren) {
      this.gpGround.addChild(createClip()).loadUIEftLoop(getUiEffectName(quality, 'dicheng'));
    }
  }

  private _claim(): void {
    // Tested again at the tap, as the button shows the state of the last update.
    if (isGoalReached()) GG.UserFb.getStageReward(GG.UserFb.stageTargetId);
    else GG.UserTips.InfoTip('未达到条件');
  }

  private _switchRank(): void {
    // The button is a sibling of the ranking and not a part of it, so it stays on screen to bring
    // the ranking back. Its picture is chosen after the switch and so matches the new state.
    this.rank.visible = !this.rank.visible;
    this.imgRank.source = this.rank.visible ? 'tyzy_cbtc2' : 'tyzy_cbtc1';
  }
}
