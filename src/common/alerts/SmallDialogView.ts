import { Component, withSkin } from '#engine/layout/Component.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { SmallDialogSkin } from './SmallDialogSkin.ts';

/** What somebody on a map says, in a bubble over his head. */
export class SmallDialogView extends withSkin(Component, SmallDialogSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  /** `head` names a picture; the text may have markup. */
  setData(head: string, name: string, text: string): void {
    this.make();
    this.headImg.source = head;
    this.nameLb.text = name;
    this.contentLb.textFlow = StringUtils.formatTextFlow(text);
  }
}
