/*
 * Holds what reward rows by level have in common: the parts of their skins, the look for each
 * state and the answer to a tap. New data picks the skin state and the red dot. A tap is then
 * answered by that state, and just for a claimable reward do the subclass's methods decide between
 * a claim and an explanation.
 */
import { GG } from '../../../../core/registry/GG';
import type { Image } from '../../../../engine/ui/Image';
import { image } from '../../../../engine/ui/parts';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { type DottedButton, dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { type FundReward, FundState } from '../fundRewards';

export const rowHeight = 122;

/**
 * Takes taps although it is a picture, because it replaces the button and a tap on it still has to
 * tell why nothing can be claimed.
 */
const mark = { right: 34, verticalCenter: 0, width: 116, height: 60, visible: false, touchEnabled: true } as const;

/** What all these rows have, beside their rewards. */
export const fundParts = () =>
  [
    image({ source: pictures.row, ...whole }),
    dottedButton('getBtn', { label: '领取', right: 18, verticalCenter: 0, width: 148 }),
    image('imgState', mark),
  ] as const;

/**
 * Both other states hide the button and show the picture, so a subclass's skin needs fundParts as
 * well as these states.
 */
export const fundStates = {
  normal: {},
  maylv: { getBtn: { visible: false }, imgState: { source: 'tyzy_syicon_wdc', visible: true } },
  get: { getBtn: { visible: false }, imgState: { source: 'tyzy_syicon_ylq', visible: true } },
} as const;

const looks: Readonly<Record<FundState, keyof typeof fundStates>> = {
  [FundState.Claimable]: 'normal',
  [FundState.Ahead]: 'maylv',
  [FundState.Taken]: 'get',
};

/** A reward that a fund or a card has for a level. */
export abstract class LevelRewardItem extends ItemRenderer<FundReward> {
  /**
   * Declared only for the type: the part comes from the subclass's skin, and a real field here
   * could overwrite it.
   */
  declare readonly getBtn: DottedButton;
  declare readonly imgState: Image;

  /** Whether the player may take what was reached. */
  protected abstract isEntitled(): boolean;
  protected abstract claim(index: number): void;
  /** Says why he may not. */
  protected abstract explain(): void;

  protected override addEvents(): void {
    for (const control of [this.getBtn, this.imgState]) this.AddClick(control, this._tapped);
  }

  protected override dataChanged(): void {
    const { state } = this.data;
    this.currentState = looks[state];
    // Claimable only means that the level was reached, so the dot also asks whether the player is
    // entitled.
    this.getBtn.redPoint.visible = state === FundState.Claimable && this.isEntitled();
  }

  /**
   * The state goes before the entitlement: someone who has not bought the fund hears of the
   * missing level first, and of the purchase only at a reward already reached.
   */
  private _tapped(): void {
    const { state, index } = this.data;
    if (state === FundState.Ahead) GG.UserTips.InfoTip('未达成条件');
    else if (state === FundState.Taken) GG.UserTips.InfoTip('已领取过');
    else if (this.isEntitled()) this.claim(index);
    else this.explain();
  }
}
