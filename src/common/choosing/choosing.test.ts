/*
 * Tests the window for choosing in two ways. The first builds a small one from chooseWindow and
 * choiceRow and feeds it lists of different lengths through showChoices. The second opens a real
 * view in a started client and follows the button of its empty state.
 */
import { expect, test } from 'vitest';
import { Image } from '#engine/display/Image.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { choiceRow, showChoice } from './choiceRow.ts';
import { chooseWindow, showChoices } from './chooseWindow.ts';

class Row extends choiceRow(Image)<string> {
  protected override dataChanged(): void {
    // Without values both small icon labels of the row are hidden.
    showChoice(this, { name: this.data, values: [] });
  }
}

const GoodsSkin = chooseWindow({ title: 'Choose', row: Row, scene: 'goods', hint: 'None', head: 60 });
class Goods extends viewOf(GoodsSkin) {}

test('a window for choosing is as high as its things, and scrolls from the seventh on', async () => {
  await startClient({ account: 'mid' });
  const view = stage.add(new Goods(new BaseController(), stage));
  // One view takes all the counts in turn, so the height must follow afresh from each list, and
  // the rows must give way to the note when 0 comes last.
  const looks = [1, 3, 6, 7, 0].map((count) => {
    showChoices(
      view,
      Array.from({ length: count }, (_, at) => `Thing ${at}`),
    );
    const { scContent } = view.list;
    return [view.dlg.dlgHeight, scContent.mostY > 0, view.emptyGp.visible];
  });
  // Space above the first row, the `head` given to the skin, and space below the last row: 170. A
  // row takes 104 including a gap of 8, and the last gap is left off, so one thing makes 170 + 96
  // = 266.
  const around = 62 + 60 + 48;
  expect(looks.slice(0, 4)).toEqual([
    [around + 96, false, false],
    [around + 3 * 104 - 8, false, false],
    [around + 6 * 104 - 8, false, false],
    [around + 6 * 104 - 8, true, false],
  ]);
  // Empty, the height comes from the note instead of the rows, so just its being a number is
  // checked.
  expect(looks[4]).toEqual([expect.any(Number), false, true]);
});

test('an empty window leads to where such things come from, and is gone then', async () => {
  const client = await startClient({ account: 'mid' });
  // An empty list of artifacts, so that the window opens with its note and the button in it.
  loadedModel(ControllerConst.Artifact).artifactLoadRes({ as: [] });
  App.ViewManager.open(ViewConst.SelectArtifact, 1);
  await client.wait(100);
  await client.tap('makeBtn');
  const { SelectArtifact, ProductionMainView } = ViewConst;
  expect([SelectArtifact, ProductionMainView].map((view) => App.ViewManager.isOpen(view))).toEqual([false, true]);
});
