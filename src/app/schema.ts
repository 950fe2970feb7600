/** Makes all message records known, those of the features too. Whoever speaks for the server imports this file. */
import '../net/records';

import.meta.glob(['../*/schema.ts', '../*/*/schema.ts', '../*/*/*/schema.ts', '../*/*Schema.ts'], { eager: true });
