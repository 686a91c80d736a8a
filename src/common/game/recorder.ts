import { assign } from '#engine/assign.ts';
import { Button } from '#engine/controls/Button.ts';
import { Image } from '#engine/display/Image.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { letDrag } from '../look/letDrag.ts';
import { Toast } from '../tips/Toast.ts';

/** The recorder of the channel's runtime. */
interface GameRecorder {
  onStart(handler: () => void): void;
  onStop(handler: (record: { readonly videoPath: string }) => void): void;
  start(options: { readonly duration: number }): void;
  stop(): void;
}

declare global {
  /** What the runtime of that channel offers. */
  var tt:
    | {
        getGameRecorderManager(): GameRecorder;
        shareAppMessage(message: object): void;
        /** Where its own menu button lies, over the game. */
        getMenuButtonLayout?(): { readonly top: number; readonly bottom: number };
      }
    | undefined;
}

/** In seconds: how long a recording may become, and what is too short to keep. */
const longest = 300;
const tooShort = 3;

/** Two floating buttons with which players of one channel record what they play, and share it. */
export const recorder = {
  /** Starts and stops the recording. */
  mv: undefined as Image | undefined,
  /** Shares it. */
  bj: undefined as Button | undefined,
  mving: false,
  /** The button is being dragged, or was a moment ago: then its tap does not count. */
  isMoving: false,
  time: 1,
  videoPath: '',
  mvst: 'btn_luping_png',
  mvsp: 'btn_tingzhi_png',

  initMv(): void {
    recorder.mving = false;
    const bj = assign(new Button(), {
      colour: 'blue',
      label: App.tr('编辑'),
      y: 508,
      width: 68,
      height: 30,
    } as const);
    bj.visible = false;
    bj.on('tap', recorder.doBjVedio);
    const mv = assign(new Image(recorder.mvst), { y: 430 });
    mv.on('tap', recorder.doVedio);
    letDrag(mv, recorder.vedioTouchMove, recorder.vedioTouchEnd);
    assign(recorder, { mv, bj });
  },

  vedioTouchMove(x: number, y: number): void {
    recorder.isMoving = true;
    place(x, y);
  },

  /** The buttons snap to the nearer side. */
  vedioTouchEnd(): void {
    const { mv } = recorder;
    if (!mv) return;
    const width = App.StageUtils.getWidth();
    place(mv.x + mv.width <= width / 2 ? 0 : width - mv.width, mv.y);
    App.TimerManager.doTimer(1000, 1, rested, recorder);
  },

  doVedio(): void {
    if (recorder.isMoving || !globalThis.tt) return;
    const manager = globalThis.tt.getGameRecorderManager();
    manager.onStart(started);
    manager.onStop(stopped);
    if (recorder.mving) manager.stop();
    else manager.start({ duration: longest });
  },

  getRecorderTime(): void {
    recorder.time++;
  },

  autoStopMv(): void {
    if (recorder.mving) globalThis.tt?.getGameRecorderManager().stop();
    else stopTimers();
  },

  doBjVedio(): void {
    const { videoPath } = recorder;
    if (videoPath) globalThis.tt?.shareAppMessage({ channel: 'video', extra: { videoPath } });
    else Toast.showTipsDownToUp(App.tr('暂无录屏，请录屏后方可编辑'));
  },
};

function place(x: number, y: number): void {
  const { mv, bj } = recorder;
  if (mv && bj) assign(mv, { x, y }) && assign(bj, { x, y: y + mv.height + 10 });
}

function rested(): void {
  recorder.isMoving = false;
}

function started(): void {
  assign(recorder, { mving: true, time: 1 });
  if (recorder.mv) recorder.mv.source = recorder.mvsp;
  if (recorder.bj) recorder.bj.visible = false;
  App.TimerManager.doTimer(longest * 1000, 1, recorder.autoStopMv, recorder);
  App.TimerManager.doTimer(1000, 0, recorder.getRecorderTime, recorder);
  Log.trace('录屏开始');
}

function stopped({ videoPath }: { readonly videoPath: string }): void {
  recorder.mving = false;
  if (recorder.mv) recorder.mv.source = recorder.mvst;
  stopTimers();
  if (recorder.time <= tooShort) {
    Toast.showTipsDownToUp(App.tr('录屏的时长必须大于3秒!'));
    return;
  }
  recorder.videoPath = videoPath;
  if (recorder.bj) recorder.bj.visible = true;
  Log.trace('录屏结束', videoPath);
}

function stopTimers(): void {
  App.TimerManager.remove(recorder.autoStopMv, recorder);
  App.TimerManager.remove(recorder.getRecorderTime, recorder);
}
