import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { StringUtils } from '../../text/StringUtils.ts';
import { getItemCount } from '../held.ts';
import { ItemConfig } from '../ItemConfig.ts';

type Handler = () => unknown;

/** Texts with what the player has and what he needs, when that is enough and when not. */
const costs = { usual: [174, 175], bold: [7144, 7145] } as const;

/** A picture with a text beside it, such as a cost: `this.cost.setCommCost(30016, 5)`. */
export class IconText extends Group {
  private readonly iconImg = this.add(assign(new Image(), { width: 30 }));
  private readonly textLb = this.add(new Label('', 'b'));
  private handler: Handler | undefined;

  constructor() {
    super();
    this.flow = 'row';
    this.gap = 6;
    this.cross = 'center';
    this.on('tap', () => this.handler?.());
  }

  /** How the text looks. */
  set look(words: string) {
    this.textLb.look = words;
  }

  /** What is not given takes no room. */
  initData(icon?: string, text?: string): void {
    this.iconImg.visible = Boolean(icon);
    this.iconImg.source = icon;
    this.textLb.visible = Boolean(text);
    this.textLb.textFlow = StringUtils.formatTextFlow(text ?? '');
  }

  setIconText(icon: string, text: string, scale = 1, size = 20): void {
    this.initData(icon, text);
    this.iconImg.width = 30 * scale;
    this.textLb.size = size;
  }

  initItem(item: number, text: string): void {
    this.initData(ItemConfig.getItemIcon(item), text);
    this.setCallBack(item);
  }

  /** What something costs, beside what the player has of it. */
  setCommCost(item: number, need: number, style?: number): void {
    const have = getItemCount(item);
    const [enough, lacking] = style === 1 ? costs.bold : costs.usual;
    this.initItem(item, App.tr(have >= need ? enough : lacking, have, need));
  }

  /** Without an item a tap calls the handler. */
  setCallBack(item?: number, handler?: Handler): void {
    this.handler = item ? undefined : handler;
  }

  getIcon(): Image {
    return this.iconImg;
  }

  getLab(): Label {
    return this.textLb;
  }
}
