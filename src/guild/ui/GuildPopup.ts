import { askToPay } from '../../core/checks/askToPay';
import { MessageDef } from '../../core/events/MessageDef';
import { ask } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { PopupView } from '../../ui/framework/PopupView';

/** Base of popups about the player's guild. They close when he leaves it, or is thrown out. */
export class GuildPopup extends PopupView {
  override OnOpen(..._args: unknown[]): void {
    super.OnOpen();
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
  }
}

/** Asks for confirmation of an action in the guild. If the player has left it meanwhile, nothing happens. */
export function askMember(text: string, onConfirm: () => void): void {
  const { mGangId: guild } = GG.GangModel;
  const confirm = () => {
    if (GG.GangModel.mGangId === guild) onConfirm();
  };
  ask({ text, onConfirm: confirm, canRefuse: true });
}

/** The same before he pays, as long as the offer holds. */
export function askMemberToPay(text: string, onConfirm: () => void, holds = () => true): void {
  const { mGangId: guild } = GG.GangModel;
  const isOn = () => GG.GangModel.mGangId === guild && holds();
  askToPay({ text: () => (isOn() ? text : undefined), onConfirm, canRefuse: true });
}
