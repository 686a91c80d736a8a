import { RecruitTypes } from '#modules/hero/recruit/RecruitConst.ts';
import { RecruitEventProxy } from '../timeLimitRec/RecruitEventProxy.ts';
import type { TimeLimitRec3Model } from './TimeLimitRec3Model.ts';

const { Recruit10, Recruit11 } = RecruitTypes;

export class TimeLimitRecAct3Proxy extends RecruitEventProxy<TimeLimitRec3Model> {
  sendRecruitHeroReq = (kind: number) =>
    this.requestInTurn('NEWDRAW_REQ', { isTen: kind === 2 }, (body, key) =>
      this.onRecruitHeroRes(kind === 2 ? Recruit11 : Recruit10, body.ob, body, key),
    );
}
