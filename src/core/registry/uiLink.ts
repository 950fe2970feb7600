export interface Question {
  /** Rich text. */
  text: string;
  /** "normal" or "sure". */
  style?: string;
  title?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
  /** The player closed the question without an answer. */
  onDismiss?: () => void;
}

/** What this folder shows to the player. The windows lie above it and hand themselves in. */
export interface UiLink {
  /** The confirm dialog. */
  ask(question: Question): void;
  /** Offers to buy what is missing of an item. */
  buyGoods(itemId: number, missing: number): void;
  openRecharge(): void;
}

/** Before there are windows, what they would show goes to the console. */
const none: UiLink = {
  ask: (question) => console.log(question.text),
  buyGoods: () => {},
  openRecharge: () => {},
};

let link = none;

export function setUiLink(next: UiLink | undefined): void {
  link = next ?? none;
}

export function uiLink(): UiLink {
  return link;
}
