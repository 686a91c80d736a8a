import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { sampleLeague } from '../league/samples.ts';
import { LeagueWelfareTab } from './LeagueWelfareSkin.ts';

const as = (job: LeagueJobId) => (): [] => {
  showAsMember({ ...sampleLeague, of: job });
  return [];
};
const { level4: leader, level1: member } = LeagueJobId;
const model = () => loadedModel(ControllerConst.LeagueWelfare);
const recruitToken = 30001;

export const openings: Openings = {
  LeagueWelfareView: as(leader),
  'LeagueWelfareView.detail': {
    args: as(leader),
    after: () => clock.after(400, () => loadedModel(ControllerConst.Pack).setItemId(ItemIds.COIN, true)),
  },
  'LeagueWelfareView.honours': {
    args: as(member),
    after: () =>
      App.ViewManager.getOpenView(ViewConst.LeagueWelfareView)?.tabList.onSelectHandler?.(LeagueWelfareTab.honor),
  },
  'LeagueWelfareView.empty': {
    args: as(member),
    after: () =>
      clock.after(400, () => {
        model().refreshDatasByService({ i: [] });
        model().notify(ProtoType.LEAGUE_REWARD_LOAD_RES);
      }),
  },
  WelfareAllotView: () => {
    as(leader)();
    return [recruitToken, 24];
  },
  'WelfareAllotView.tooMany': {
    args: () => {
      as(leader)();
      return [recruitToken, 24];
    },
    after: () =>
      clock.after(500, () => {
        const box = App.ViewManager.getOpenView(ViewConst.WelfareAllotView)?.allBox;
        if (box) box.selected = true;
        box?.emit('change');
      }),
  },
  LeagueAllotDetailView: {
    args: as(member),
    after: () =>
      clock.after(400, () => {
        const record = { l: 'Jade River', m: 'Silver Lion', i: { k: recruitToken, v: 2 } };
        const r = Array.from({ length: 9 }, (_, at) => ({ ...record, time: clock.date() - at * 4_000_000 }));
        model().refreshDatasByService({ r });
        model().notify(ProtoType.LEAGUE_REWARD_RECORD_LOAD_RES);
      }),
  },
  'LeagueAllotDetailView.none': as(member),
};
