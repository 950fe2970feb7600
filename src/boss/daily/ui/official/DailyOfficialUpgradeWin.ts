import { Checker } from '../../../../core/checks/Checker';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { button } from '../../../../engine/ui/Button';
import { column, row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { away } from '../../../../ui/framework/skinParts';
import { GeneralAttributeUp2 } from '../../../../ui/widgets/attr/GeneralAttributeUp';
import { powerLabel } from '../../../../ui/widgets/attr/PowerLabel';
import { reuseLines } from '../../../../ui/widgets/attr/reuseLines';
import { consumeLabel } from '../../../../ui/widgets/price/ConsumeLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { hasPointsForNext, ranksNow, showRank } from './rank';

const emblem = { width: 200, height: 200 } as const;
const title = { width: 180, height: 46 } as const;

const DailyOfficialUpgradeSkin = popupSkin(
  'DailyOfficialUpgradeSkin',
  { title: '官职晋升', gap: 18 },
  powerLabel('powerLabel'),
  // Centred, whether both are there or one.
  row(
    { gap: 22, align: 'center' },
    column({ gap: 8, align: 'center' }, image('imgShow', emblem), image('imgName', title)),
    image('imgArrow', { source: 'ui_tyzy_jiantou', width: 44, height: 44 }),
    column('nextGroup', { gap: 8, align: 'center' }, image('imgNextShow', emblem), image('imgNextName', title)),
  ),
  column('attrList', { gap: 0 }),
  consumeLabel('cost', { mIsImg: true }),
  button('btnUp', { label: '晋 升', width: 220 }),
  label('labTop', { text: '已达最高官职', look: 'heading', ...away }),
);

/** What the next office gives, and what it costs. */
export class DailyOfficialUpgradeWin extends skinned(PopupView, DailyOfficialUpgradeSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.Position_SHOWUPGRADE, this._celebrate);
    this.AddClick(this.btnUp, this._rise);
    this.follow(this._show);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnUp };
  }

  private _show(): void {
    const { rank, next } = ranksNow();
    this.powerLabel.text = GG.UserPosition.GetPower();
    showRank(this.imgShow, this.imgName, rank);
    this._showAttributes();
    for (const part of [this.nextGroup, this.imgArrow, this.btnUp, this.cost]) UIHelper.SetVisible(part, Boolean(next));
    UIHelper.SetVisible(this.labTop, !next);
    if (!next) return;
    this.cost.SetCost(rank?.cost?.[0]);
    showRank(this.imgNextShow, this.imgNextName, next);
  }

  /** Attributes that the next rank lacks are shown as gains, too. */
  private _showAttributes(): void {
    const { rank, next } = ranksNow();
    const [now = [], then = []] = [rank?.attrpower, next?.attrpower];
    const count = Math.max(now.length, then.length);
    reuseLines(this.attrList, count, GeneralAttributeUp2).forEach((line, at) => {
      line.data = then[at] ? { curAttr: now[at], nextAttr: then[at] } : { nextAttr: now[at] };
    });
  }

  private _rise(): void {
    if (hasPointsForNext() && Checker.Datas(ranksNow().rank?.cost, true, true)) GG.UserPosition.SendUpgrade();
  }

  private _celebrate(): void {
    GG.ViewManager.open('DailyOfficialShowUpWin');
    this.CloseSelf();
  }
}
