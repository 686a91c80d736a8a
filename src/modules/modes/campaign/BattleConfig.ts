import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import type { Tables } from '#framework/start/content.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { ChapterVo } from './records/ChapterVo.ts';
import type { ChapterRow, HelpStepRow, PostRow } from './rows.ts';
import { priceOfTry, type TryPrices, tryPricesOf } from './tryPrices.ts';

/** The tables of the campaign. */
export class BattleConfig {
  static init: Settings<'dragon_init'> = {};
  static chapter: Rows<ChapterRow> = {};
  static base: Rows<PostRow> = {};
  static helpStep: Rows<HelpStepRow> = {};
  static buyCostParam: TryPrices = [];
  static buyHardCost: TryPrices = [];
  /** Fights at posts that are not passed yet are watched to the end. */
  static skip = false;

  static initConfig(tables: Tables): void {
    BattleConfig.init = settingsOf(tables, 'dragon_init');
    BattleConfig.chapter = rowsOf(tables, 'dragon_chapter');
    BattleConfig.base = rowsOf(tables, 'dragon_base');
    BattleConfig.helpStep = rowsOf(tables, 'dragon_helpstep');
    BattleConfig.buyCostParam = BattleConfig.getBuyCostParam();
    BattleConfig.buyHardCost = BattleConfig.getBuyHardCostParam();
    BattleConfig.skip = Boolean(Number(BattleConfig.getInitValue('skip')));
  }

  /** What is missing reads as no number. */
  static getInitValue = (key: Setting<'dragon_init'>): string => String(BattleConfig.init[key]?.value ?? '未配置'); // as written
  static getBuyCostParam = (): TryPrices => tryPricesOf(BattleConfig.getInitValue('buyCost'));
  static getBuyHardCostParam = (): TryPrices => tryPricesOf(BattleConfig.getInitValue('hardCost'));
  static getBase = (post: number): PostRow | undefined => BattleConfig.base[post];
  static getDragonBaseName = (post: number): string => BattleConfig.getBase(post)?.name ?? '';

  /** Coins for the n-th try that is bought at one post. */
  static getChallengeCostByNum = (n: number, kind: ChapterKind): number =>
    priceOfTry(kind === ChapterKind.TRIAL ? BattleConfig.buyHardCost : BattleConfig.buyCostParam, n);

  static getHelpSteps = (): HelpStepRow[] =>
    Object.values(BattleConfig.helpStep).filter(({ open }) => AvatarUtil.getIsSysOpen(open, false));

  /** New records of all chapters and their posts, still locked. */
  static initChapter(): Record<number, ChapterVo> {
    const posts = Object.values(BattleConfig.base).filter(({ hide }) => !hide);
    const postsOf = (chapter: number) => posts.filter(({ chapterid }) => chapterid === chapter);
    const chapters = Object.values(BattleConfig.chapter).map((row) => new ChapterVo(row, postsOf(row.id)));
    return Object.fromEntries(chapters.map((chapter) => [chapter.id, chapter]));
  }
}
