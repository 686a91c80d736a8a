/** The script that loads first: the engine, and all that leads to the login screen. The page starts it. */
import './views/LoginNoticeView.ts';
import './views/LoginServerView.ts';
import './views/LoginTipView.ts';
import './views/LoginView.ts';
import { stage } from '#engine/display/Stage.ts';
import { LoginMain } from './LoginMain.ts';

/** Draws the client on a canvas and begins. Fails where nothing can be drawn. */
globalThis.startEngine = async (canvas) => {
  const shown = stage.show(canvas);
  // The first resources are on their way while the browser prepares to draw.
  stage.add(new LoginMain());
  await shown;
};
