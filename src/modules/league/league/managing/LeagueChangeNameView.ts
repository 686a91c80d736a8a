import { button, commonDlg, costLine } from '#common/nodes.ts';
import { WordCheck } from '#common/text/WordCheck.ts';
import { say } from '#common/tips/say.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { textInput } from '#engine/input/nodes.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueController } from '../LeagueController.ts';

const LeagueChangeNameViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5267), dlgHeight: 386 },
    label('helpLb', { at: [34, 62, 524, 30], look: 'c' }),
    group(
      { at: [34, 100, 524, 56] },
      frame('ui/field'),
      textInput('nameInput', { left: 14, right: 14, top: 0, bottom: 4, look: 'c' }),
    ),
    label({ at: [34, 162, 524, 26], look: 'c s muted', text: tr(5268) }),
    costLine('cost', { at: [34, 200, 524, 44] }),
    windowButtons(
      button('cancelBtn', { colour: 'blue', label: tr(5245) }),
      button('okBtn', { colour: 'gold', label: tr(5246) }),
    ),
  ),
);

const priceHelp = 25;
const shortest = 2;

/** Gives the alliance another name. */
export class LeagueChangeNameView extends viewOf(LeagueChangeNameViewSkin)<LeagueController> {
  private readonly check = new WordCheck(App.tr('联盟名称含有敏感词!'));

  protected override childrenCreated(): void {
    this.helpLb.text = TipsConfig.getHelpContent(priceHelp) ?? '';
    this.nameInput.maxChars = LeagueConfig.getStrMaxLength(1) ?? 0;
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.rename, this);
  }

  override open(): void {
    super.open();
    this.nameInput.text = this.controller.model.league?.name ?? '';
    const { k, v } = LeagueConfig.getRenameCost();
    this.cost.show(k, v);
  }

  override close(): void {
    super.close();
    this.check.cancel();
  }

  private rename(): void {
    const { text } = this.nameInput;
    const name = text.trim();
    if (name === this.controller.model.league?.name) say(5162);
    else if (name.length < shortest) say(5299);
    else void this.check.send(text, () => this.applyFunc(LeagueConst.LEAGUE_RENAME_REQ, text));
  }
}
