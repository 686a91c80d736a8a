/** How the invasion trial stands. What is left out of an update stays as it was. */
export interface InvadeUpdate {
  /** 0 not opened, 1 running, 2 over. */
  ss?: number;
  /** Scores of the player and of his alliance; `ilp` takes the place of `lp` among the rewards unless it is -1. */
  itl?: number;
  lp?: number;
  ilp?: number;
  /** Goals whose rewards can be claimed, and those that were. */
  as?: number[];
  hs?: number[];
  /** The reward for the player's place: 1 waits, 2 is taken. */
  rs?: number;
  /** 1 once the places are final. */
  ac?: number;
  /** No screen reads these. */
  cg?: number;
  itu?: number;
  ilt?: number;
  lt?: number;
  co?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    INVADE_LOAD_REQ: Empty;
    INVADE_LOAD_RES: InvadeUpdate;
    INVADE_PUSH: InvadeUpdate;
    INVADE_OPEN_REQ: Empty;
    INVADE_OPEN_RES: Empty;
    INVADE_GETRANKAWARD_REQ: Empty;
    /** `rs` 2: it is taken. */
    INVADE_GETRANKAWARD_RES: { ob?: Reward[]; rs: number };
    INVADE_GETAWARD_REQ: { tid: number };
    /** Goals whose rewards can be claimed now, and those that were. */
    INVADE_GETAWARD_RES: { ob?: Reward[]; as?: number[]; hs?: number[] };
  }
}
