import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { redPoint } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const AccumSignItemSkin = skin(
  'AccumSignItemSkin',
  { width: 110, height: 112 },
  image('boxImg', { source: 'ui_rc_baoxiang', width: 88, height: 80, horizontalCenter: 0, y: 0 }),
  image('getState', { horizontalCenter: 0, y: 26, width: 92, height: 48 }),
  redPoint({ right: 8, top: -4 }),
  label('dayLab', { look: 'outlined', horizontalCenter: 0, bottom: 0, wordWrap: false }),
);

/** What can be said of a box for many signatures. */
export enum BoxState {
  Claimable,
  Taken,
  Locked,
}

const stamps: Readonly<Record<BoxState, string>> = {
  [BoxState.Claimable]: 'ui_qd_kelingqu',
  [BoxState.Taken]: 'ui_qd_yilingqu',
  [BoxState.Locked]: '',
};

/** A box for so many signatures in a month. */
export class AccumlateSignItem extends skinned(Component, AccumSignItemSkin) {
  signTimes = 0;
  rewardData: readonly RewardEntry[] = [];

  SetSignData(times: number): void {
    const box = GG.Config.SignComboConfig?.[times];
    if (!box) return;
    this.rewardData = box.reward;
    this.signTimes = times;
    this.dayLab.text = `${times}天`;
  }

  SetIsGet(state: BoxState): void {
    this.getState.source = stamps[state];
    this.redPoint.visible = state === BoxState.Claimable;
    UIHelper.SetGrayFilter(this.boxImg, state === BoxState.Taken);
  }
}

export const accumlateSignItem = part(AccumlateSignItem);
