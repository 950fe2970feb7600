import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { once } from '../once';
import { goThere, HostRewardWin, takeReward } from './HostRewardWin';

/** Something that the platform knows of the player, if he has told it. */
export interface Identity {
  /** By which the reward is claimed. */
  type: number;
  /** The event that reports it. */
  news: MessageDef;
  /** Asks whether the platform knows it. */
  check(answer: (isKnown: boolean) => void): void;
  /** Leads to where it can be told. */
  tell(): void;
}

/** Base of popups that reward players for telling the platform who they are. */
export abstract class IdentityWin extends HostRewardWin {
  protected abstract readonly identity: Identity;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.FULI_GET_GIFT_SUCCEED, this._show);
    this.observe(this.identity.news, this.closeOnceTaken);
    this._show();
  }

  protected go(): void {
    const { type, check, tell } = this.identity;
    check(
      once((isKnown) => {
        if (isKnown) GG.FuliModel.phoneAndName(type);
        else if (this.m_IsOpen) {
          tell();
          this.CloseSelf();
        }
      }),
    );
  }

  private _show(): void {
    this.identity.check((isKnown) => {
      this.gotoImg.visible = !isKnown || !this.isTaken();
      this.gotoImg.icon = isKnown ? takeReward : goThere;
    });
  }
}
