/*
 * Shows what a fight, a gathering or a scouting has brought or cost. The constructor first settles
 * which of three parts appear: the line of totals, the five resources and the list of things. From
 * that follow the height of the panel and the place of the list. `showResources` and `showTools`
 * then fill the parts, and a tap on a thing opens its details.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EquipUtils } from '#modules/equip/equip/EquipUtils.ts';
import type { EquipCell } from '#modules/equip/strengthen/EquipConsumeRender.ts';
import type { ResourceChange } from '../../../records/ReportMsg.ts';
import { RpTargetType } from '../../../records/RpTargetType.ts';
import type { Spoil } from '../../../records/wire.ts';
import { MailReportAtkDetailGetSkin, shownResources, toolCell } from './MailReportAtkDetailGetSkin.ts';

export interface Gains {
  /** Resources, and all other things. */
  readonly da?: readonly ResourceChange[] | undefined;
  readonly tool?: readonly Spoil[] | undefined;
  /** Merit, of which also 0 is shown, and points. */
  readonly jg?: number | undefined;
  readonly jf?: number | undefined;
  /**
   * Left out, the resources are listed as for a city.
   */
  readonly teamType?: RpTargetType | undefined;
  readonly isGather?: boolean;
  /** The amount gathered; the resources show it already. */
  readonly havp?: number | undefined;
  /** The player was driven from a site, and has lost his load. */
  readonly spMine?: boolean;
  /** A scout has only seen it. */
  readonly isSeen?: boolean;
}

const short = (amount: number): string => formatStock(amount);
/**
 * Both ends belong to the range: 40001 and 45000 are equipment, 45001 is a common item.
 */
const isEquipment = ({ k }: Spoil): boolean => Number(k) >= 40_001 && Number(k) <= 45_000;

/**
 * `eq` goes before `evo` as the record to update from. Without `eq` the spoil's `evo` is also set
 * on the piece, after the update, so that it has the last word.
 */
function equipmentCell({ k, eq, evo }: Spoil): EquipCell {
  const equipVo = EquipUtils.createEquipVo(Number(k));
  const record = eq ?? evo;
  if (equipVo && record) equipVo.updateByServer(record);
  if (equipVo && !eq) equipVo.evo = evo;
  return { equipVo };
}

/** Equipment first. The heroes' experience is no thing to show. */
const cellsOf = (tools: readonly Spoil[]): EquipCell[] => [
  ...tools.filter(isEquipment).map(equipmentCell),
  ...tools
    .filter((tool) => !isEquipment(tool) && Number(tool.k) !== ResourceConst.HEROEXP)
    .map(({ k, v }) => ({ itemVo: { id: Number(k), c: Math.trunc(v) }, showNum: true })),
];

/** What was gained and lost. Cities, sites and scouts list the five resources; other targets only things. */
export class MailReportDetailFightGet extends withSkin(Component, MailReportAtkDetailGetSkin) {
  constructor(gains: Gains) {
    super();
    this.make();
    const { da, tool = [], jg, jf, teamType, isGather, spMine, isSeen } = gains;
    const listsResources = teamType === undefined || teamType === RpTargetType.PLAYER || !!isGather || !!spMine;
    const [hasTools, hasLine] = [tool.length > 0, jg !== undefined || jf !== undefined];
    // Nothing but merit to tell. An empty `da` still counts as given, so the panel then keeps its
    // resources, all shown as 0.
    const isMeritOnly = !hasTools && !da && jg !== undefined;

    this.gpRes.visible = listsResources && !isMeritOnly;
    // The list begins below what stands above it: the resources end at 46 + 64 = 110, the line
    // alone at 8 + 33 = 41.
    const toolsTop = listsResources ? 112 : hasLine ? 44 : 10;
    // Each height makes room for the list of 136 under its top: 112 + 136 = 248, 44 + 136 = 180
    // and 10 + 136 = 146.
    if (hasTools) this.height = listsResources ? 250 : hasLine ? 180 : 146;
    else this.height = isMeritOnly || (!listsResources && hasLine) ? 49 : 120;
    this.showTools(cellsOf(tool), toolsTop);

    this.lbTotal.visible = listsResources || !hasTools || hasLine;
    this.lbJg.visible = this.gpRes.visible && jg !== undefined;
    this.lbJf.visible = jf !== undefined && !isMeritOnly;
    this.lbJf.markup = App.tr(7485, jf);
    this.lbJg.markup = App.tr(7420, short(jg ?? 0));
    // The total label has two uses: with resources it holds their sum, without them the merit or
    // the points.
    if (this.gpRes.visible) this.showResources(da ?? [], spMine, isSeen);
    else this.lbTotal.markup = isMeritOnly && jf !== undefined ? App.tr(7485, jf) : App.tr(7420, short(jg ?? 0));
  }

  scrollerFinish(): void {
    this.listGroup.scrollerFinish();
  }

  private showResources(changes: readonly ResourceChange[], isLoad = false, isSeen = false): void {
    let sum = 0;
    for (const id of shownResources) {
      const own = changes.filter((change) => change.id === id);
      // Several changes of one resource are added up, and the type of the first sets the sign: 300
      // and 200 of type 2 show as a loss of 500.
      const value = own.reduce((total, change) => total + change.value, 0);
      const isLost = own[0]?.type === 2;
      sum += value;
      this[`img${id}`].source = ItemConfig.getItemIcon(id) ?? '';
      if (isSeen) this[`lb${id}`].text = short(value);
      else
        this[`lb${id}`].markup =
          own.length > 0 ? App.tr(isLost ? 7493 : 7490, (isLost ? '-' : '+') + short(value)) : App.tr(7490, '0');
    }
    // The first change speaks for the whole list: type 2 makes it a loss, worded differently for a
    // lost load. An empty list reads as a gain of 0.
    this.lbTotal.markup = App.tr(changes[0]?.type !== 2 ? 7419 : isLoad ? 20238 : 7457, short(sum));
  }

  private showTools(cells: readonly EquipCell[], top: number): void {
    const { listGroup } = this;
    listGroup.visible = cells.length > 0;
    listGroup.top = top;
    // Three cells need 3 × 132 - 20 = 376 and four exactly 508; from five on the width stays at
    // 508. No cells would give -20, which is raised to 0.
    listGroup.width = Math.min(508, Math.max(0, cells.length * (toolCell.width + toolCell.gap) - toolCell.gap));
    listGroup.refreshList(cells);
    // A cell carries either a piece of equipment or an item. One whose equipment could not be
    // created has neither, and a tap on it does nothing.
    listGroup.onSelect = ({ equipVo, itemVo }) => {
      if (equipVo) App.ViewManager.open(ViewConst.EquipShareView, equipVo);
      else if (itemVo) App.ControllerManager.applyFunc(ControllerConst.Common, CommonConst.SHOW_ITEM_DETAIL, itemVo.id);
    };
  }
}
