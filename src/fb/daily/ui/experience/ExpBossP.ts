import { Checker } from '../../../../core/checks/Checker';
import { MessageDef } from '../../../../core/events/MessageDef';
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { GameServer } from '../../../../core/time/GameServer';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { GuideHand } from '../../../../shared/screen/GuideHand';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { createClip } from '../../../../ui/widgets/clips';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../../ui/widgets/small/panel';

const word = { wordWrap: false } as const;
const fold = 52;

const ExpBossPSkin = skin(
  'ExpBossPSkin',
  {},
  panel(
    'gpContent',
    { right: 4, top: 204, width: 330, height: 214 },
    progressBar('Bar', { x: 14, y: 14, width: 302, height: 26 }),
    label({ text: '获得经验', look: 'note', x: 16, y: 50, ...word }),
    label('lbExp', { look: 'heading', size: 22, x: 116, y: 48, ...word }),
    label('lbRate', { look: 'heading', size: 22, x: 16, y: 84, ...word }),
    image('imgArrow', { source: 'ui_jiantou_you', width: 24, height: 24, x: 106, y: 84 }),
    label('lbNext', { look: 'heading', size: 22, x: 142, y: 84, ...word }),
    priceIcon('price', { x: 12, y: 116 }),
    button('Up', { label: '提升', minWidth: 116, minHeight: 52, right: 12, y: 112 }),
    label('lbHint', { look: 'note', size: 18, x: 14, bottom: 12, ...word }),
  ),
  // The pictures are drawn for the left edge of the screen, so they are mirrored.
  group(
    { right: 4, top: 422, width: fold, height: fold },
    image('Open', { source: 'tyzy_cbtc2', x: fold, scaleX: -1, width: fold, height: fold, touchEnabled: true }),
  ),
  group('gpEffect', { horizontalCenter: 0, verticalCenter: -60, width: 300, height: 200, touchEnabled: false }),
);

/** Over the battle for experience: its waves, what they have brought, and the factor to it, which can be raised. */
export class ExpBossP extends skinned(BaseEuiView, ExpBossPSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;

  private readonly _hand = new GuideHand();

  override OnOpen(): void {
    this.observe(MessageDef.FB_INFO_UPDATE, this._countDown);
    this.observe(MessageDef.LEVEL_CHANGE, this._celebrate);
    this.AddClick(this.Up, this._raise);
    this.AddClick(this.Open, () => this._fold(!this.gpContent.visible));
    this.AddTimer(100, 1, this._pointAtButton);
    this._fold(true);
    this.follow(this._show);
    this._countDown();
  }

  override OnClose(): void {
    this._hand.OnClose();
    GG.ViewManager.close('TimeReadyPanel');
  }

  private _show(): void {
    const { ExpRe, ExpR, ExpMaxR } = GG.ExpFbModel;
    this.lbExp.text = CommonUtils.overLength(ExpRe[0]?.count ?? 0);
    this.Bar.labelFunction = (value, maximum) => `${value}/${maximum}波`;
    this.Bar.maximum = ExpMaxR;
    this.Bar.value = ExpR;
    this._showRate();
  }

  /** To the next wave. */
  private _countDown(): void {
    const seconds = GG.ExpFbModel.ExpTime - GameServer.serverTime;
    if (seconds > 0) GG.ViewManager.open('TimeReadyPanel', seconds);
  }

  private get _level(): number {
    return GG.ExpFbModel.ExpUpLevel || 1;
  }

  private _showRate(): void {
    const rows = GG.Config.ExpCopyMultipleconfig;
    const [now, next] = [rows[this._level], rows[this._level + 1]];
    const cost = now?.money[0];
    this.lbRate.text = `${(now?.multiple ?? 100) / 100}倍`;
    this.lbNext.text = next ? `${next.multiple / 100}倍` : 'MAX';
    this.Up.visible = next !== undefined;
    this.price.visible = next !== undefined && cost !== undefined;
    if (cost) this.price.setCost(cost);
    this.lbHint.text = next ? '可花费一定元宝或铜钱提升倍率' : '已达最大倍率';
  }

  private _raise(): void {
    const rows = GG.Config.ExpCopyMultipleconfig;
    if (Checker.Data((rows[this._level] ?? rows[1])?.money[0])) GG.ExpFbModel.SendExpUp();
  }

  private _fold(isOpen: boolean): void {
    this.gpContent.visible = isOpen;
    this.Open.source = isOpen ? 'tyzy_cbtc2' : 'tyzy_cbtc1';
  }

  private _pointAtButton(): void {
    if (!GG.GuideUtil.isOnlyOneTime && this.Up.visible) this._hand.ShowHandGuide(this, this.Up, this);
  }

  /** The player has reached a new level. */
  private _celebrate(): void {
    const clip = this.gpEffect.addChild(createClip());
    Object.assign(clip, { x: this.gpEffect.width / 2, y: 116 });
    clip.loadUIEft('eff_ui_shengji');
  }
}
