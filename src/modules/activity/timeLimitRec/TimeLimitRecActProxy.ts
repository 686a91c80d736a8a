import { RecruitTypes } from '#modules/hero/recruit/RecruitConst.ts';
import { RecruitEventProxy } from './RecruitEventProxy.ts';
import type { TimeLimitRecModel } from './TimeLimitRecModel.ts';

const { Recruit6, Recruit7 } = RecruitTypes;

export class TimeLimitRecActProxy extends RecruitEventProxy<TimeLimitRecModel> {
  sendRecruitHeroReq = (type: number) =>
    this.requestInTurn('LIMIT_STORE_REQ', { type }, (body, key) =>
      this.onRecruitHeroRes(type === 2 ? Recruit7 : Recruit6, body.reward, body, key),
    );
}
