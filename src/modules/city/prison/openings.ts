import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PrisonerType } from '#framework/ids/PrisonerType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const captive = (at: number) => (): [number] => [modelOf(ControllerConst.Prison)?.cv[at]?.id ?? 1];
const captured = (): [number] => [modelOf(ControllerConst.Prison)?.bcv[0]?.id ?? 1];

export const openings: Openings = {
  PrisonMain: [],
  'PrisonMain.captured': [PrisonerType.CAPTURED],
  CaptiveOperateView: captive(0),
  'CaptiveOperateView.ransom': captive(1),
  SetupRansomView: captive(0),
  RedeemHeroView: captured,
  HeroRevivalView: [],
  BuySoulView: [],
};
