import { AvatarIconView } from '#common/heads/AvatarIconView.ts';
import { say } from '#common/tips/say.ts';
import { Toast } from '#common/tips/Toast.ts';
import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConst } from '../AvatarConst.ts';
import { AvatarHeadPart, AvatarHeadStatus } from '../AvatarHeadPart.ts';
import { AvatarUtil } from '../AvatarUtil.ts';
import type { BoxRow, IconRow } from '../config/rows.ts';
import type { HeadGroup } from '../PlayerHeads.ts';
import { AvatarListItemSkin, groupHeights } from './AvatarListItemSkin.ts';

const inLine = 4;
const [cell, head] = [{ width: 144, inset: 18 }, 96] as const;

/** The sign on what the lord does not own. */
const lock = { right: -8, bottom: -6, width: 40 };

const { LOCKED, OVERDUE } = AvatarHeadStatus;

const ask = (request: number, ...args: unknown[]) =>
  App.ControllerManager.applyFunc(ControllerConst.Avatar, request, ...args);

/** Portraits or frames under one heading. */
export class AvatarListItem extends rowOf(AvatarListItemSkin)<HeadGroup<IconRow | BoxRow>> {
  protected override dataChanged(): void {
    const { title, list, part } = this.data;
    this.removeCells();
    this.titleBg.source = AvatarUtil.getIconGroupTitleBg(this.index);
    this.titleLb.text = title;
    for (const [at, { data, selected }] of list.entries()) {
      const left = cell.inset + cell.width * (at % inLine);
      const top = cell.inset + groupHeights.line * Math.floor(at / inLine);
      const icon = this.cellsGrp.add(assign(new AvatarIconView(), { left, top, width: head, height: head }));
      icon.setShowBg(true);
      icon.setClickHandler(() => this.choose(icon, data));
      if (part === AvatarHeadPart.BOX) icon.setBox(data, selected);
      else icon.setIcon(data, selected);
      const status = modelOf(ControllerConst.Avatar)?.getHeadPartStatus(data.id, part);
      if (status === LOCKED || status === OVERDUE) icon.add(assign(new Image('icon/lock'), lock));
    }
    const height = groupHeights.line * Math.ceil(list.length / inLine);
    this.cellsGrp.height = height;
    this.height = groupHeights.head + height;
  }

  private removeCells(): void {
    for (const icon of [...this.cellsGrp.children]) icon.destroy();
  }

  /** Puts on what the lord owns, and says how he gets the rest. */
  private choose(icon: AvatarIconView, { id, tips }: IconRow | BoxRow): void {
    const { part } = this.data;
    const { selected } = icon.getData();
    const isFrame = part === AvatarHeadPart.BOX;
    const status = modelOf(ControllerConst.Avatar)?.getHeadPartStatus(id, part);
    if (status === LOCKED) Toast.showTipsDownToUp(tips);
    else if (status === OVERDUE) say(isFrame ? 10371 : 10370);
    // A frame that is worn is taken off.
    else if (isFrame) ask(AvatarConst.AVATAR_WIDGET_CHANGE_REQ, id, selected);
    else if (!selected) ask(AvatarConst.AVATAR_ICON_CHANGE_REQ, id);
  }
}
