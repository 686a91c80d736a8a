import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { DonateReturnBody } from '#modules/activity/donateReturn/messages.ts';
import type { Lord } from '../../core/Lord.ts';
import { type EventModule, eventModule, isRunning } from './events.ts';

const share = 0.2;

export const donateReturn: EventModule<undefined> = eventModule({
  event: {
    id: ActivityIds.DONATE_RETURN,
    needs: SystemId.alliance,
    conf: (): DonateReturnBody => ({ br: share }),
  },
});

/** Which part of his donations a lord gets back now. */
export const returnedShare = (lord: Lord): number => (isRunning(lord, donateReturn) ? share : 0);
