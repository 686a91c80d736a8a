import type { FrameHead } from './frame.ts';

/** What every listener of a reply or a push receives. */
// biome-ignore lint/suspicious/noExplicitAny: a module that wants more gives the type of its body
export interface ServerMessage<Body = any> {
  /** `state` 200 means success. */
  readonly head: FrameHead;
  readonly body: Body;
}
