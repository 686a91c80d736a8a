/** A buff that works. */
export interface Buff {
  /** Its id. */
  i: number;
  /** Seconds left when it was sent, -1 for ever. */
  t: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUFF_LOAD_REQ: Empty;
    /** All that work. */
    BUFF_LOAD_RES: { bs?: Buff[] };
  }
}
