import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { column } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { showSteps } from '../../../shared/items/attributeSteps';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { consumeItem } from '../../../ui/widgets/price/ConsumeItem';
import { consumeLabel } from '../../../ui/widgets/price/ConsumeLabel';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import type { NewHandbookCardInfo } from '../NewHandbookCardInfo';
import { newHandbookCardInactiveItem, newHandbookCardUpStarItem } from './NewHandBookCardItem';

const shown = { visible: true, includeInLayout: true } as const;

const NewHandbookUpStarSkin = popupSkin(
  'NewHandbookUpStarSkin',
  { gap: 18 },
  newHandbookCardInactiveItem('inactive', away),
  newHandbookCardUpStarItem('active', away),
  powerLabel('powerLabel'),
  column('attributes', { gap: 4 }),
  consumeItem('relic', away),
  consumeLabel('cost', away),
  dottedButton('btnUp', { width: 240, height: 70, ...away }),
  image('imgMax', { source: 'ui_tyzy_yimanji', ...away }),
).withStates({
  act: { inactive: shown, relic: shown, btnUp: shown },
  upgrade: { active: shown, cost: shown, btnUp: shown },
  full: { active: shown, imgMax: shown },
});

/** Activates a card, and gives it stars after that. */
export class NewHandbookUpStarPanel extends skinned(PopupView, NewHandbookUpStarSkin) {
  private _id = 0;

  override OnOpen(card?: NewHandbookCardInfo): void {
    super.OnOpen();
    this._id = card?.id ?? 0;
    this.commonDialog.title = card?.IsUnlock() ? '风物志升星' : '风物志激活';
    this.AddClick(this.btnUp, this._raise);
    this.follow(this._show);
  }

  private get _card(): NewHandbookCardInfo | undefined {
    return GG.NewHandbookModel.GetCardInfoById(this._id);
  }

  private _show(): void {
    const card = this._card;
    if (!card) return;
    this.powerLabel.text = card.GetCardPower();
    this.btnUp.label = card.IsUnlock() ? '升 星' : '激 活';
    this.btnUp.redPoint.visible = card.IsRed();
    if (!card.IsUnlock()) this._showInactive(card);
    else {
      this.active.data = card;
      if (card.IsMaxUpStarLevel()) this._showFull(card);
      else this._showNext(card);
    }
  }

  private _showInactive(card: NewHandbookCardInfo): void {
    this.currentState = 'act';
    this.inactive.data = card;
    this.relic.SetCost(card.GetCardActCost()[0]);
    showSteps(this.attributes, card.GetCardActiveAttrs());
  }

  private _showNext(card: NewHandbookCardInfo): void {
    this.currentState = 'upgrade';
    this.cost.SetCost(card.GetCardUpStarCost()[0]);
    showSteps(this.attributes, card.GetCardAllAttrs(), card.GetCardAllAttrs(true));
  }

  private _showFull(card: NewHandbookCardInfo): void {
    this.currentState = 'full';
    showSteps(this.attributes, card.GetCardAllAttrs());
  }

  private _raise(): void {
    const card = this._card;
    if (!card) return;
    const isActive = card.IsUnlock();
    if (!Checker.Datas(isActive ? card.GetCardUpStarCost() : card.GetCardActCost(), true, true)) return;
    if (isActive) GG.NewHandbookModel.SendHandbookCardUpStar(card.id);
    else GG.NewHandbookModel.SendHandbookCardActive(card.id);
  }
}
