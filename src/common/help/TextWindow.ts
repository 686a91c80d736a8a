import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CommonListBase } from '../lists/CommonListBase.ts';
import { HelpDetailViewSkin } from './HelpDetailViewSkin.ts';
import { RulesItem } from './RulesItem.ts';

/** What stands above and below the text. */
const frame = 66 + 46;
/** Above and below the window. */
const room = 120;
/** A lower window would be all frame. */
const least = 90;

/** A window with a title and a text of any length, with markup. */
export abstract class TextWindow extends viewOf(HelpDetailViewSkin) {
  private list: CommonListBase<string> | undefined;

  protected showText(title: string, text: string): void {
    this.dlg.title = title;
    this.list ??= this.newList();
    this.list.open();
    this.list.refreshList(text.split('\n'));
    this.fit(this.list);
  }

  private newList(): CommonListBase<string> {
    const list = this.listGrp.add(new CommonListBase<string>({ render: RulesItem }));
    // Nothing but text lies there: the arrows would hide some of it.
    list.setJianTouPoint(12);
    return list;
  }

  /** The window is as high as the text, or as the stage allows. */
  private fit(list: CommonListBase<string>): void {
    const most = App.StageUtils.getHeight() - frame - 2 * room;
    this.listGrp.height = most;
    this.listGrp.height = Math.max(least, Math.min(most, list.scContent.contentHeight));
    this.dlg.dlgHeight = this.listGrp.height + frame;
  }

  override windowResized(): void {
    if (this.list) this.fit(this.list);
  }

  override close(): void {
    super.close();
    this.list?.close();
    this.list?.destroy();
    this.list = undefined;
  }
}
