import { registerClass } from '#engine/classes.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { OfficialType } from './OfficialConst.ts';
import { OfficialUtil } from './OfficialUtil.ts';

const heroes = () => modelOf(ControllerConst.Hero);

/** Which offices can be filled. Who holds them stands in the model of the heroes. */
export class OfficialModel extends BaseModel {
  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(
      ViewConst.OfficialMain,
      ViewConst.OfficialInterior,
      ViewConst.OfficialInteriorDetail,
      ViewConst.OfficialMilitary,
      ViewConst.OfficialSelectView,
      ViewConst.HomeBase,
      ViewConst.HomeHead,
      ViewConst.OverView,
    );
  }

  /** Ids of the open offices of an `OfficialType`. */
  getUnlockOfficial = (type: number): number[] =>
    OfficialUtil.getOfficialListByType(type)
      .flatMap(({ id }) => BuildConfig.getOfficial(id))
      .filter(({ open }) => !OfficialUtil.getOpening(open).lock)
      .map(({ id }) => id);

  /** Whether some open office of the type has no holder. Before the server has told of any, none is missed. */
  isVacant(type: number): boolean {
    const model = heroes();
    return !!model?.isOfficialLoaded && this.getUnlockOfficial(type).some((office) => !model.ofHero[office]);
  }

  /** The same for dots and signs, which would stand for ever while no hero is free. */
  isInterior = (): boolean => this.canFill(OfficialType.Interior);
  isMilitary = (): boolean => this.canFill(OfficialType.Military);
  private canFill = (type: number): boolean => this.isVacant(type) && this.hasUnAppointHero(type);

  /** Whether some hero holds no office of the type. */
  hasUnAppointHero = (type: number): boolean =>
    (heroes()?.getHeros() ?? []).some(({ ifc, ofc }) => (type === OfficialType.Interior ? ifc : ofc) === 0);
}

registerClass('OfficialModel', OfficialModel);
