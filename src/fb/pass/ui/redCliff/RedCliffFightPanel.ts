/*
 * Shows who holds a stronghold and what a victory brings, and sends the challenge. The stronghold
 * arrives as the argument of OnOpen; name, power and level are written once, while the reward goes
 * through follow, as it also depends on the model's current floor. The fight button sends the
 * coordinates and closes the panel without waiting for an answer.
 */
import { MoneyConst } from '../../../../core/money/MoneyConst';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { column, row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import type { Stronghold } from '../../RedCliffModel';
import { soulsFor } from '../../strongholds';

const word = { wordWrap: false } as const;
const line = { gap: 12, align: 'center' } as const;
const name = (text: string) => label({ text, look: 'note', width: 110, ...word });
const value = { look: 'heading', ...word } as const;

const RedCliffFightSkin = popupSkin(
  'RedCliffFightSkin',
  { width: 520 },
  column(
    { gap: 16 },
    row(line, name('战斗力'), label('lbPower', value)),
    row(line, name('等级'), label('lbLevel', value)),
    row(line, name('胜利奖励'), priceIcon('souls'), label('lbBonus', { textColor: 0x66d266, ...word })),
  ),
  button('btnFight', { label: '挑战', minWidth: 220 }),
);

/** Who holds a stronghold, and what he is worth. */
export class RedCliffFightPanel extends skinned(PopupView, RedCliffFightSkin) {
  override OnOpen(stronghold: Stronghold = {}): void {
    super.OnOpen();
    // The field name becomes title here, because name is already the helper that builds the
    // captions above.
    const { x = 0, y = 0, power = 0, lv = 0, name: title = '' } = stronghold;
    this.commonDialog.title = title;
    this.lbPower.text = power;
    this.lbLevel.text = lv;
    this.follow(() => this._showReward(stronghold));
    this.AddClick(this.btnFight, () => {
      GG.RedCliffModel.SendChallenge(x, y);
      this.CloseSelf();
    });
  }

  private _showReward(stronghold: Stronghold): void {
    const { floor } = GG.RedCliffModel;
    const bonus = GG.Config.HundredChestConfig[floor]?.rewardadd;
    // y counts from 1 and the config list from 0, so y 3 reads entry 2. A missing y asks for entry
    // -1, finds nothing, and the type falls back to wildSoul.
    const [reward] = GG.Config.HundredPowerConfig[floor]?.[(stronghold.y ?? 0) - 1]?.basereward ?? [];
    this.souls.setType(reward?.id ?? MoneyConst.wildSoul);
    this.souls.setPrice(soulsFor(floor, stronghold));
    // rewardadd is in hundredths of a percent: 1500 reads +15%. A bonus of 0 or none empties the
    // label.
    this.lbBonus.text = bonus ? `+${bonus / 100}%` : '';
  }
}
