export interface Question {
  /** Rich text. */
  text: string;
  /** "normal" or "sure". */
  style?: string;
  title?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  onConfirm?: () => void;
  /** No cross closes it: one of the buttons does. */
  mustAnswer?: boolean;
  /** A second button refuses. Without it the only button is the one that confirms; the cross always refuses. */
  canRefuse?: boolean;
  /** What the second button does; it is there then. */
  onCancel?: () => void;
  /** The question closes by itself once this no longer holds, such as the battle to which it belongs. */
  holds?: () => boolean;
  /** The player closed the question without an answer. */
  onDismiss?: () => void;
  /** The question is gone without an answer, also because another took its place or the line broke. */
  onUnanswered?: () => void;
}

/** The dialogs that everybody may open. They lie above this folder and hand themselves in. */
interface Dialogs {
  ask(question: Question): void;
  buyGoods(itemId: number, missing: number): void;
  openRecharge(): void;
}

/** Before there are windows, what they would show goes to the console. */
const none: Dialogs = {
  ask: (question) => console.log(question.text),
  buyGoods: () => {},
  openRecharge: () => {},
};

let dialogs = none;

/** Those that are not given show nothing. */
export function setDialogs(next: Partial<Dialogs> = {}): void {
  dialogs = { ...none, ...next };
}

/** Asks before something is done: `ask({ text: '是否退出战斗？', onConfirm: () => this._leave() })`; `askToPay` if it costs. */
export const ask = (question: Question): void => dialogs.ask(question);

/** Offers to buy what is missing of a currency or an item, or tells where it can be had. */
export const buyGoods = (itemId: number, missing = 1): void => dialogs.buyGoods(itemId, missing);

export const openRecharge = (): void => dialogs.openRecharge();
