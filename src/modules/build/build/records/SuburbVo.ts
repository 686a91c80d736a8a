import { toNumbers } from '#common/cells/pairs.ts';
import { formatCount } from '#common/text/numbers.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { BuildType } from '#framework/ids/BuildType.ts';
import { BuildActionType } from '../BuildActionType.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildState } from '../BuildState.ts';
import type { BaseRow, LocationRow } from '../tables/rows.ts';
import { withReform } from './actions.ts';
import { BuildVo } from './BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable } from './details.ts';

const { INFO, LVUP, REMOVE, LVUPSPEED, CREATE, WOODCREATE, ROCKCREATE, IRONCREATE, FARMCREATE } = BuildActionType;

const builds: Readonly<Record<number, BuildActionType>> = {
  [BuildType.WOOD]: WOODCREATE,
  [BuildType.ROCK]: ROCKCREATE,
  [BuildType.IRON]: IRONCREATE,
  [BuildType.FARM]: FARMCREATE,
  [BuildType.GEM]: CREATE,
};

/** A plot that yields a resource. The silver mine is one too, though it stands in the city. */
export class SuburbVo extends BuildVo {
  /** Types of buildings that may stand here, in the order in which they are offered. */
  readonly typeId: number[];

  constructor(row: Partial<BaseRow> & Partial<LocationRow>) {
    super(row);
    this.typeId = toNumbers(row.typeid, ';');
    if (this.location === BuildCell.GEM) this.typeId.push(BuildType.GEM);
  }

  getTypeId(): number[] {
    return this.typeId;
  }

  /** Whether the player chooses what he builds here. */
  getIsMulitType(): boolean {
    return this.typeId.length > 1;
  }

  /** What stood here has been torn down. */
  doRemove(): void {
    this.id = 0;
    this.level = 0;
    this.isCreated = false;
    this.state = BuildState.FREE;
    this.moreInfoList = undefined;
  }

  updateData(data: object | undefined): void {
    if (data) this.updateBuildData(data);
  }

  /** Factors of its output and its storage. */
  private get factors(): readonly [output: number, storage: number] {
    const { WOOD, ROCK, IRON, FARM, GEM } = BuildType;
    if (this.type === WOOD) return [this.inWood, this.stoWood];
    if (this.type === ROCK) return [this.inStone, this.stoStone];
    if (this.type === IRON) return [this.inIron, this.stoIron];
    if (this.type === FARM) return [this.inFarm, this.stoFarm];
    return this.type === GEM ? [this.inGem, this.stoGem] : [0, 0];
  }

  private get bonus(): number {
    return Number(BuildConfig.getReformData(this.type, this.rl)?.[2] ?? 0);
  }

  /** What it yields in an hour without being rebuilt. */
  getBuildBaseOutput(level: number): number {
    return Math.ceil(3600 * BuildConfig.getIncreaseByLv(level) * this.factors[0]);
  }

  override getBuildActionBtns(): BuildActionType[] {
    if (this.isLock) return [INFO];
    if (this.isCreated) return withReform(this, this.ofStanding());
    if (this.state !== BuildState.FREE) return [INFO, LVUPSPEED];
    const creates = this.typeId.flatMap((type) => builds[type] ?? []);
    return this.typeId.length === 1 ? [INFO, ...creates] : creates;
  }

  private ofStanding(): BuildActionType[] {
    if (this.canUp !== 1) return [INFO];
    if (this.state === BuildState.UPING) return [INFO, LVUPSPEED];
    const raise = this.isReachMaxLevel() ? [] : [LVUP];
    return [INFO, ...raise, ...(this.canRemove === 1 ? [REMOVE] : [])];
  }

  /** Rounded once without and once with the bonus, as the server does it. */
  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    const raised = (amount: number) => Math.ceil(amount * (1 + this.bonus));
    const storage = Math.ceil(BuildConfig.getStorageByLv(level) * this.factors[1]);
    return (this.introduction ?? []).map((key, at) => {
      if (at === 0) return { key, value: raised(this.getBuildBaseOutput(level)), isSuburbOutput: true };
      return at === 1 ? { key, value: raised(storage) } : { key };
    });
  }

  protected override makeMoreInfo(): LevelCells[] {
    const [output, storage] = this.factors;
    const raise = 1 + this.bonus;
    return levelTable(this, (row) => [
      formatCount(Math.ceil(3600 * row.increase * output * raise)),
      formatCount(Math.ceil(row.storage * storage * raise)),
    ]);
  }
}
