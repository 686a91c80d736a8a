/** A game server as the account server lists it. */
export interface ServerRecord {
  readonly id: number | string;
  /** What the player calls it. */
  readonly ne: string;
  /** Address of its socket, and another one for channels that need it. */
  readonly ad: string;
  readonly ws?: string;
  /** Digits that tell its state, such as "10_8_4": see `hasState`. */
  readonly label: string;
  /** Why it is closed. */
  readonly tips?: string;
}

const ServerState = { closed: '3', fresh: '4', hot: '7' } as const;

/** A digit counts wherever it stands: "13" means closed, too. */
export const hasState = ({ label }: ServerRecord, state: keyof typeof ServerState): boolean =>
  String(label).includes(ServerState[state]);
