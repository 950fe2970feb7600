import { palette, textSizes } from './palette';

interface LabelLook {
  size: number;
  textColor: number;
  bold?: boolean;
  stroke?: number;
  strokeColor?: number;
}

/** The kinds of text that the game knows, so that a skin names the role of a text and not its details. */
export const looks = {
  title: { size: textSizes.title, textColor: palette.light, bold: true, stroke: 2, strokeColor: palette.ink },
  heading: { size: textSizes.heading, textColor: palette.heading, bold: true },
  body: { size: textSizes.body, textColor: palette.light },
  note: { size: textSizes.note, textColor: palette.muted },
  light: { size: textSizes.body, textColor: palette.light },
  /** Readable on any picture. */
  outlined: { size: textSizes.body, textColor: palette.white, stroke: 2, strokeColor: palette.ink },
  number: { size: textSizes.note, textColor: palette.white, stroke: 2, strokeColor: palette.ink },
  button: { size: textSizes.body, textColor: palette.light, bold: true, stroke: 1, strokeColor: palette.ink },
} satisfies Record<string, LabelLook>;

export type Look = keyof typeof looks;
