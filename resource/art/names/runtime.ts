// Buttons that WeChat's runtime lays over the game. It draws them by itself, from files.
import { wordButton } from '../src/ui/captions.ts';

/** By the file's name, without its folder and ending. Their measures stand where the client asks for them. */
export const runtimeButtons: Readonly<Record<string, () => string>> = {
  v1_btn_bigyellow_fxhy: () => wordButton('Share', [182, 71]),
  v1_btn_fxhy: () => wordButton('Invite Friends', [182, 71]),
  v1_btn_qsq: () => wordButton('Allow', [182, 71]),
  v1_img_wzsq: () => wordButton('Show My Name and Portrait', [304, 48]),
};
