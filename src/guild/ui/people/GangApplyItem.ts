import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { ApplicantInfo } from '../../ApplicantInfo';
import { applicantPresence } from '../../presence';

const line = { wordWrap: false } as const;
const answer = { verticalCenter: 0, minWidth: 100, width: 100, height: 60 } as const;

const GangApplyItemSkin = skin(
  'GangApplyItemSkin',
  { width: 672, height: 92 },
  image({ source: pictures.row, ...whole }),
  playerHeadItem('head', { x: 8, y: 6, scaleX: 0.84, scaleY: 0.84 }),
  label('lbName', { ...line, x: 100, y: 14, maxWidth: 176 }),
  label('lbLevel', { ...line, look: 'note', x: 100, y: 52 }),
  label({ ...line, text: '战力', look: 'note', x: 290, y: 16 }),
  label('lbPower', { ...line, look: 'heading', size: 20, x: 336, y: 15 }),
  label('lbOnline', { ...line, size: 20, x: 290, y: 52 }),
  button('btnRefuse', { label: '拒绝', skinName: 'RedButtonSkin', right: 120, ...answer }),
  button('btnAccept', { label: '同意', right: 12, ...answer }),
);

/** Answers somebody who wants to join. He leaves the list at once. */
export function answerApplicant({ mPlayerId }: ApplicantInfo, isAccepted: boolean): void {
  if (GG.GangModel.SendSetApply(mPlayerId, isAccepted)) GG.GangModel.HandleApplicant(mPlayerId);
}

/** Somebody who wants to join the player's guild. */
export class GangApplyItem extends skinned(ItemRenderer<ApplicantInfo>, GangApplyItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnAccept, () => answerApplicant(this.data, true));
    this.AddClick(this.btnRefuse, () => answerApplicant(this.data, false));
  }

  protected override dataChanged(): void {
    const { mPlayerName, mSex, mLevel, mPower, mLogoutTime } = this.data;
    this.head.SetHeadInfo(mSex);
    this.lbName.text = mPlayerName;
    this.lbLevel.text = `${mLevel}级`;
    this.lbPower.text = String(mPower);
    this.lbOnline.text = applicantPresence(mLogoutTime, GameServer.serverTime);
    this.lbOnline.textColor = mLogoutTime ? Color.Red : Color.Green;
  }
}
