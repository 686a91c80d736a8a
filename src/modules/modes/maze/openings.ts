import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { letPass } from '#tests/support/letPass.ts';
import { loadedModel } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { MazeView } from './main/MazeView.ts';

const maze = () => loadedModel(ControllerConst.Maze);

/** The fight is on, and then something happens. */
const fighting = (act: (view: MazeView) => unknown = () => {}) => ({
  after: () =>
    clock.after(200, () => {
      App.ViewManager.close(ViewConst.MazeOnline);
      const view = App.ViewManager.getOpenView(ViewConst.Maze);
      // All have marched in.
      letPass(3000);
      if (view) act(view);
    }),
});

export const openings: Openings = {
  Maze: fighting(),
  'Maze.heroes': fighting((view) => view.wjBtn.emit('tap', {} as never)),
  'Maze.lord': fighting((view) => view.zgBtn.emit('tap', {} as never)),
  MazeInfo: () => [maze().skills[0] ?? { icon: '', name: '', desc: '' }],
  MazeOnline: [[{ k: 22, v: 48_200 }], 8 * 3_600_000 + 125_000],
  MazeReward: [],
  'MazeReward.places': [ViewConst.MazeSubReward],
  'MazeReward.ranking': [ViewConst.MazeRank],
};
