import type { TextRun } from '../../engine/text/run';
import { TextFlowMaker } from './TextFlowMaker';

const smallest = 16;

/**
 * Rich text for lines that everybody sees, such as announcements: colours and sizes apply, sizes up to the height of the
 * line, but tags within the words are shown as text. Whoever wrote the line has escaped the names in it.
 */
export function plainSpans(markup: string, largest: number): TextRun[] {
  return withinLine(TextFlowMaker.generateTextFlow(markup.replaceAll('<', '&lt;')), largest);
}

/** Limits the size of letters to the height of their line. */
export function withinLine(runs: readonly TextRun[], largest: number): TextRun[] {
  return runs.map(({ text, style }) => ({
    text,
    style: style?.size ? { ...style, size: Math.max(smallest, Math.min(largest, style.size)) } : style,
  }));
}
