import { registeredWindows } from '../../src/ui/framework/windowClasses';
import { windowNames } from '../../src/ui/framework/windowNames';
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
export function describe({ taps, watch, windows, withoutEffect, notClosable }: Roamer, isWhole: boolean): string {
  const built = [...registeredWindows().keys()];
  const missed = built.filter((name) => !windows.reached.has(name));
  const lines = [
    `${taps} taps, ${built.length - missed.length} of ${built.length} windows and pages`,
    ...section('Errors', watch.errors),
    ...section('Requests without an answer', watch.unanswered),
    ...section('Windows that no tap closes', notClosable),
    ...section('Taps without any effect', withoutEffect),
  ];
  if (!isWhole) return lines.join('\n');
  lines.push(`\nAsked for on entering, not known to the server: ${watch.unansweredAtStart.join(' ')}`);
  const unbuilt = windowNames.filter((name) => !built.includes(name));
  lines.push(`\nNever reached: ${missed.length}`, `  ${missed.join(' ')}`);
  lines.push(`\nNot built yet: ${unbuilt.length}, of which taps ask for`, `  ${watch.unbuilt.names.join(' ')}`);
  return lines.join('\n');
}
