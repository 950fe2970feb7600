/** Where the page stands; tests and the style sheet read it from the body. */
export type Phase = 'sign-in' | 'loading' | 'game' | 'disconnected';

export function setPhase(phase: Phase): void {
  document.body.dataset['phase'] = phase;
}

export const part = <T extends HTMLElement>(id: string): T => document.getElementById(id) as T;
