interface Running {
  /** Ends the client that `startClient` has started, while there is one. */
  end?: (() => void) | undefined;
  /** What client and server have logged in the running test, diagnostics too. */
  readonly log: string[];
}

export const running: Running = { log: [] };
