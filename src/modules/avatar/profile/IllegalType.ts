/** State codes with which the server refuses a name or a signature. */
export const IllegalType = {
  IllegalCONT: 223,
  LONG: 224,
  NULL: 225,
  SPECIALCHAR: 232,
  REPEAT: 233,
} as const;
