import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { DonateReturnBody } from '#modules/activity/donateReturn/messages.ts';
import type { Lord } from '../../core/Lord.ts';
import { type EventModule, eventModule, isRunning } from './events.ts';

const share = 0.2;

/** The event comes and goes while the lord plays. */
export const donateReturn: EventModule<undefined> = eventModule({
  event: {
    id: ActivityIds.DONATE_RETURN,
    runs: 1200,
    stays: 120,
    away: 300,
    conf: (): DonateReturnBody => ({ br: share }),
  },
});

/** Which part of his donations a lord gets back now. */
export const returnedShare = (lord: Lord): number => (isRunning(lord, donateReturn) ? share : 0);
