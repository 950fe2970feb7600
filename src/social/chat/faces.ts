/** The faces of the chat by their letters; "[a]" in a line stands for the first. */
export const faces = [...'abcdefghijklmnopqrs'];

export const faceNamed = (letter: string): string => `ui_fc${letter}`;
