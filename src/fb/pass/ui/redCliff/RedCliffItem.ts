/*
 * Draws one stronghold of a lane and opens the fight or sweep dialog for it. dataChanged sorts the
 * stronghold into taken, held and in sight, or hidden by fog, and sets the visibility of the parts
 * from that in both directions, so nothing is left over from earlier data. Both buttons end in
 * _attack, which looks at running fights and at the challenges left before it passes the
 * stronghold on to the dialog.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { isFighting } from '../../../../shared/dungeons/dungeonFights';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import type { WindowName } from '../../../../ui/framework/windows';
import { isSeen } from '../../fog';
import type { Stronghold } from '../../RedCliffModel';

const taken = 2;
const fullLife = 100;
/**
 * Works inside a group that is already scaled by 0.56, so a player's figure ends at 0.56 × 0.8 =
 * 0.448 of its size, and one with an id at 0.56.
 */
const playerScale = 0.8;

/**
 * RedCliffMainPanel takes the width of its lanes from here, so a change of this size reaches that
 * page too.
 */
export const card = { width: 226, height: 278 } as const;
const line = { look: 'number', horizontalCenter: 0, wordWrap: false } as const;
const control = { bottom: 10, width: 98, height: 60, minWidth: 0, minHeight: 0 } as const;

const RedCliffItemSkin = skin(
  'RedCliffItemSkin',
  card,
  image('imgFog', { source: 'ui_bzsc_wu', left: 0, right: 0, top: 0, bottom: 0 }),
  image('imgBg', { source: 'ui_bzsc_judian', left: 0, right: 0, top: 0, bottom: 0 }),
  group({ x: card.width / 2, y: 190, scaleX: 0.56, scaleY: 0.56 }, generalShowPanel('figure')),
  group(
    'info',
    { left: 4, right: 4, top: 8, height: 54 },
    label('lbName', { ...line, look: 'heading', size: 20, top: 0, maxWidth: 150 }),
    label('lbPower', { ...line, top: 27 }),
    label('lbLevel', { look: 'number', right: 4, top: 2, wordWrap: false }),
  ),
  progressBar('blood', { horizontalCenter: 0, bottom: 74, width: 170, height: 14 }),
  button('btnFight', { label: '挑战', x: 12, ...control }),
  button('btnSweep', { label: '扫荡', skinName: 'BlueButtonSkin', x: 116, ...control }),
  image('imgTaken', { source: 'ui_bzsc_yigongzhan', left: 6, right: 6, bottom: 8, height: 200 }),
);

/** A stronghold: who holds it, and the ways to take it. What is far ahead lies in the fog. */
export class RedCliffItem extends skinned(ItemRenderer<Stronghold>, RedCliffItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.blood.labelDisplay!.visible = false;
  }

  protected override addEvents(): void {
    // The fight button can stay visible on a taken stronghold, so the status is checked at the
    // click. The sweep button is visible only while the stronghold is held and needs no such
    // check.
    this.AddClick(this.btnFight, () => this.data.status !== taken && this._attack('RedCliffFightPanel'));
    this.AddClick(this.btnSweep, () => this._attack('RedCliffSweepPanel'));
  }

  protected override dataChanged(): void {
    const { x = 0, y = 0, power = 0, lv = 0, name = '', blood = 0, maxBlood = 0, status } = this.data;
    const isTaken = status === taken;
    const isShown = isSeen(x, y, (lane) => GG.RedCliffModel.progressOf(lane));
    const isHeld = isShown && !isTaken;
    this.lbPower.text = `战斗力：${CommonUtils.overLength(power)}`;
    this.lbLevel.text = `Lv.${lv}`;
    this.lbName.text = name;
    this.blood.maximum = fullLife;
    this.blood.value = blood;
    // A bar appears only for a defender in sight who is already hurt, such as blood 60 with
    // maxBlood 100. When both are missing, 0 < 0 keeps it hidden.
    this.blood.visible = isHeld && blood < maxBlood;
    // A taken stronghold shows its ground even where isSeen says no. The fog is the exact opposite
    // of the ground, so one of the two is always visible.
    this.imgBg.visible = isShown || isTaken;
    this.imgFog.visible = !this.imgBg.visible;
    this.btnFight.visible = isShown;
    for (const part of [this.info, this.figure, this.btnSweep]) part.visible = isHeld;
    this.imgTaken.visible = isTaken;
    if (isHeld) this._showDefender();
    else this.figure.CleanAvatar();
  }

  private _showDefender(): void {
    const { id, sex = 0 } = this.data;
    // The scale is set in both cases, since the same figure may show a defender with an id first
    // and a player's avatar next. An id of 0 counts as none and leads to the avatar chosen by sex.
    this.figure.scaleX = this.figure.scaleY = id ? 1 : playerScale;
    if (id) this.figure.SetUpdateGeneralId2(id);
    else this.figure.SetUpdateAvatarId1(sex);
  }

  private _attack(dialog: WindowName): void {
    // A running fight stops the click without a word, while a lack of challenges is told to the
    // player.
    if (isFighting()) return;
    if (GG.RedCliffModel.challengesLeft > 0) GG.ViewManager.open(dialog, this.data);
    else GG.UserTips.InfoTip('挑战次数不足');
  }
}
