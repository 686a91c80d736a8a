import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { LeagueTreasureTab } from '#framework/ids/LeagueTreasureTab.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { sampleLeague } from '../league/samples.ts';
import type { TreasureUpdate } from './messages.ts';

const opened = (tab: LeagueTreasureTab, update: TreasureUpdate, notice: keyof typeof ProtoType) => ({
  args: (): [LeagueTreasureTab] => {
    showAsMember({ ...sampleLeague, of: LeagueJobId.level1 });
    return [tab];
  },
  // The server has answered by then, and is overruled.
  after: () =>
    clock.after(300, () => {
      const model = loadedModel(ControllerConst.LeagueTreasure);
      model.refreshDatasByService(update);
      model.notify(ProtoType[notice] as typeof ProtoType.TREASURE_LOAD_MINE_RES);
    }),
});

const { lists, mines, helps } = LeagueTreasureTab;
const owner = { id: 900_001, n: 'Quiet Strings', a: 2, w: 1, vipLv: 3 };

export const openings: Openings = {
  LeagueTreasureView: () => {
    showAsMember({ ...sampleLeague, of: LeagueJobId.level1 });
    return [];
  },
  'LeagueTreasureView.paid': opened(lists, { d: 4, dn: 2, fdcd: 1500, fr: 0, cr: 1 }, 'TREASURE_LOAD_LIST_RES'),
  'LeagueTreasureView.empty': opened(lists, { list: [] }, 'TREASURE_LOAD_LIST_RES'),
  'LeagueTreasureView.own': opened(
    mines,
    {
      mine: [
        { tid: 3, tsid: 1, fh: 1, gcd: 6900 },
        { tid: 5, tsid: 2, gcd: 5000 },
        { tid: 8, tsid: 3, hn: 'Silver Lion', tcd: 3900 },
        { tid: 10, tsid: 4, hn: 'Silver Lion', tcd: 0 },
      ],
    },
    'TREASURE_LOAD_MINE_RES',
  ),
  'LeagueTreasureView.help': opened(
    helps,
    {
      h: 7,
      help: [
        { tid: 4, tsid: 5, tcd: 3601, ...owner },
        { tid: 2, tsid: 6, ...owner },
      ],
      askhelp: [{ tid: 9, tsid: 7, ...owner }],
    },
    'TREASURE_LOAD_HELP_RES',
  ),
};
