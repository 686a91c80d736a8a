import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { BossUpdate } from './messages.ts';

const model = () => loadedModel(ControllerConst.Boss);
const own = () => loadedModel(ControllerConst.Avatar).avatarInfo?.id ?? 0;

const names = ['Black Tiger', 'Iron Lotus', 'Swift Crane', 'Grey Wolf', 'Silver Reed', 'Old Pine'];
const ranks = () => names.map((name, at) => ({ id: at === 3 ? own() : at + 1, r: at + 1, name, sn: 'S1' }));
const ranked = (): BossUpdate => ({
  atk: ranks().map((row, at) => ({ ...row, at: 24 - 2 * at })),
  dmg: ranks().map((row, at) => ({ ...row, at: 3, d: 840_000 - 60_000 * at })),
  atr: 4,
  dr: 4,
  at: 18,
  d: 660_000,
});
const killer = { h: 20005, n: 'Black Tiger', sn: 'S1' };
const coming: BossUpdate = { cd: 250_000, cds: [], cdt: [], k: killer };

const after = (update: () => BossUpdate) => () => {
  model().refreshDatasByService(update());
  return [] as const;
};

export const openings: Openings = {
  'Embattle.BOSS': formation('BOSS'),
  'Embattle.NOWBOSS': formation('NOWBOSS'),
  'Embattle.MULITBOSS': formation('MULITBOSS'),
  BossMain: after(() => ({ ...ranked(), cd: 0, cds: [64_000, 8000, 100_000, 8000], cdt: [100, 8, 100, 8], atCd: 0 })),
  'BossMain.resting': after(() => ({
    ...ranked(),
    cd: 0,
    cds: [64_000, 8000],
    cdt: [100, 8],
    atCd: 42_000,
    muCd: 190_000,
  })),
  'BossMain.betweenBars': after(() => ({ ...ranked(), cd: 0, cds: [6000, 90_000, 8000], cdt: [8, 100, 8] })),
  'BossMain.struck': {
    args: after(() => ({ ...ranked(), cd: 0, cds: [64_000, 8000], cdt: [100, 8] })),
    after() {
      const view = () => App.ViewManager.getOpenView(ViewConst.BossBattle);
      clock.after(100, () => view()?.pushHitList([1, 4, 3].map((t) => ({ t: t as 1, d: 24_000, n: 'Black Tiger' }))));
      clock.after(2500, () => view()?.showRanks(false));
    },
  },
  'BossMain.tapHim': {
    args: after(() => ({ ...ranked(), cd: 0, cds: [64_000, 8000], cdt: [100, 8] })),
    after: () =>
      clock.after(300, () => App.ViewManager.getOpenView(ViewConst.BossBattle)?.actionLayerView.setVisibleState(false)),
  },
  'BossMain.coming': after(() => ({ ...ranked(), ...coming })),
  'BossMain.nobodyYet': after(() => ({ cd: 0, cds: [90_000, 8000], cdt: [100, 8], atk: [], dmg: [], atr: 0, dr: 0 })),
  'BossMain.fallen': after(() => ({ ...ranked(), cd: 0, cds: [], cdt: [] })),
  'BossMain.rewards': {
    args: after(() => ({ ...ranked(), ...coming, onePunch: 1, obOne: 0, obAtk: 0 })),
    after: () =>
      clock.after(300, () => {
        App.ViewManager.getOpenView(ViewConst.BossMain)?.tabs.openSeclectView(ViewConst.BossReward);
      }),
  },
  BossSweap: () => [
    [1, 2, 3, 4, 5].map((number) => ({
      d: Number(number === 5),
      ob: [30001, 30016, 2].map((k) => ({ k, v: 3 * number })),
    })),
  ],
  BossWarn: after(() => ({ cd: 45_000 })),
};
