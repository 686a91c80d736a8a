/** Ends the client that `startClient` has started, while there is one. */
export const running: { end?: (() => void) | undefined } = {};
