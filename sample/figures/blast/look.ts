/** What flies about when a skill strikes. */
export interface BlastLook {
  element: 'fire' | 'ice' | 'thunder' | 'leaf' | 'light';
}
