import { type Cancel, clock } from '#engine/clock.ts';
import { MissionType } from '#framework/ids/MissionType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { boxesAt } from '#modules/mission/mission/dailyBoxes.ts';
import { claimedAlready, growthShows } from '#modules/mission/mission/MissionConst.ts';
import type { ChangedTask } from '#modules/mission/mission/messages.ts';
import { Mode } from '#resource/tables/src/ids/goals.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import { OpeningQuests } from '#resource/tables/src/ids/stages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { sumOfRewards } from '../../core/Tables.ts';
import { findsOf } from '../activity/events.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import { changed, heroOf } from '../hero/heroes.ts';
import { gainHeroExp } from '../hero/raising.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';
import { Known } from './progress.ts';
import { type Claims, claimedAtFirst, type Task, tasksOf } from './tasks.ts';

interface Tasks extends Claims {
  /** Scores of the boxes that he has opened today. */
  boxes: number[];
  hasGivenName: boolean;
  /** He began in his city, without the first chapter and its rewards. */
  readonly hasSkippedOpening: boolean;
  /** Absent until his client has loaded the tasks. */
  known: Known | undefined;
  /** Takes back the news that are to be told in a moment. */
  dropNews?: Cancel;
  /** The main task that a building has finished last, and when its client may hear of it. */
  raised?: { readonly id: number; readonly told: number };
}

const { firstStage, lookAtHeroes, secondStage, lastStage } = OpeningQuests;
const ofOpening = [firstStage, lookAtHeroes, secondStage, lastStage];

/** Main and side tasks, daily tasks with their boxes, and achievements. They move with the goals of all modules. */
export const mission: GameModule<Tasks> = {
  state: (lord) => ({
    claimed: claimedAtFirst(lord),
    today: new Set(),
    boxes: [],
    hasGivenName: false,
    hasSkippedOpening: lord.record.preface !== 0,
    known: undefined,
  }),

  goals: {
    login: ({ day, playedOn }) => Number(day === playedOn),
    name: (lord) => (lord.of(mission).hasGivenName ? 1 : 0),
  },

  requests: handlers({
    MISSION_LOAD_REQ(lord) {
      const state = lord.of(mission);
      const isBack = state.known !== undefined;
      state.known = new Known();
      const { up = [], ...day } = news(lord);
      const ofKind = (kind: MissionType) => up.flatMap(({ ty, ...entry }) => (ty === kind ? entry : []));
      const [mn] = ofKind(MissionType.Mian);
      // In the first chapter each popup has its place between the words.
      if (isBack && mn?.ok && mn.id > OpeningQuests.naming)
        lord.later(0, () => tellAgain(lord, { ...mn, ty: MissionType.Mian }));
      const lists = { sd: ofKind(MissionType.Side), dy: ofKind(MissionType.Daily), ac: ofKind(MissionType.Achi) };
      return { ...(mn && { mn }), ...lists, ...day, fns: [...state.claimed, ...state.today] };
    },

    MISSION_FINISH_REQ(lord, { id }) {
      const state = lord.of(mission);
      if (state.claimed.has(id) || state.today.has(id)) refuse(claimedAlready);
      const { row, entry } = tasksOf(lord, state).find((task) => task.entry.id === id) ?? refuse(Reason.unknown);
      if (!entry.ok) refuse(Reason.notReached);
      const score = scoreOf(lord);
      (entry.ty === MissionType.Daily ? state.today : state.claimed).add(id);
      if (entry.ty === MissionType.Daily) lord.did('quests');
      if (scoreOf(lord) > score) lord.did('activity', scoreOf(lord) - score);
      // The tasks at home count on what the first chapter gives.
      const missed = id === OpeningQuests.naming && state.hasSkippedOpening ? ofOpening : [];
      const { lv } = lord.record;
      const gifts = missed.flatMap((task) => lord.open(lord.tables.number('mission_base', task, 'dropid')));
      const listed = lord.open(Number(row.dropid));
      if (missed.length > 0) teachZhaoYun(lord);
      // His page has just listed these. Told again, they would cover a new level, or the title of the story.
      const isFollowed = lord.record.lv > lv || id === lord.tables.setting('plot_init', 'beginsAfter');
      const ob = sumOfRewards(isFollowed ? gifts : [...gifts, ...listed]);
      return { id, ty: entry.ty, ob, ...news(lord) };
    },

    MISSION_GET_DAILY_TRS_REQ(lord, { sc }) {
      const state = lord.of(mission);
      const box = boxesOf(lord).find(({ score }) => score === sc) ?? refuse(Reason.unknown);
      if (scoreOf(lord) < sc) refuse(Reason.notReached);
      if (state.boxes.includes(sc)) refuse(Reason.alreadyClaimed);
      state.boxes = [...state.boxes, sc];
      return { ob: [...lord.open(box.dropId), ...lord.gain(findsOf(lord))], ...news(lord) };
    },

    MISSION_CHECK_FINISH_REQ(lord, { missionId }) {
      if (missionId !== OpeningQuests.naming) refuse(Reason.unknown);
      if (!lord.record.rm) refuse(Reason.notReached);
      lord.of(mission).hasGivenName = true;
      return {};
    },
  }),

  /** After the reply to what has moved a task: its popup must not come before the deed. */
  settle(lord) {
    const state = lord.of(mission);
    if (!state.known) return;
    state.dropNews?.();
    state.dropNews = lord.later(0, () => tellNews(lord));
  },

  dayEnds(lord) {
    if (lord.record.lv < levelToOpen(lord, SystemId.dailyQuests)) return;
    const state = lord.of(mission);
    const { known } = state;
    // The claims' replies go nowhere: what they tell is still news.
    state.known = undefined;
    postUnclaimed(lord, 'Daily Quests', {
      MISSION_FINISH_REQ: lord.tables.rows('mission_daily').map(({ id }) => ({ id })),
      MISSION_GET_DAILY_TRS_REQ: boxesOf(lord).map(({ score }) => ({ sc: score })),
    });
    state.known = known;
  },

  newDay(lord) {
    const state = lord.of(mission);
    state.today.clear();
    state.boxes = [];
  },
};

/** The books and fights of the first chapter bring him as far. Else he couldn't be promoted when a task asks for it. */
function teachZhaoYun(lord: Lord): void {
  const hero = heroOf(lord, heroId('zhaoYun'));
  if (hero.level > 1) return;
  for (const level of [1, 2]) gainHeroExp(lord, hero, lord.tables.number('hero_level', level, 'exp'));
  lord.change('uh', [changed(lord, hero)]);
}

/**
 * The popup of a main task's reward opens when the task turns finished. If that news was lost with the connection, nothing
 * would ever open it. A client that begins anew opens it by itself.
 */
function tellAgain(lord: Lord, entry: ChangedTask): void {
  if (!lord.of(mission).claimed.has(entry.id)) lord.push('MISSION_UPDATE_PUSH', { up: [{ ...entry, ok: 0 }, entry] });
}

const boxesOf = ({ tables, record }: Lord) => boxesAt(tables.text('mission_init', 'dailyTask', 'value'), record.lv);

const scoreOf = (lord: Lord): number =>
  [...lord.of(mission).today].reduce((sum, id) => sum + lord.tables.number('mission_daily', id, 'score'), 0);

/** Whether a building has finished this main task, which the client knows as unfinished. */
const isRaised = (lord: Lord, { row, entry }: Task): boolean =>
  entry.ty === MissionType.Mian && row.mode === Mode.building && !!entry.ok && !!lord.of(mission).known?.has(entry.id);

/** The client hears of the end of such a task a little later. */
function tellLater(lord: Lord, id: number): void {
  const told = clock.date() + growthShows;
  lord.of(mission).raised = { id, told };
  lord.at(told, () => tellNews(lord));
}

function tellNews(lord: Lord): void {
  const update = news(lord);
  if (Object.keys(update).length > 0) lord.push('MISSION_UPDATE_PUSH', update);
}

/** What the client does not know yet. */
function news(lord: Lord) {
  const state = lord.of(mission);
  const known = state.known ?? new Known();
  const tasks = tasksOf(lord, state);
  const raised = tasks.find((task) => isRaised(lord, task));
  if (raised && state.raised?.id !== raised.entry.id) tellLater(lord, raised.entry.id);
  const waits = (task: Task) => task === raised && clock.date() < (state.raised?.told ?? 0);
  const up = tasks.flatMap((task) => (!waits(task) && known.tell(task.entry.id, task.entry) ? task.entry : []));
  const day = { sc: scoreOf(lord), ts: state.boxes };
  return { ...(up.length > 0 && { up }), ...(known.tell('day', day) && day) };
}
