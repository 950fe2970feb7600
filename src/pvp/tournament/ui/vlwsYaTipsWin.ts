import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { slider } from '../../../engine/ui/Slider';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { gainOf, isBettingTime, usualOdds } from '../betting';

const line = { wordWrap: false } as const;
const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 64, height: 60 } as const;

const vlwsYaTipSkin = popupSkin(
  'vlwsYaTipSkin',
  { title: '竞 猜', gap: 22 },
  label('HaveNum', { look: 'heading', ...line }),
  label('numLabel', { look: 'title', size: 40, ...line }),
  row(
    { gap: 10, align: 'center' },
    button('minBtn', { label: '-', ...step }),
    slider('hslider', { width: 290 }),
    button('maxBtn', { label: '+', ...step }),
    button('Max', { label: '最大', ...step, width: 84 }),
  ),
  label('RewardNum', { look: 'heading', ...line }),
  row(
    { gap: 36 },
    button('cancel', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('submit', { label: '确定', minWidth: 180 }),
  ),
);

/** How much the player bets on one side. */
export class vlwsYaTipsWin extends skinned(PopupView, vlwsYaTipSkin) {
  private _stake = 0;
  /** In hundredths. */
  private _odds = usualOdds;
  private _side = 0;
  /** The match that the player has seen; another one may be offered meanwhile. */
  private _match = 0;

  /** `odds` as players read them: 1.15. `side` is 0 for the owner of the match, 1 for his enemy. */
  override OnOpen(odds = usualOdds / 100, side = 0): void {
    super.OnOpen();
    this._odds = Math.round(odds * 100);
    this._side = side;
    this._match = GG.vlwsModel.GuessId;
    this._stake = 0;
    this.AddChange(this.hslider, () => this._setStake(this.hslider.value));
    this.AddClick(this.minBtn, () => this._setStake(Math.max(1, this._stake - 1)));
    this.AddClick(this.maxBtn, () => this._setStake(this._stake + 1));
    this.AddClick(this.Max, () => this._setStake(GG.vlwsModel.Money));
    this.AddClick(this.cancel, this.CloseSelf);
    this.AddClick(this.submit, this._submit);
    this.follow(this._show);
  }

  private _show(): void {
    const { Money } = GG.vlwsModel;
    this.hslider.maximum = Money;
    this.HaveNum.text = `持有：${Money}`;
    this._setStake(this._stake);
  }

  private _setStake(stake: number): void {
    this._stake = Math.max(0, Math.min(stake, GG.vlwsModel.Money));
    this.hslider.value = this._stake;
    this.numLabel.text = this._stake;
    this.RewardNum.text = `猜中可得：${this._gain}`;
  }

  private get _gain(): number {
    return gainOf(this._stake, this._odds);
  }

  private _submit(): void {
    const { vlwsModel } = GG;
    if (!this._stake) {
      GG.UserTips.InfoTip('押注数量需大于0');
      return;
    }
    if (isBettingTime(GameServer.serverTime, vlwsModel.ReadyTime, vlwsModel.GuessTime)) {
      vlwsModel.Guess(this._match, this._side, this._stake, this._gain);
    } else GG.UserTips.InfoTip('不在竞猜阶段');
    this.CloseSelf();
  }
}
