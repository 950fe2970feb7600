/*
 * Fills the header with the player's head, level, name, VIP level, power and nobility, taken from
 * the actor model. OnOpen wires the three areas that can be tapped and hands _show and
 * _showNobility to follow, so that they run again when what they read changes. The view is kept
 * when it closes, and therefore OnOpen may run several times on the same parts. The flame is a
 * separate clip, made anew at each opening.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { createClip } from '../../../ui/widgets/clips';
import { powerText } from '../powerText';

const MainTop2PanelSkin = skin(
  'MainTop2PanelNewSkin',
  {},
  group(
    { left: 8, top: 8, width: 344, height: 108 },
    image({ source: 'ui_zjm_toudi', left: 46, top: 6, width: 298, height: 88 }),
    playerHeadItem('playerHead', { width: 100, height: 100, touchEnabled: true }),
    group(
      { left: 26, top: 84, width: 48, height: 24 },
      image({ source: 'ui_zjm_djdi', ...whole }),
      label('lbLev', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
    ),
    label('lbName', { look: 'outlined', left: 112, top: 16, wordWrap: false }),
    group(
      'vipGp',
      { right: 10, top: 8, width: 64, height: 40, touchEnabled: true },
      image({ source: 'ui_zjm_vipdi', left: 0, right: 4, top: 6, bottom: 4 }),
      label('vipLabel', { look: 'number', textColor: 0xffe27a, horizontalCenter: -2, verticalCenter: 1 }),
    ),
    group(
      'powerGroup',
      { left: 158, top: 40, width: 100, height: 56 },
      label({ text: '战力', look: 'number', textColor: 0xf5d061, left: -46, verticalCenter: 2 }),
      label('powerLabel', {
        look: 'number',
        size: 26,
        bold: true,
        textColor: 0xffe27a,
        wordWrap: false,
        verticalCenter: 0,
      }),
    ),
    group(
      'gpNobility',
      { right: 10, top: 52, width: 80, height: 32, touchEnabled: true, visible: false },
      image('imgNbBg', whole),
      label('labNobLv', { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
    ),
  ),
);

/** Who the player is, at the top of the main screen. */
export class MainTop2Panel extends skinned(BaseEuiView, MainTop2PanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;

  override OnOpen(): void {
    // The actor's id is read at the tap and not when the view opens.
    this.AddClick(this.playerHead, () => GG.ViewManager.open('SelfDetailPanel', GG.actorModel.actorID));
    this.AddClick(this.vipGp, this._openVip);
    this.AddClick(this.gpNobility, () => GG.ViewManager.Guide(ViewIndexDef.TYPE_4031));
    this.follow(this._show);
    // Followed apart from _show, so the nobility part, which can end early, does not hold up the
    // rest.
    this.follow(this._showNobility);
    this._light();
  }

  /** Kept for the next opening. */
  override destoryView(): void {}

  private _show(): void {
    const { name, level, power, vipLv } = GG.actorModel;
    // The head is drawn once there is data of the role; the texts below do not wait for it.
    if (GG.SubRoles.GetRoleData()) this.playerHead.SetMyHeadInfo();
    // 999999 is still written in full, 1000000 becomes 100万.
    this.powerLabel.text = powerText(power);
    this.lbLev.text = level;
    this.lbName.text = StringUtils.shorten(name);
    this.vipLabel.text = `V${vipLv}`;
  }

  private _showNobility(): void {
    const { mNobilityLv } = GG.actorModel;
    const row = GG.Config.ChongZhiStoreListConfig?.[mNobilityLv];
    // The skin begins with this part hidden. A level without a row leaves it as it is, so a player
    // without nobility sees nothing there.
    if (!row) return;
    this.gpNobility.visible = true;
    this.imgNbBg.source = row.leveltag ?? '';
    this.labNobLv.text = `贵族${mNobilityLv}`;
  }

  private _openVip(): void {
    // A tap does nothing while the feature is locked.
    if (Deblocking.Check(DeblockingType.TYPE_1079)) GG.ViewManager.openUI('ZhuzaiMainWin', 'goldSystemMainPanel');
  }

  /** The flame behind the power goes out when the header leaves the screen. */
  private _light(): void {
    const flame = createClip();
    flame.x = 45;
    flame.y = 20;
    flame.scaleX = flame.scaleY = 0.68;
    // Index 1 puts the flame between the caption, which is child 0, and the number, which moves up
    // to 2 and so stays in front of it.
    this.powerGroup.addChildAt(flame, 1);
    flame.loadUIEftLoop('eff_ui_zhanlihuoyan');
  }
}
