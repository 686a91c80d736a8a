import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { showAsMember } from '#tests/support/alliance.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { LeagueConfig } from './LeagueConfig.ts';
import { LeagueAttrType, LeagueFT } from './LeagueEnums.ts';
import { LeagueVo } from './records/LeagueVo.ts';
import type { LeagueRecord } from './records/wire.ts';
import { sampleLeague } from './samples.ts';

const { level4: leader, level3: deputy, level1: member } = LeagueJobId;
const model = () => loadedModel(ControllerConst.League);

const as =
  <const Arguments extends unknown[]>(of: LeagueJobId, args: Arguments, more: LeagueRecord = {}) =>
  () => {
    const uft = [LeagueFT.Flag, LeagueFT.Totem].flatMap((kind) =>
      LeagueConfig.getFlagList(kind, -1).map((k) => ({ k, v: -1 })),
    );
    showAsMember({ ...sampleLeague, of, uft: [...uft, { k: 161, v: 1, cd: 93_000 }], ...more });
    return args;
  };

/** The server has answered by then, and is overruled. */
const soon = (show: () => void) => clock.after(300, show);

const inviter = { name: 'Quiet Strings', ic: 3, wi: 1 };
const other = (more: LeagueRecord = {}) => new LeagueVo({ ...sampleLeague, id: 7, ...more });

/** Somebody who can be appointed and expelled. */
function someMember(): number {
  const id = 900_777;
  model().loadMemberList([{ aid: id, nm: 'Silver Lion', lv: 32, of: member, sc: 20_100_000 }]);
  return id;
}

export const openings: Openings = {
  LeagueJoin: () => {
    model().isShowFirst = true;
    return [];
  },
  'LeagueJoin.order': {
    after: () => App.ViewManager.getOpenView(ViewConst.LeagueJoin)?.sortBtn.emit('tap', undefined as never),
  },
  LeagueInfo: () => [other()],
  'LeagueInfo.open': () => [other({ aw: 2, lv: 0, sc: 0, rk: -1, ww: '' })],
  LeagueCreate: [213, 113],
  LeagueFlag: [113, 213, true],
  'LeagueFlag.own': as(leader, [113, 213, false]),
  'LeagueFlag.timed': {
    args: as(leader, [161, 213, false]),
    after: () => App.ViewManager.getOpenView(ViewConst.LeagueFlag)?.tabList.onSelectHandler?.(LeagueFT.Flag),
  },
  LeagueFirst: [],

  LeagueView: as(leader, []),
  'LeagueView.member': as(member, [], { apn: 0, rk: -1 }),
  LeagueMember: as(member, []),
  'LeagueMember.officer': {
    args: as(deputy, []),
    after: () => App.ViewManager.getOpenView(ViewConst.LeagueMember)?.changeTab(LeagueAttrType.State),
  },
  LeagueChange: () => {
    as(leader, [])();
    return [someMember()];
  },
  'LeagueChange.deputy': () => {
    as(deputy, [])();
    return [someMember()];
  },
  LeagueJobPower: [],
  LeagueAddtion: [],

  LeagueManager: as(leader, []),
  'LeagueManager.member': as(member, []),
  LeagueChangeName: as(leader, []),
  LeagueChangeNotice: as(leader, []),
  LeagueMail: as(leader, []),
  'LeagueMail.noneLeft': as(leader, [], { dm: 3 }),
  LeagueLog: {
    args: as(leader, []),
    after: () =>
      soon(() => {
        const entry = (_: unknown, at: number) => ({
          ...{ t: clock.date() - at * 4_000_000, ty: 1 + (at % 16) },
          f: ['Quiet Strings', 'Silver Lion'],
        });
        model().loadLeagueLogs({ vo: Array.from({ length: 60 }, entry) });
        model().notify();
      }),
  },
  LeagueApply: as(leader, []),
  'LeagueApply.three': {
    args: as(leader, []),
    after: () =>
      soon(() => {
        const lord = { lv: 31, sc: 240_500, ic: 2, wi: 1 };
        const names = ['Old Bow', 'Young Phoenix', 'Two Daggers'];
        model().loadApplyList(names.map((nm, at) => ({ aid: 910_000 + at, nm, ...lord })));
        model().notify(ProtoType.LEAGUE_APPLIES_LOAD_RES);
      }),
  },
  LeagueJoinSetting: as(leader, []),
  LeagueInvitation: as(leader, []),

  LeagueBeInvitationItem: {
    after: () => {
      const invitation = { id: 7, nm: 'Jade River', tt: 213, fg: 113 };
      model().league = undefined;
      model().beInvitationList = [];
      model().addBeInvitationVo(invitation);
    },
  },
  LeagueBeInvitation: () => [other(), { ...inviter, time: clock.date() }],
};
