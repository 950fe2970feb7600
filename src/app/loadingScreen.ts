import { launcher } from '../core/host/launcher';

/** The name of a step; `total` is how far start-up has come with it. */
export function showStep(text: string, total: number, weight = 5000): void {
  launcher().Main.UpdateLoadingUI(false, text, total, 1, weight);
}

/** How much of a step is loaded. */
export function showCount(text: string, loaded: number, total: number): void {
  launcher().Main.UpdateLoadingUI(true, text, 0.8, total ? loaded / total : 1, 200);
}
