import type { FrameHead } from './frame.ts';

/** What every listener of a reply or a push receives. */
export interface ServerMessage<Body = unknown> {
  /** `state` 200 means success. */
  readonly head: FrameHead;
  readonly body: Body;
}
