import { TimedOfferVo } from '../activity/offers/TimedOfferVo.ts';

export class TacticsActVo extends TimedOfferVo {}
