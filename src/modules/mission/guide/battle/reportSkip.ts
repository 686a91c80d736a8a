import { FireEventType } from '#boot/platform/FireEventType.ts';

/** Tells the channel that the opening is over. Its statistics count on getting the event twice. */
export function reportSkip(): void {
  for (let time = 0; time < 2; time++) void platform.fireEvent(FireEventType.COLLECT, 'StartTutorial');
}
