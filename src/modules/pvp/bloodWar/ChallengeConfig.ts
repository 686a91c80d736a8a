import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { type RankAward, StringUtils } from '#common/text/StringUtils.ts';
import type { Tables } from '#framework/start/content.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import { AttrVo } from '#modules/equip/attributes/AttrVo.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';

export interface ChapterRow {
  readonly id: number;
  readonly name: string;
  /** The lord's level that it is meant for. */
  readonly openlv: number;
  readonly showdrop: string;
}

interface StageRow {
  readonly id: number;
  readonly chapterid: number;
  /** From 1. */
  readonly order: number;
}

interface BonusRow {
  readonly id: number;
  /** In stars. */
  readonly price: number;
  readonly attribute: number;
  /** A share of 1. */
  readonly addvalue: number;
  readonly icon: string;
}

/** The rules of the blood war. */
export class ChallengeConfig {
  static init: Settings<'challenge_init'> = {};
  private static chapters: readonly ChapterRow[] = [];
  private static stages: Rows<StageRow> = {};
  private static shop: Rows<BonusRow> = {};
  private static byChapter: Readonly<Record<number, Rows<StageRow>>> = {};
  static rankAwards: readonly RankAward[] = [];

  static initConfig(tables: Tables): void {
    ChallengeConfig.init = settingsOf(tables, 'challenge_init');
    ChallengeConfig.chapters = Object.values(rowsOf<ChapterRow, 'challenge_chapter'>(tables, 'challenge_chapter'));
    ChallengeConfig.stages = rowsOf(tables, 'challenge_base');
    ChallengeConfig.shop = rowsOf(tables, 'challenge_shop');
    ChallengeConfig.rankAwards = StringUtils.initAwards(ChallengeConfig.getValue('pointRankAwards'));
    const stages = Object.entries(ChallengeConfig.stages);
    ChallengeConfig.byChapter = Object.fromEntries(
      ChallengeConfig.chapters.map(({ id }) => [
        id,
        Object.fromEntries(stages.filter(([, { chapterid }]) => chapterid === id)),
      ]),
    );
  }

  static getValue = (key: Setting<'challenge_init'>): string => String(ChallengeConfig.init[key]?.value ?? '');
  static getNumber = (key: Setting<'challenge_init'>): number => Number.parseInt(ChallengeConfig.getValue(key), 10);
  static getChapter = (): readonly ChapterRow[] => ChallengeConfig.chapters;
  /** Stages by their ids, by chapter. */
  static getBase = () => ChallengeConfig.byChapter;
  static getBaseDataByBigId = (chapter: number): Rows<StageRow> => ChallengeConfig.byChapter[chapter] ?? {};
  static getStage = (id: number): StageRow | undefined => ChallengeConfig.stages[id];
  static getChallengeShopById = (id: number | string): BonusRow | undefined => ChallengeConfig.shop[id];

  /** The attribute that a bonus raises, with the share that it adds. */
  static getEffectAttrById(id: number | string): AttrVo | undefined {
    const bonus = ChallengeConfig.getChallengeShopById(id);
    const row = bonus && AttrConfig.getAttrDBData(bonus.attribute);
    return row && new AttrVo(row, bonus.addvalue);
  }
}
