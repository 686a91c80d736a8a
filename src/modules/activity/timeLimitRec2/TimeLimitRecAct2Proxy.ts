import { RecruitTypes } from '#modules/hero/recruit/RecruitConst.ts';
import { RecruitEventProxy } from '../timeLimitRec/RecruitEventProxy.ts';
import type { TimeLimitRec2Model } from './TimeLimitRec2Model.ts';

const { Recruit8, Recruit9 } = RecruitTypes;

export class TimeLimitRecAct2Proxy extends RecruitEventProxy<TimeLimitRec2Model> {
  sendRecruitHeroReq = (type: number) =>
    this.requestInTurn('LIMIT_STORE2_REQ', { type }, (body, key) =>
      this.onRecruitHeroRes(type === 2 ? Recruit9 : Recruit8, body.reward, body, key),
    );
}
