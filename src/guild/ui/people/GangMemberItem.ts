import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { GangConst } from '../../GangConst';
import type { GangMemberInfo } from '../../GangMemberInfo';
import { memberPresence } from '../../presence';

const line = { wordWrap: false } as const;

const GangMemberItemSkin = skin(
  'GangMemberItemSkin',
  { width: 672, height: 92 },
  image('imgBg', { source: pictures.row, ...whole }),
  playerHeadItem('head', { x: 8, y: 6, scaleX: 0.84, scaleY: 0.84 }),
  label('lbName', { ...line, x: 100, y: 14, maxWidth: 190 }),
  label('lbOffice', { ...line, look: 'note', x: 100, y: 52 }),
  label('lbLevel', { ...line, look: 'note', x: 200, y: 52 }),
  group({ x: 290, width: 120, height: 92 }, label('lbContribute', { ...line, horizontalCenter: 0, verticalCenter: 0 })),
  label('lbPower', { ...line, look: 'heading', size: 22, x: 420, y: 14 }),
  label('lbOnline', { ...line, size: 20, x: 420, y: 52 }),
  button('btnInfo', {
    label: '查看',
    skinName: 'BlueButtonSkin',
    right: 12,
    verticalCenter: 0,
    minWidth: 110,
    height: 60,
  }),
);

/** A member of the player's guild. */
export class GangMemberItem extends skinned(ItemRenderer<GangMemberInfo>, GangMemberItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnInfo, () => GG.ViewManager.open('GangMemberInfoView', this.data.mPlayerId));
  }

  protected override dataChanged(): void {
    const { mPlayerId, mPlayerName, mOffice, mSex, mContribute, mPower, mLevel, mLogoutTime } = this.data;
    const isSelf = mPlayerId === GG.actorModel.actorID;
    this.imgBg.source = isSelf ? pictures.rowChosen : pictures.row;
    this.head.SetHeadInfo(mSex);
    this.lbName.text = mPlayerName;
    this.lbOffice.text = GangConst.OFFICE_TO_TEXT[mOffice] ?? '';
    this.lbOffice.textColor = mOffice ? Color.TitleYellow : Color.l_gray;
    this.lbLevel.text = mLevel ? `${mLevel}级` : '';
    this.lbContribute.text = String(mContribute);
    this.lbPower.text = CommonUtils.overLength(mPower);
    this.lbOnline.text = memberPresence(mLogoutTime, GameServer.serverTime);
    this.lbOnline.textColor = mLogoutTime ? Color.Red : Color.Green;
  }
}
