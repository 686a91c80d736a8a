import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { press } from '#tests/support/screen.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { HeroRebornActConst } from './HeroRebornActConst.ts';

const choose = () =>
  modelOf(ControllerConst.HeroRebornAct)?.notify(
    HeroRebornActConst.chosen,
    modelOf(ControllerConst.Hero)?.getRecruitedHeros()[0]?.id ?? 0,
  );

export const openings: Openings = {
  HeroRebornActView: [],
  'HeroRebornActView.chosen': { after: choose },
  HeroRebornActSelectView: [],
  'HeroRebornActSelectView.menu': { after: () => press('kindBtn') },
};
