/** The pointer that leads new players. */
export class GuideUtil {}
