import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { highLine, highTitle, rowButton, rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ActivityVo } from '../activity/ActivityVo.ts';

const MoonCollectItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  image('iconImg', { at: [16, 16, 64, 64] }),
  highTitle('nameLb', {}),
  highLine('descLb', {}),
  rowButton('goBtn', { label: tr(1407) }),
);

/** Leaves the hub, and follows a link of the event such as "1:57". */
export function followLink(link: string): void {
  App.ViewManager.close(ViewConst.WelfareMain);
  App.ViewManager.close(ViewConst.ActivityDetail);
  ShowUtils.jump(link.split(':'));
}

/** Where the things of a festival come from: "picture|title|tip|link". Without a link its button is grey. */
export class MoonCollectItem extends rowOf(MoonCollectItemSkin)<string> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => followLink(this.data.split('|')[3] ?? ''));
  }

  protected override dataChanged(): void {
    const [picture, title = '', tip = '', link] = this.data.split('|');
    this.iconImg.source = picture;
    this.nameLb.text = title;
    this.descLb.text = tip;
    this.goBtn.enabled = !!link;
  }
}

/** The rows of a festival's table. Once it is over, nothing of it can be found, and they lead nowhere. */
export function sourcesOf({ otherParam, isOver }: Partial<ActivityVo> = {}): string[] {
  const sources = otherParam === undefined ? [] : String(otherParam).split(';');
  return isOver ? sources.map((source) => source.slice(0, source.lastIndexOf('|'))) : sources;
}
