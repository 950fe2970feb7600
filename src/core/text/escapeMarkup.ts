const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '|': '&#124;',
  ':': '&#58;',
  "'": '&#39;',
  '"': '&quot;',
};

/**
 * Makes text from outside (names, chat, notices of guilds) safe to put into rich text, also inside a link. It is shown
 * exactly as it was typed. Escape once, where the markup is put together.
 */
export function escapeMarkup(text: string | null | undefined): string {
  return (text ?? '').replace(/[&<|:'"]/g, (character) => entities[character]);
}
