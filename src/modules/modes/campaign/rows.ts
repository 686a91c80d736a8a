import type { ChapterKind } from '#framework/ids/ChapterKind.ts';

/** A row of `dragon_chapter`. */
export interface ChapterRow {
  readonly id: number;
  readonly name: string;
  /** Not above 0: none. */
  readonly previous: number;
  readonly next: number;
  readonly type: ChapterKind;
  readonly openlv: number;
  readonly firstpost: number;
  readonly lastpost: number;
  /** "stars,drop;…" */
  readonly starreward?: string;
  readonly starnum: number;
  readonly backpic: string;
  readonly desc: string;
  readonly batscene: string;
  readonly stagescene: string;
  readonly clearicon: number;
}

/** A row of `dragon_base`. `PostVo` explains the columns. */
export interface PostRow {
  readonly id: number;
  readonly name: string;
  readonly num: string;
  readonly type: ChapterKind;
  readonly chapterid: number;
  readonly prepose?: string;
  readonly next?: number;
  readonly monsters: number;
  readonly cost: number;
  readonly leadexp: number;
  readonly heroexp: number;
  readonly firstdrop: number;
  readonly normaldrop: number;
  readonly raiddrop: number;
  readonly canrepeat: number;
  readonly cansweep: number;
  readonly closestar: number;
  readonly time: number;
  readonly icon: string;
  readonly desc: string;
  readonly backpic: string;
  readonly step?: number;
  readonly key: string;
  readonly npc?: number;
  readonly enemy?: number;
  readonly opening?: string;
  readonly ending?: string;
  readonly dead?: number;
  readonly heroshow?: number;
  readonly mission?: number;
  readonly miscondition?: number;
  readonly lockon?: number;
  /** Set: the row is no post. */
  readonly hide?: number;
}

/** A row of `dragon_helpstep`: a way to grow stronger, offered after a lost fight. */
export interface HelpStepRow {
  /** The system that must be open. */
  readonly open: number;
  /** The step of the tutorial that leads there. */
  readonly step?: number;
  readonly icon: string;
  readonly name: string;
}
