/**
 * Adds the types of the purchase request and its reply to the message table.
 */
declare module '#framework/net/Messages.ts' {
  interface Messages {
    EXAMPLE_BUY_REQ: { id: number; count: number };
    EXAMPLE_BUY_RES: { ob: Reward[] };
  }
}

/**
 * Makes this a module, so that the block above extends `Messages` instead of declaring it anew.
 */
export {};
