import type { EventBody } from '../activity/messages.ts';

export interface IntendActBody extends EventBody {
  /** Counts by goal. Without any, all goals begin anew. */
  ms?: Readonly<Record<number, number>>;
  /** The goals whose rewards were claimed. */
  takes?: readonly number[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    INTEND_REQ: { id: number };
    INTEND_RES: IntendActBody;
  }
}
