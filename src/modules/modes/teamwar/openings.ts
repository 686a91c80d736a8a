import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation } from '#tests/support/sampleFormations.ts';
import { sampleBattle, sampleFight } from '#tests/support/sampleReports.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { MemberRecord, TeamRecord, TeamReportRecord } from './messages.ts';
import { CommonBuyType } from './TeamwarConst.ts';
import { TeamwarReportVo } from './TeamwarReportVo.ts';

const model = () => loadedModel(ControllerConst.Teamwar);
const chapter = 3;
const own = () => loadedModel(ControllerConst.Avatar).avatarInfo?.id ?? 0;

const heros = (...ids: number[]): MemberRecord['heros'] =>
  Object.fromEntries(ids.map((id, at) => [at + 1, { id, level: 40 + at, quality: 3, star: 3 }]));
const member = (aid: number, n: string, level: number): MemberRecord => ({
  aid,
  n,
  level,
  sname: 'S1',
  s: 40_000 * level,
  icon: 3,
  wig: 1,
  v: 4,
  heros: heros(20005, 20007, 20006, 20001, 20004, 20008),
});

const sampleTeam = (isCaptain: boolean, more: Partial<TeamRecord> = {}): TeamRecord => {
  const me = member(own(), 'Jade Wolf', 99);
  const others = [member(7, 'Black Tiger', 68), member(8, 'Iron Lotus', 71)];
  const vos = isCaptain ? [me, ...others] : [others[0], me];
  return { uid: 5, tid: chapter, leader: vos[0].aid, full: 1, time: 0, vos, ...more };
};

const room = (isCaptain: boolean, more?: Partial<TeamRecord>) => () => {
  model().updateData({ vo: sampleTeam(isCaptain, more) });
  return [] as const;
};

const sampleReport = (rid: number, win: 0 | 1): TeamReportRecord => {
  const stars = [1, 2, 3].map((k) => ({ k, v: Number(win === 1 && k < 3) }));
  const f = [sampleFight(false, false), sampleFight(win === 1, false)];
  const more = { id: rid, f, stars, twTid: chapter, ob: win ? [30, 31].map((k) => ({ k, v: 4 })) : [] };
  const reportMsg = sampleBattle(RpTargetType.TEAMWAR, win === 1, more);
  return { rid, win, read: Number(rid > 2), tid: chapter, reportMsg };
};

const onTab = (tab: number, prepare?: () => void) => () => {
  prepare?.();
  return [tab] as const;
};

export const openings: Openings = {
  'EmbattleSingle.Teamwar': formation('Teamwar'),
  TeamwarMainView: [],
  'TeamwarMainView.resting': onTab(ViewConst.TeamwarView, () => model().updateData({ count: 0, cd: 5000, hids: '' })),
  'TeamwarMainView.reports': {
    args: [ViewConst.TeamwarReportView],
    after: () =>
      clock.after(500, () => {
        model().updateData({ rps: [sampleReport(1, 1), sampleReport(2, 0), sampleReport(3, 1)] });
        model().notify(ProtoType.TEAMWAR_REPORT_RES);
      }),
  },
  'TeamwarMainView.ranking': [ViewConst.TeamwarRankView],
  'TeamwarMainView.rewards': [ViewConst.TeamwarRewardView],
  TeamwarReadyView: room(true),
  'TeamwarReadyView.member': room(false),
  'TeamwarReadyView.emoji': {
    args: room(true, { time: 1 }),
    after: () => {
      const eid = { k: 7, v: 1 };
      model().notify(ProtoType.TEAMWAR_TEAM_PUSH, { eid });
    },
  },
  TeamwarAtkDetailView: () => [new TeamwarReportVo(sampleReport(1, 1))],
  'TeamwarAtkDetailView.lost': () => [new TeamwarReportVo(sampleReport(2, 0))],
  'TeamwarAtkDetailView.shared': () => [new TeamwarReportVo(sampleReport(1, 1)), true],
  CommonBuyView: () => [{ buyStr: 'You can buy 5 more today', maxnum: 5, type: CommonBuyType.teamwar }],
};
