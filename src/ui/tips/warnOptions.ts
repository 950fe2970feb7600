import type { RewardEntry } from '../../core/helpers/Util';
import type { TextRun } from '../../engine/text/run';
import type { Component } from '../../engine/ui/Component';

/** What a button of a dialog does. */
export interface WarnCallback {
  func: ((...args: never[]) => void) | null | undefined;
  thisObj?: unknown;
}

/** Rich text, or text in its styles already. */
export type WarnText = string | readonly TextRun[];

/** The name of a skin, or something ready to be shown. */
export type WarnContent = string | Component;

export type WarnState = 'normal' | 'sure' | 'Daily' | 'reward';

/** What follows when neither button is tapped. */
export interface UnansweredOptions {
  /** The question closes by itself once this no longer holds. */
  holds?: () => boolean;
  /** The player closed the question. */
  onDismiss?: () => void;
  /** The question is gone, whatever the reason: the player closed it, another took its place, or the line broke. */
  onUnanswered?: () => void;
}

export interface WarnOptions extends UnansweredOptions {
  /** Label of the button that confirms. */
  btnName?: string;
  /** Label of the button that cancels. */
  cancal?: string;
  title?: string;
  reward?: readonly RewardEntry[];
  bHideSureBtn?: boolean;
}

export interface CommonWarnOptions {
  title?: string;
  sureName?: string;
  cancalName?: string;
  /** The box writes into the field `cName` of `cObj`, as long as that holds a value. */
  showCheck?: boolean;
  checkName?: string;
  cObj?: object;
  cName?: string;
}
