import { registeredWindows } from '../../src/ui/framework/windowClasses';
import type { Findings } from './Findings';
import type { Roamer } from './Roamer';

const mostLines = 40;

function section(title: string, findings: Findings): string[] {
  const lines = findings.lines();
  const shown = lines.slice(0, mostLines).map((line) => `  ${line}`);
  if (lines.length > mostLines) shown.push(`  ... and ${lines.length - mostLines} more roads`);
  return lines.length ? [`\n${title}: ${findings.names.length}`, ...shown] : [];
}

/** What a run found, the gravest first. */
export function describe(
  { taps, watch, windows, withoutEffect, notClosable, paidTwice }: Roamer,
  isWhole: boolean,
): string {
  const names = [...registeredWindows().keys()];
  const missed = names.filter((name) => !windows.reached.has(name));
  const lines = [
    `${taps} taps, ${names.length - missed.length} of ${names.length} windows and pages`,
    ...section('Errors', watch.errors),
    ...section('Paid for by the second tap of a double one', paidTwice),
    ...section('Requests without an answer', watch.unanswered),
    ...section('Windows that no tap closes', notClosable),
    ...section('Taps without any effect', withoutEffect),
  ];
  if (!isWhole) return lines.join('\n');
  lines.push(`\nAsked for on entering, not known to the server: ${watch.unansweredAtStart.join(' ')}`);
  lines.push(`\nNever reached: ${missed.length}`, `  ${missed.join(' ')}`);
  return lines.join('\n');
}
