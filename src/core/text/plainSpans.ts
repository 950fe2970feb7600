import type { TextRun } from '../../engine/text/run';
import { TextFlowMaker } from './TextFlowMaker';

const smallest = 16;

/**
 * Rich text for lines that everybody sees, such as announcements: colours and sizes as they are said, but the words are
 * shown as they stand, tags too, and none grows out of its line. Names in it were escaped by who wrote it.
 */
export function plainSpans(markup: string, largest: number): TextRun[] {
  return withinLine(TextFlowMaker.generateTextFlow(markup.replaceAll('<', '&lt;')), largest);
}

/** Keeps letters from growing out of their line. */
export function withinLine(runs: readonly TextRun[], largest: number): TextRun[] {
  return runs.map(({ text, style }) => ({
    text,
    style: style?.size ? { ...style, size: Math.max(smallest, Math.min(largest, style.size)) } : style,
  }));
}
