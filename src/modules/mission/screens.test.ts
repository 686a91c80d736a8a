import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { GuideYouPlay, Mission, OverView, Plot } = ControllerConst;

testScreens(GuideYouPlay, Mission, OverView, Plot);
