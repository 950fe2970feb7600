/*
 * Draws one difficulty of a dungeon and starts its use. Row data arrives in dataChanged, OnUpdate
 * turns it and the state of the models into visible controls, and a tap goes through _tapped to
 * useDifficulty. What is drawn is only as fresh as the last update, so _tapped asks the models
 * again before anything is sent. The skin comes from the subclass, which has to include the
 * controls that useControls builds.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { type Button, button } from '../../../../engine/ui/Button';
import { type Group, group } from '../../../../engine/ui/Group';
import type { Image } from '../../../../engine/ui/Image';
import type { Label } from '../../../../engine/ui/Label';
import type { List } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import type { Props } from '../../../../engine/ui/skin';
import { isFighting } from '../../../../shared/dungeons/dungeonFights';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { type PriceIcon, priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { FbUse } from '../../MaterialFbModel';
import type { MaterialFbRow } from '../../tables';
import { useDifficulty } from './useDifficulty';

/**
 * Both labels share this place, and the price stands there too. OnUpdate shows at most one of the
 * three.
 */
const line = { horizontalCenter: 0, top: 8, wordWrap: false } as const;
const below = { ...whole, top: 48 } as const;

/** What every difficulty has: its button, and above it the price of the next use or the power that it asks for. */
export const useControls = (place: Props<Group>) =>
  group(
    { width: 190, height: 112, ...place },
    priceIcon('price', { horizontalCenter: 0, top: 0 }),
    label('lbFree', { text: '免费', look: 'heading', size: 22, ...line }),
    label('lbPower', { look: 'note', ...line }),
    button('btnChallenge', { label: '挑战', ...below }),
    button('btnSweep', { label: '扫荡', skinName: 'BlueButtonSkin', ...below }),
  );

/** One difficulty of a dungeon. Once it was passed it can only be swept. */
export class DifficultyItem extends ItemRenderer<MaterialFbRow | undefined> {
  /**
   * Parts of the skin, found by name, so a subclass's skin must use exactly these names. With
   * declare no field is created that could hide them behind undefined.
   */
  declare readonly Difficult: Image;
  declare readonly list: List;
  declare readonly price: PriceIcon;
  declare readonly lbFree: Label;
  declare readonly lbPower: Label;
  declare readonly btnChallenge: Button;
  declare readonly btnSweep: Button;

  /** What the tutorial points at. */
  get useButton(): Button {
    return this.btnSweep.visible ? this.btnSweep : this.btnChallenge;
  }

  /** Whether players who are too weak see the button too, in grey. */
  protected get alwaysOffers(): boolean {
    return false;
  }

  protected override dataChanged(): void {
    // A renderer without data keeps what it showed before.
    if (this.data) this.OnUpdate(this.data);
  }

  protected override addEvents(): void {
    this.AddClick(this.btnChallenge, () => this._tapped(FbUse.Challenge));
    this.AddClick(this.btnSweep, () => this._tapped(FbUse.Sweep));
  }

  protected OnUpdate(row: MaterialFbRow): void {
    const model = GG.MaterialFbModel;
    const { type: fbid, index, power, icon, dailyAward } = row;
    const isPassed = model.isFirstPass(fbid, index);
    const isStrong = GG.actorModel.power >= power;
    this.Difficult.source = icon;
    this.list.dataProvider = dailyAward;
    this.btnSweep.visible = isPassed;
    // A passed difficulty offers the sweep instead, so the two buttons, which share one place, are
    // never visible together.
    this.btnChallenge.visible = !isPassed && (isStrong || this.alwaysOffers);
    UIHelper.SetGrayFilter(this.btnChallenge, !isStrong || !model.isOpen(fbid) || !model.isNext(row));
    this.lbPower.visible = !isPassed && !isStrong;
    this.lbPower.text = `需战力${CommonUtils.overLength(power)}`;
    const hasTries = model.getMaterialCount(fbid) > 0;
    // A price appears only where a use is possible: with tries left, on a passed row, or on the
    // next one if the player is strong enough. A strong player who has skipped a difficulty sees
    // none.
    const cost = hasTries && (isPassed || (isStrong && model.isNext(row))) ? model.nextCost(fbid) : undefined;
    this.price.visible = cost !== undefined;
    if (cost) this.price.setCost(cost);
    // Only sweeps are marked as free; a first challenge without a price shows nothing above its
    // button.
    this.lbFree.visible = hasTries && isPassed && !cost;
  }

  private _tapped(use: FbUse): void {
    const row = this.data;
    // isFighting tells the player about the running battle itself, so no further message is needed
    // here.
    if (!row || isFighting()) return;
    const isChallenge = use === FbUse.Challenge;
    // The first reason that applies is the one told: with 0 tries a weak player hears about the
    // tries, not about power. Power and order matter to challenges only.
    if (GG.MaterialFbModel.getMaterialCount(row.type) < 1) GG.UserTips.ErrorTip('挑战次数不足');
    else if (isChallenge && GG.actorModel.power < row.power) GG.UserTips.InfoTip('战力不足');
    else if (isChallenge && !GG.MaterialFbModel.isNext(row)) GG.UserTips.InfoTip('需通关前一难度');
    else useDifficulty(row, use);
  }
}
