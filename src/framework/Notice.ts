import type { ProtoType } from './ids/ProtoType.ts';

/**
 * The key of a change that no message names, with what is told along with it. It stands in the module's constants:
 * `BUILD_INFO_REFRESH: 30 as NoticeId<[place: number]>`.
 */
export type NoticeId<Details extends unknown[] = []> = (number | string) & { readonly details: Details };

/** The key of a reply or a push, such as "-233". */
export type WireNotice = Extract<(typeof ProtoType)[keyof typeof ProtoType], string>;

/** What a model says has changed. Only a `WireNotice` tells by itself which model it comes from. */
export type Notice = WireNotice | NoticeId<unknown[]>;
