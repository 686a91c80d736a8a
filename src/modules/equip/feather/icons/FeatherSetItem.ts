import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherItemType, FeatherShowType } from '../FeatherConst.ts';
import type { SoulVo } from '../records/SoulVo.ts';
import { featherIcon } from './FeatherIconBase.ts';

const FeatherSetItemSkin = skin(
  { width: 84, height: 84 },
  image({ source: 'ui/slot-empty', ...whole }),
  image('plusImg', { source: 'v1_img_jiahao_lv_png', at: [20, 20, 44] }),
  featherIcon('icon', whole),
);

/** A socket of wings. */
class FeatherSetItem extends withSkin(Component, FeatherSetItemSkin) {
  override touchEnabled = true;
  override touchChildren = false;
  private choose: (() => unknown) | undefined;

  protected override childrenCreated(): void {
    this.on('tap', () => this.choose?.());
  }

  init(wing: string, socket: number, soul: SoulVo | undefined): void {
    this.make();
    this.plusImg.visible = !soul;
    this.icon.visible = Boolean(soul);
    this.icon.update(soul, true);
    this.choose = soul
      ? () => FeatherConfig.openDetailView(soul, FeatherShowType.operateJump)
      : () => App.ViewManager.open(ViewConst.SelectFeatherView, FeatherItemType.Soul, wing, socket);
  }
}

export const socket = leaf<FeatherSetItem>(FeatherSetItem);
