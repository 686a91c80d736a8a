import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { type AttrVo, attrsOf } from '#modules/equip/attributes/AttrVo.ts';
import { ChallengeConfig } from './ChallengeConfig.ts';
import type { BloodWarState } from './messages.ts';
import { BloodWarVo } from './records/BloodWarVo.ts';

/** Attributes that the bonuses of a run raise. */
const raisedAttributes = [AttrIds.TROOPS, AttrIds.PHYDEF, AttrIds.TACTDEF, AttrIds.VIOLENTTRA] as const;

export class BloodWarModel extends BaseModel {
  readonly bloodWar = new BloodWarVo();

  constructor(controller?: BaseController) {
    super(controller);
    const { BloodWarMain, BloodWarBig, BloodWarReport, WarHallView, HomeBase, HomeHead, OverView } = ViewConst;
    this.addListenerView(BloodWarMain, BloodWarBig, BloodWarReport, WarHallView, HomeBase, HomeHead, OverView);
  }

  loadBloodWarData(state: BloodWarState): void {
    this.bloodWar.update(state);
  }

  /** What bonuses add to an attribute in this run, as a share of 1. */
  getEffectAttrValueById = (attribute: number): number => this.bloodWar.adda.find(({ k }) => k === attribute)?.v ?? 0;

  getEffectAttr = (): AttrVo[] => attrsOf(raisedAttributes.map((k) => ({ k, v: this.getEffectAttrValueById(k) })));

  /** Runs that can still be begun today. */
  get runsLeft(): number {
    return ChallengeConfig.getNumber('playTimes') - this.bloodWar.c;
  }

  /** One for runs that are left, one for a run that is on. */
  getRedNum = (): number => Number(this.runsLeft > 0) + Number(this.bloodWar.cp !== 0);

  /** The run that is on counts as well. */
  getLefttime = (): number => this.runsLeft + Number(this.bloodWar.cp !== 0);
}
