/*
 * Lists the opposing guild's members in a scrolling popup, with the fights the player has left
 * above them. _show refills both from the model and is handed to follow when the popup opens.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { GuildPopup } from '../../ui/GuildPopup';
import { AttackViewItem, width } from './AttackViewItem';
import { fightsLeft } from './warTexts';

/**
 * The popup is 64 wider than the row width exported by AttackViewItem, and the scroller takes that
 * width as it is, so a change there carries over to both.
 */
const LMWarAttackViewSkin = popupSkin(
  'LMWarAttackViewSkin',
  { title: '进攻一览', width: width + 64, gap: 16 },
  row({ gap: 8 }, label({ text: '剩余挑战次数：' }), label('surpTime', { look: 'heading', size: 22 })),
  scroller({ width, height: 726 }, list('attackList', { itemRenderer: AttackViewItem, gap: 6 })),
  button('btnSure', { label: '确定', minWidth: 200 }),
);

/** The strongholds of the opposing guild, each with the way to attack it. */
export class LMWarAttackView extends skinned(GuildPopup, LMWarAttackViewSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnSure, this.CloseSelf);
    this.follow(this._show);
  }

  private _show(): void {
    this.surpTime.text = fightsLeft();
    // The argument true picks the opposing guild, as isEnemyCast does in LMWarOpen.
    this.attackList.dataProvider = GG.GuildWarModel.GetWarMemList(true);
  }
}
