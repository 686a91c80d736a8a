import { button, commonDlg } from '#common/nodes.ts';
import { writtenIn } from '#common/text/isBlank.ts';
import { WordCheck } from '#common/text/WordCheck.ts';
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

const LeagueChangeNoticeViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5283), dlgHeight: 434 },
    group(
      { at: [34, 62, 524, 216] },
      frame('ui/field'),
      textInput('noticeInput', { at: [16, 14, 492, 188], prompt: tr(5083), look: 'lines' }),
    ),
    label('countLb', { at: [34, 282, 524, 26], look: 'r s muted' }),
    windowButtons(button('saveBtn', { colour: 'gold', label: tr(5270) })),
  ),
);

/** Writes the notice that all members read. */
export class LeagueChangeNoticeView extends viewOf(LeagueChangeNoticeViewSkin)<LeagueController> {
  private readonly check = new WordCheck(App.tr('联盟公告含有敏感词!'));

  protected override childrenCreated(): void {
    this.noticeInput.maxChars = LeagueConfig.getStrMaxLength(3) ?? 0;
    this.noticeInput.on('change', this.showCount, this);
    this.saveBtn.on('tap', () => {
      const text = writtenIn(this.noticeInput);
      void this.check.send(text, () => this.applyFunc(LeagueConst.LEAGUE_SET_NOTICE_REQ, text));
    });
  }

  override open(): void {
    super.open();
    this.noticeInput.text = this.controller.model.league?.notice ?? '';
    this.showCount();
  }

  private showCount(): void {
    this.countLb.text = App.tr(5165, this.noticeInput.text.length, this.noticeInput.maxChars);
  }

  override close(): void {
    super.close();
    this.check.cancel();
  }
}
