import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { testScreens } from '#tests/support/deeds/testScreens.ts';
import { registry } from './activity/registry.ts';

const { Activity, Answer, BindPhone, Boss, CentralPlains, ImperialCourt } = ControllerConst;

testScreens(
  Activity,
  Answer,
  BindPhone,
  Boss,
  CentralPlains,
  ImperialCourt,
  ...new Set(Object.values(registry).map(([module]) => module)),
);
