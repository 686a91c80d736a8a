/*
 * Runs the shared screen tests for the Build, Camp and Hospital controllers.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';

const { Build, Camp, Hospital } = ControllerConst;

testScreens(Build, Camp, Hospital);
