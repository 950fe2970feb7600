/** A piece of text in one style. What a run leaves open comes from its text field. */
export interface TextRun {
  text: string;
  style?: RunStyle;
}

export interface RunStyle {
  color?: number;
  size?: number;
  underline?: boolean;
  /** Makes the run a link; the text after "event:" reaches the link listeners. */
  href?: string;
  bold?: boolean;
  stroke?: number;
  strokeColor?: number;
  /** A name by which the run can be found in the layout, to place something over it. */
  mark?: string;
}
