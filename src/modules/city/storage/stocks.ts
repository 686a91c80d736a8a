/** What the city has of a resource. */
export interface Stock {
  /** `ResourceConst` */
  readonly id: number;
  /** How much the city can hold, and how much of what lies open no enemy can take. */
  readonly limit: number;
  readonly protect: number;
  /** In an hour. */
  readonly output: number;
  /** Rewards and what comes from items are safe, however much it is; the rest lies open. */
  readonly safe: number;
  readonly open: number;
}

/** The same as it is drawn: what is safe for whatever reason, what an enemy could take, and room for all. */
export interface Stocked {
  readonly safe: number;
  readonly risk: number;
  readonly room: number;
}

export function stocked({ limit, protect, safe, open }: Stock): Stocked {
  const risk = Math.max(0, open - protect);
  return { safe: safe + open - risk, risk, room: limit };
}
