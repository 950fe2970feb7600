import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

/** One control that a guide points at. */
export interface GuideStep {
  /** A row of `guidedPanels`, and which of its controls: 100 is the way back, 101 the help. */
  panel: number;
  pos: number;
  /** Done before the hand comes: 1 writes a sentence into the chat. */
  preui?: { type: number };
  /** Done when the control is tapped: 2 lets a general tell a story on the field. */
  ui?: { type: number; id: number; value: number };
  /** Number of the step, from 1. */
  index: number;
  /** On the first step: 0 keeps the quest tracker from leading the player there itself. */
  skip?: number;
}

/** The same for what several servers share, where the rest of the screen is dark. */
export interface VeiledStep {
  panel: number;
  pos: number;
  /** On the first step: the function that must be open, and whether a tap beside the control sends the hand away. */
  openid?: number;
  guidetype?: number;
  /** A tap anywhere counts as one on the control. */
  isfull?: number;
  /** The light place: 1 is as large as the control, 2 stays as it was, others are round. */
  masktype?: number;
  tips?: string;
}

export interface GuideBase {
  /** The stage whose boss is the first to be beaten with a joint skill. */
  hejiskillShow?: number;
  /** Whoever is past this quest begins in the main city. */
  landCity?: number;
  /** Level from which players may speak to everybody. */
  speak?: number;
  /** Sentences for the first words in the chat. */
  text?: readonly string[];
  /** What new players are welcomed with. */
  givegold: RewardEntry;
  givebyuan: RewardEntry;
  givesilver: RewardEntry;
  giveweapon: RewardEntry;
}

declare module '../../config/tables' {
  interface ConfigTables {
    GuideBaseConfig: GuideBase;
    /** Steps from 0, by guide. */
    GuideStepConfig: Table<Table<GuideStep>>;
    VipGuideConfig: Table<Table<VeiledStep>>;
  }
}
