import { GG } from '../../../core/registry/GG';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewHandbookTypeInfo } from '../NewHandbookTypeInfo';

const shown = { visible: true, includeInLayout: true } as const;

const NewHandbookSuitSkin = popupSkin(
  'NewHandbookSuitSkin',
  { title: '风物志加成' },
  label('labLevel', { look: 'title' }),
  label('labStars', { look: 'heading' }),
  row(
    { gap: 24, align: 'center' },
    column('current', { gap: 4, ...away }),
    image('imgArrow', { source: 'ui_tyzy_jiantou', width: 44, height: 44, ...away }),
    column('next', { gap: 4, ...away }),
  ),
  dottedButton('btnUp', { width: 240, height: 70, ...away }),
  image('imgMax', { source: 'ui_tyzy_yimanji', ...away }),
).withStates({
  act: { next: shown, btnUp: shown },
  upgrade: { current: shown, imgArrow: shown, next: shown, btnUp: shown },
  full: { current: shown, imgMax: shown },
});

const enough = 0x66d266;

/** What the cards of a type give together, by all their stars. */
export class NewHandbookSuitPanel extends skinned(PopupView, NewHandbookSuitSkin) {
  private _type: NewHandbookTypeInfo | undefined;

  override OnOpen(type?: NewHandbookTypeInfo): void {
    super.OnOpen();
    this._type = type;
    this.AddClick(this.btnUp, this._raise);
    this.follow(this._show);
  }

  private _show(): void {
    const type = this._type;
    if (!type) return;
    const stars = GG.NewHandbookModel.GetCardStarNumById(type.type);
    this.labLevel.text = `${type.GetName()} ${type.suitLv}级`;
    this.labStars.textFlow = [
      { text: '总星级:' },
      { text: String(stars), style: { color: enough } },
      { text: `/${type.GetNextSuitNeedStarNum()}` },
    ];
    this.btnUp.label = type.suitLv ? '升 级' : '激 活';
    this.btnUp.redPoint.visible = type.IsSuitRed();
    this.currentState = type.IsMaxSuitLevel() ? 'full' : type.suitLv ? 'upgrade' : 'act';
    UIHelper.SetGroupAttrs(this.current, type.GetSuitCurAttrs());
    UIHelper.SetGroupAttrs(this.next, type.GetSuitNextAttrs());
  }

  private _raise(): void {
    const type = this._type;
    if (!type) return;
    if (type.GetNextSuitNeedStarNum() > GG.NewHandbookModel.GetCardStarNumById(type.type)) {
      GG.UserTips.InfoTip('总星级条件不足!');
    } else GG.NewHandbookModel.SendHandbookSuitUpLevel(type.type);
  }
}
