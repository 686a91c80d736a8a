import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PrisonerType } from '#framework/ids/PrisonerType.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { CaptiveStatus } from './PrisonConst.ts';

const prisoner = (id: number, hid: number) => ({
  id,
  hid,
  lv: 36,
  qt: 4,
  st: CaptiveStatus.CUSTODY,
  sr: 1.4,
  cr: 0,
  ava: { k: 1, v: 'Wu Shujun' },
  lg: { v: 'Bronze Sparrow' },
});
const withRansom = (id: number, hid: number) => ({
  ...prisoner(id, hid),
  cr: 1,
  rs: { k: ResourceConst.WOOD, v: 22_300 },
});

/** Some lords hold nobody, and nobody holds their heroes: they get samples. */
const captive = (at: number) => (): [number] => {
  const prison = loadedModel(ControllerConst.Prison);
  if (!prison.cv[at]) prison.updateJailData({ cv: [prisoner(9001, 20_004), withRansom(9002, 20_008)] });
  return [prison.cv[at]?.id ?? 1];
};
const captured = (): [number] => {
  const prison = loadedModel(ControllerConst.Prison);
  if (!prison.bcv[0]) prison.updateJailData({ bcv: [withRansom(9003, 20_005)] });
  return [prison.bcv[0]?.id ?? 1];
};

export const openings: Openings = {
  PrisonMain: [],
  'PrisonMain.captured': [PrisonerType.CAPTURED],
  CaptiveOperateView: captive(0),
  'CaptiveOperateView.ransom': captive(1),
  SetupRansomView: captive(0),
  RedeemHeroView: captured,
  HeroRevivalView: [],
  'HeroRevivalView.none'() {
    for (const hero of loadedModel(ControllerConst.Hero).getDeadHeros()) hero.d = 0;
    return [];
  },
  BuySoulView: [],
};
