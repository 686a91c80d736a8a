/** Names of the last winners; empty while there is none. */
export interface Winners {
  /** The winners of the quiz, the arena and the king's duel. */
  xb?: string;
  af?: string;
  kf?: string;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUILD_WARHALL_REQ: Empty;
    BUILD_WARHALL_RES: Winners;
  }
}
