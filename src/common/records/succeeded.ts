import type { ServerMessage } from '#framework/net/ServerMessage.ts';

export const succeeded = ({ head }: ServerMessage): boolean => head.state === 200;
