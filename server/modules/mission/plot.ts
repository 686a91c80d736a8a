import { assign } from '#engine/assign.ts';
import type { Cancel } from '#engine/clock.ts';
import type { ChapterRecord, TargetRecord } from '#modules/mission/plot/messages.ts';
import { ClientPlotId } from '#modules/mission/plot/PlotConst.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { Mode } from '#resource/tables/src/ids/goals.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { campaign } from '../modes/campaign/campaign.ts';
import { mission } from './mission.ts';
import { Known, progressOf } from './progress.ts';

interface Story {
  /** 0 before it begins. */
  chapter: number;
  isTaken: boolean;
  /** Ids of targets. */
  readonly claimed: Set<number>;
  hasLooked: boolean;
  /** Absent until his client has loaded the story. */
  known: Known | undefined;
  /** Takes back the news that are to be told in a moment. */
  dropNews?: Cancel;
}

const [underWay, reached, taken] = [0, 1, 2];

/** The story's chapters. Their targets move with the goals of all modules. */
export const plot: GameModule<Story> = {
  state: (lord) => ({
    chapter: lord.situation === 'new' ? 0 : chapterReached(lord),
    isTaken: false,
    claimed: new Set(),
    hasLooked: false,
    known: undefined,
  }),

  goals: { look: (lord) => (lord.of(plot).hasLooked ? 1 : 0) },

  requests: handlers({
    PLOT_LOAD_REQ(lord) {
      lord.of(plot).known = new Known();
      return { c: news(lord) };
    },

    PLOT_TAKE_TARGET_AWARD_REQ(lord, { tid }) {
      const state = lord.of(plot);
      const target = targetsOf(lord).find(({ i }) => i === tid) ?? refuse(Reason.unknown);
      if (target.t !== reached) refuse(target.t === taken ? Reason.alreadyClaimed : Reason.notReached);
      state.claimed.add(tid);
      // The client takes the first target of the reply for the claimed one.
      const claimed = { ...target, t: taken };
      state.known?.tell(tid, claimed);
      return { c: { ts: [claimed] }, ob: lord.open(lord.tables.number('plot_base', tid, 'drop')) };
    },

    PLOT_TAKE_CHAPTER_AWARD_REQ(lord) {
      const state = lord.of(plot);
      if (state.isTaken) refuse(Reason.alreadyClaimed);
      if (state.chapter === 0 || targetsOf(lord).some(({ t }) => t !== taken)) refuse(Reason.notReached);
      state.isTaken = true;
      const { lv } = lord.record;
      const listed = lord.open(lord.tables.number('plot_chapter', state.chapter, 'drop'));
      const o = openNext(lord) ? 1 : 0;
      // As with quests: what follows stands free of them.
      const ob = o || lord.record.lv > lv ? [] : listed;
      return { c: news(lord), ob, o };
    },

    PLOT_CHECK_FINISH_REQ(lord, { plotId }) {
      if (plotId !== ClientPlotId.id_104) refuse(Reason.unknown);
      lord.of(plot).hasLooked = true;
      return {};
    },
  }),

  /** After the reply to what has moved the story. */
  settle(lord) {
    const state = lord.of(plot);
    if (!state.known) return;
    state.dropNews?.();
    state.dropNews = lord.later(0, () => {
      const hasOpened = openNext(lord);
      const c = news(lord);
      if (hasOpened) lord.push('PLOT_DATA_PUSH', { c, o: 1, i: lord.of(plot).chapter });
      else if (c.ts?.length) lord.push('PLOT_DATA_PUSH', { c });
    });
  },
};

/** Where the story of a lord of long standing has come to: his campaign has come as far, or he could not go on. */
function chapterReached(lord: Lord): number {
  const { tables, record } = lord;
  const stages = tables.rows('plot_base').filter(({ type }) => type === Mode.stage);
  const isWithinReach = (chapter: RowOf<'plot_chapter'>) =>
    stages.every(({ cid, goal }) => {
      return cid !== chapter.id || lord.of(campaign).chapter(tables.number('dragon_base', goal, 'chapterid'));
    });
  const reached = tables
    .rows('plot_chapter')
    .findLast((chapter) => chapter.condition <= record.lv && isWithinReach(chapter));
  return reached?.id ?? 0;
}

function targetsOf(lord: Lord): TargetRecord[] {
  const { chapter, claimed } = lord.of(plot);
  const rows = lord.tables.rows('plot_base').filter(({ cid }) => cid === chapter);
  return rows.map((row) => {
    const [i, y] = [row.id, row.num];
    const x = claimed.has(i) ? y : progressOf(lord, row.type, row);
    return { i, t: claimed.has(i) ? taken : x >= y ? reached : underWay, x, y };
  });
}

/** The next target, and those for which the lord can set out already. The client says of others that they are not open yet. */
function openTargets(lord: Lord): TargetRecord[] {
  const targets = targetsOf(lord);
  const next = targets.find(({ t }) => t !== taken);
  return targets.filter(
    (target) =>
      target === next || target.t !== underWay || lord.tables.number('plot_base', target.i, 'level') <= lord.record.lv,
  );
}

/** The chapter, with those of its targets that the client does not know as they are. */
function news(lord: Lord): ChapterRecord {
  const { chapter, isTaken, known = new Known() } = lord.of(plot);
  return { i: chapter, t: isTaken ? 1 : 0, ts: openTargets(lord).filter((target) => known.tell(target.i, target)) };
}

/** Opens the next chapter if the lord is ready for it. The first one waits until the main tasks have shown him round. */
function openNext(lord: Lord): boolean {
  const state = lord.of(plot);
  const { tables, record } = lord;
  const isFirst = state.chapter === 0;
  const isDue = isFirst ? lord.of(mission).claimed.has(tables.setting('plot_init', 'beginsAfter')) : state.isTaken;
  const next = isFirst ? 1 : tables.number('plot_chapter', state.chapter, 'next');
  if (!isDue || !next || record.lv < tables.number('plot_chapter', next, 'condition')) return false;
  assign(state, { chapter: next, isTaken: false });
  return true;
}
