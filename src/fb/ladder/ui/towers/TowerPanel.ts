/*
 * The common page of the towers: it shows the current floor with its enemies, the ranking and the
 * next milestone, and starts battles by a tap or by the automatic chain. A subclass supplies
 * `tower`, from which the model and the names of the reward windows are taken. OnOpen requests
 * data, arms the chain from model.auto and calls _goOn, which TOWER_CURID repeats when the floor
 * changes. _show redraws everything from the model.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { mayFight } from '../../../../fight/mayFight';
import { armChain } from '../../../../shared/dungeons/dungeonFights';
import { pageGround } from '../../../../shared/dungeons/pageGround';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { Color } from '../../../../ui/widgets/Color';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { autoDoCheckBox } from '../../../../ui/widgets/timing/AutoDoCheckBox';
import type { TowerModel } from '../../TowerModel';
import { fbSpecAttrCom } from '../FbSpecAttrCom';
import { GeneralShowRender } from './GeneralShowRender';
import { towerRankCom } from './TowerRankCom';
import type { Tower } from './towers';

const line = { wordWrap: false } as const;
const floor = { look: 'outlined', horizontalCenter: 0, ...line } as const;

/**
 * Some parts share a place and are switched by the code below: imgAllPassed with gpChallenge, and
 * imgCanGet with lbAhead. btnTrial starts hidden, so a tower without a trial has nothing to do for
 * it.
 */
const BookTowerSkin = pageSkin(
  'BookTowerSkin',
  ...inMiddle(
    200,
    800,
    pageGround('ui_ttt_bg'),
    label('lbAbove', { ...floor, y: 286 }),
    label('lbFloor', { ...floor, size: 34, y: 406 }),
    rowList('enemies', { itemRenderer: GeneralShowRender, gap: 0, horizontalCenter: 0, y: 482 }),
    label('lbBelow', { ...floor, y: 738 }),
    image('imgPassed', { source: 'ui_ttt_ytg', x: 470, y: 724, width: 116, height: 60 }),
    towerRankCom('ranks', { x: 12, y: 8 }),
    panel(
      'milestone',
      { x: 424, y: 8, width: 284, height: 188, touchEnabled: true, touchChildren: false },
      label({ text: '里程碑奖励', look: 'heading', horizontalCenter: 0, y: 10, ...line }),
      itemBaseNotName('milestoneReward', { horizontalCenter: 0, y: 46 }),
      image('imgCanGet', { source: 'ui_ttt_klq', horizontalCenter: 0, y: 142, width: 116, height: 36 }),
      label('lbAhead', { horizontalCenter: 0, y: 148, ...line }),
    ),
    entryButton('btnRankAward', { icon: 'ui_ttt_phjl', label: '排行奖励', x: 20, y: 210 }),
    entryButton('btnTrial', { icon: 'ui_ttt_dsty', label: '遁书体验', x: 612, y: 210, visible: false }),
    panel(
      { x: 12, y: 806, width: 696, height: 254 },
      label('lbBest', { look: 'heading', x: 24, y: 18, ...line }),
      label('lbPower', { look: 'heading', right: 24, y: 18, ...line }),
      fbSpecAttrCom('special', { horizontalCenter: 0, y: 56 }),
      label({ text: '通关奖励', look: 'note', x: 40, y: 118, ...line }),
      itemBaseNotName('reward', { x: 36, y: 144 }),
      image('imgAllPassed', { source: 'ui_ttt_qbtg', horizontalCenter: 40, y: 140, width: 180, height: 90 }),
      group(
        'gpChallenge',
        { x: 160, width: 500, y: 116, height: 130 },
        button('btnChallenge', { label: '挑战', horizontalCenter: 0, y: 10, width: 240, height: 72 }),
        autoDoCheckBox('auto', { horizontalCenter: 0, y: 88 }),
      ),
    ),
  ),
);

/** A tower: the floor that comes next, who holds it, and what waits above. */
export abstract class TowerPanel extends skinned(BaseView, BookTowerSkin) {
  static override SCREEN_FULL = true;

  /**
   * Set by the subclass after the base constructor has run, so it must not be read during
   * construction.
   */
  protected abstract readonly tower: Tower;

  /**
   * A getter and not a field, because `tower` is not yet set when the fields of this class are
   * initialised.
   */
  protected get model(): TowerModel {
    return this.tower.model();
  }

  override OnOpen(): void {
    const { model, tower } = this;
    // The floor is requested only while no enemies are known, but the ranking at every opening.
    if (!model.enemyIds.length) model.reqTowerInfo();
    model.reqRank();
    // The tap is guarded by mayFight; the chain below calls _challenge without it.
    this.AddClick(this.btnChallenge, () => mayFight() && this._challenge());
    this.AddClick(this.milestone, () => GG.ViewManager.open(tower.rewards));
    this.AddClick(this.btnRankAward, () => GG.ViewManager.open(tower.rankRewards));
    this.observe(MessageDef.TOWER_CURID, this._goOn);
    // isOn is worked out once, here, and a tower that is passed entirely never starts with the
    // chain on. The stop callback clears model.auto, so the next opening does not arm it again.
    armChain(this.auto, {
      kind: model.names.kind,
      isOn: model.auto && !model.isAllPass,
      challenge: () => this._challenge(),
      stop: () => {
        model.auto = false;
      },
    });
    // TOWER_CURID reports later changes, so the present state is handled once by hand, after
    // arming.
    this._goOn();
    this.follow(this._show);
  }

  override OnClose(): void {
    this.auto.Stop();
  }

  private _challenge(): void {
    this.model.sendChallenge();
    // A battle started by hand also turns the chain on for the next opening of the page, until it
    // is stopped or all floors are passed.
    this.model.auto = true;
  }

  private _goOn(): void {
    // With all floors passed there is no next battle, so the check box is closed.
    if (this.model.isAllPass) this.auto.CloseAuto();
    else this.auto.CheckAuto();
  }

  private _show(): void {
    const { model } = this;
    this.ranks.onUpdate(this.tower);
    this.lbBest.text = `最高通关：${model.historyMaxId}关`;
    this._showFloors();
    this._showMilestone();
    this.enemies.dataProvider = model.enemyIds;
    this.lbPower.text = `敌方战力：${model.enemyPower}`;
    this.special.SetInfo(model.getSpecAttr());
  }

  private _showFloors(): void {
    const { curId, historyMaxId, floors, isAllPass } = this.model;
    // On floor 1 nothing lies below, so that label is blank and the passed mark is hidden.
    const isFirst = curId <= 1;
    this.lbFloor.text = `第${curId}层`;
    this.lbBelow.text = isFirst ? '' : `第${curId - 1}层`;
    // With curId 5 this reads 第6层 if that floor has a row, and is blank at the top. On the first
    // floor 第2层 is shown without looking for a row.
    this.lbAbove.text = isFirst || floors[curId + 1] ? `第${curId + 1}层` : '';
    this.imgPassed.visible = !isFirst;
    const row = floors[curId];
    // A floor above the best result gives Award1, one already passed gives Award2: with
    // historyMaxId 12, floor 13 uses Award1 and floor 8 uses Award2. The first item of the award
    // is shown.
    this.reward.data = (curId > historyMaxId ? row?.Award1 : row?.Award2)?.[0];
    this.imgAllPassed.visible = isAllPass;
    this.gpChallenge.visible = !isAllPass;
  }

  private _showMilestone(): void {
    const { model } = this;
    // Without a next milestone this is 0, and a missing row leaves the reward without data.
    const next = model.getNextId() ?? 0;
    // The panel disappears once every milestone reward has been taken.
    this.milestone.visible = !model.checkAllGet();
    this.milestoneReward.data = model.floors[next]?.Award3?.[0];
    // At the top floor `curId` cannot rise further, so its own state counts.
    const isReached = model.curId > next || model.isAllPass;
    // The mark and the distance lie in the same place, so exactly one of them is visible.
    this.imgCanGet.visible = isReached;
    this.lbAhead.visible = !isReached;
    // The milestone floor itself must be passed too, hence + 1: from floor 8 to milestone 10 there
    // are 3 to go, namely 8, 9 and 10. Once floor 11 is reached the sum would be 0, but the label
    // is hidden by then.
    this.lbAhead.textFlow = [
      { text: '还差 ' },
      { text: String(next - model.curId + 1), style: { color: Color.RedColor } },
      { text: ' 关' },
    ];
  }
}
