/*
 * Page for the time outside a war: it tells the player on which days and at what hours to come
 * back. The text is set once on opening, while the button to the list of pairs is left to
 * _showButton, which is handed to follow because it depends on the war's status.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { pageGround } from '../../../shared/dungeons/pageGround';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { HelpType } from '../../../ui/framework/HelpType';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import { GuildWarState } from '../GuildWarModel';
import { inGreen, warDays, warHours } from './warTexts';

const LMWarCloseSkin = pageSkin(
  'LMWarCloseSkin',
  ...inMiddle(
    0,
    1000,
    pageGround('ui_lmz_bg'),
    image({ source: 'ui_lmz_biaoti', width: 520, height: 190, horizontalCenter: 0, y: 230 }),
    panel(
      { horizontalCenter: 0, y: 460, width: 620, height: 150 },
      label('actTime', { left: 32, right: 32, verticalCenter: 0, textAlign: 'center', lineSpacing: 10 }),
    ),
    button('btnBattle', { label: '对阵列表', horizontalCenter: 0, y: 650, width: 240, height: 70 }),
  ),
);

/** Tells when the next war is. */
export class LMWarClose extends skinned(BaseView, LMWarCloseSkin) {
  static override NAME = '联盟战';
  static override TITLE = '联盟';
  static override ICON = 'lm_lmz';
  static override OPENID = DeblockingType.TYPE_2016;
  static override HELP = HelpType.LMWar;
  static override SCREEN_FULL = true;

  override OnOpen(): void {
    // Three runs of text instead of one string, so that the hours alone can be green.
    this.actTime.textFlow = [
      { text: `联盟战暂未开始，请在每${warDays()}` },
      inGreen(warHours()),
      { text: '准时参加哦！' },
    ];
    this.AddClick(this.btnBattle, () => GG.ViewManager.open('LMWarBattleList'));
    this.follow(this._showButton);
  }

  private _showButton(): void {
    const { warStatus } = GG.GuildWarModel;
    // Both bounds are exclusive: the button is hidden at NoStart and at End and visible for each
    // status between them. The test relies on the numeric order of GuildWarState, so a status
    // added there has to keep that order.
    this.btnBattle.visible = warStatus > GuildWarState.NoStart && warStatus < GuildWarState.End;
  }
}
