/** Bytes of a record's parts. */
export const SprotoTypeSize = {
  /** How many members follow. */
  SIZEOF_HEADER: 2,
  SIZEOF_FIELD: 2,
  /** How long a data block is. */
  SIZEOF_LENGTH: 4,
  /** What an encoded record may take; its package would be far too large to send long before. */
  ENCODE_MAX_SIZE: 16777216,
} as const;
