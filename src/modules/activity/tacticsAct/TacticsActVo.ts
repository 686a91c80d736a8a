import { TimedOfferVo } from '../offers/TimedOfferVo.ts';

export class TacticsActVo extends TimedOfferVo {}
