import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { firstChapter } from '#modules/modes/campaign/BattleConst.ts';
import type { ChapterEntry } from '#modules/modes/campaign/messages.ts';
import type { ChapterRow, PostRow } from '#modules/modes/campaign/rows.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Known } from '../../mission/progress.ts';

const sum = (numbers: readonly number[]) => numbers.reduce((total, each) => total + each, 0);

/** A lord of long standing has begun the chapters that opened this many levels ago: there his line-up still wins. */
const levelsAgo: Readonly<Record<number, number>> = {
  [ChapterKind.NORMAL]: 14,
  [ChapterKind.ELITE]: 20,
  [ChapterKind.TRIAL]: 35,
};

/** What a lord has won in the campaign, and what that opens to him. */
export class Progress {
  /** By passed post: 1 for each star's condition that he has met. */
  readonly passed = new Map<number, number[]>();
  /** By chapter: the thresholds of the boxes that he has taken. */
  readonly boxes = new Map<number, number[]>();
  /** Today's tries by post. */
  readonly used = new Map<number, number>();
  readonly bought = new Map<number, number>();
  /** Absent until his client has loaded the campaign. */
  known: Known | undefined;
  readonly #lord: Lord;
  readonly #chapters: readonly ChapterRow[];
  readonly #posts: ReadonlyMap<number, readonly PostRow[]>;

  constructor(lord: Lord) {
    const posts = (lord.tables.rows('dragon_base') as unknown as PostRow[]).filter(({ hide }) => !hide);
    this.#lord = lord;
    this.#chapters = lord.tables.rows('dragon_chapter') as unknown as ChapterRow[];
    this.#posts = new Map(this.#chapters.map(({ id }) => [id, posts.filter(({ chapterid }) => chapterid === id)]));
    if (lord.record.preface !== 0) for (const post of firstChapter.posts) this.passed.set(post, []);
    if (lord.situation !== 'new') for (const kind of Object.values(ChapterKind)) this.#begin(kind);
  }

  /** All chapters but the last of the kind are passed. Of that he has half, with a box that waits and stars still to win. */
  #begin(kind: ChapterKind): void {
    const level = this.#lord.record.lv - levelsAgo[kind];
    const begun = this.#chapters.filter(({ type, openlv }) => type === kind && openlv <= level);
    for (const chapter of begun) {
      const isLast = chapter === begun.at(-1);
      const posts = this.#postsOf(chapter.id);
      const won = isLast ? posts.slice(0, Math.floor(posts.length / 2)) : posts;
      for (const { id } of won) this.passed.set(id, isLast && id % 2 === 0 ? [1, 1, 0] : [1, 1, 1]);
      if (!isLast)
        this.boxes.set(
          chapter.id,
          boxesOf(chapter).map(([stars]) => stars),
        );
    }
  }

  /** How many chapters he has won, without those of the elite and the trial. */
  get chaptersWon(): number {
    return this.#chapters.filter(({ id, type }) => type === ChapterKind.NORMAL && this.#isPassed(id)).length;
  }

  chapter(id: number): ChapterRow | undefined {
    return this.#chapters.find((chapter) => chapter.id === id && this.#isOpen(chapter));
  }

  /** Nothing unless it is open to him. */
  post(id: number): PostRow | undefined {
    const chapter = this.chapter(this.#lord.tables.number('dragon_base', id, 'chapterid'));
    return chapter && this.#openPosts(chapter.id).find((post) => post.id === id);
  }

  starsIn(chapter: number): number {
    return sum(this.#postsOf(chapter).flatMap(({ id }) => this.passed.get(id) ?? []));
  }

  get stars(): number {
    return sum([...this.passed.values()].flat());
  }

  triesLeft({ id, time }: PostRow): number {
    return time < 0 ? Number.POSITIVE_INFINITY : time + (this.bought.get(id) ?? 0) - (this.used.get(id) ?? 0);
  }

  /** The open chapters that the client does not know as they are now. */
  news(): ChapterEntry[] {
    const entries = this.#chapters.filter((chapter) => this.#isOpen(chapter)).map(({ id }) => this.#entryOf(id));
    return entries.filter((entry) => this.known?.tell(entry.i, entry));
  }

  #postsOf(chapter: number): readonly PostRow[] {
    return this.#posts.get(chapter) ?? [];
  }

  #isPassed(chapter: number): boolean {
    return this.#postsOf(chapter).every(({ id }) => this.passed.has(id));
  }

  #isOpen({ openlv, previous }: ChapterRow): boolean {
    return openlv <= this.#lord.record.lv && this.#isPassed(previous);
  }

  #openPosts(chapter: number): PostRow[] {
    const isWon = (id: string) => this.passed.has(Number(id));
    return this.#postsOf(chapter).filter(({ prepose }) => !prepose || prepose.split(';').every(isWon));
  }

  #entryOf(chapter: number): ChapterEntry {
    const os = this.#openPosts(chapter).map(({ id }) => {
      const sd = this.passed.get(id);
      return { i: id, s: sum(sd ?? []), sd: sd ?? [], p: sd ? 1 : 0, b: sd ? 1 : 0 };
    });
    const sa = this.boxes.get(chapter) ?? [];
    return { i: chapter, ss: this.starsIn(chapter), sa, p: Number(this.#isPassed(chapter)), os };
  }
}

/** Stars and drop of each. */
export const boxesOf = ({ starreward }: ChapterRow): number[][] =>
  starreward?.split(';').map((box) => box.split(',').map(Number)) ?? [];
