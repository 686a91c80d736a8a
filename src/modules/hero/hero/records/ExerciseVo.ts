import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemLinkType } from '#framework/ids/ItemLinkType.ts';
import type { PostVo } from '#modules/modes/campaign/records/PostVo.ts';
import type { ExerciseRow } from '../rows.ts';
import { holds, type Need, needsOf } from '../rules/needs.ts';

/** One of the exercises that a hero does at a quality. */
export class ExerciseVo implements ExerciseRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly exeattrs: string;
  readonly colour: number;
  readonly needprop: string;
  readonly needs: readonly Need[];
  isActivited = false;

  constructor(row: ExerciseRow) {
    ({ id: this.id, name: this.name, icon: this.icon, exeattrs: this.exeattrs, needprop: this.needprop } = row);
    this.colour = Number(row.colour);
    this.needs = needsOf(row.needprop);
  }

  isCanExe(): boolean {
    return this.needs.every(holds);
  }

  /** Whether its first material drops at a post of the campaign that is open. */
  isCanGet(): boolean {
    const links = ItemConfig.getItemLinkedParam(this.needs[0]?.id ?? 0);
    return links.some((link) => link.linkType === ItemLinkType.CHAPTER && !(link.param as PostVo).isLocked);
  }

  /** The first material that is short. */
  getNeedMaretialItem(): Need | undefined {
    return this.needs.find((need) => !holds(need));
  }

  getNeedMaterialId(): number | undefined {
    return this.getNeedMaretialItem()?.id;
  }
}
