import type { EventBody } from '../activity/messages.ts';

export interface FeatherFosterBody extends EventBody {
  /** How often each good of the table was bought. */
  buy?: Record<number, number>;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    WING_BUY_REQ: { id: number };
    WING_BUY_RES: FeatherFosterBody;
  }
}
