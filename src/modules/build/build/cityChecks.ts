import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { reportMissing } from '#framework/reportMissing.ts';

/** Modules that have something to count down and no timer of their own, in the order in which they are asked. */
const order = [
  ControllerConst.Home,
  ControllerConst.Camp,
  ControllerConst.Hospital,
  ControllerConst.Production,
  ControllerConst.Answer,
  ControllerConst.SupplyAct,
  ControllerConst.Feather,
  ControllerConst.QQproShareAct,
] as const;

/** Looks what is over by now, and asks for what comes next with `requestSilently`. */
type Check = () => void;

const checks = new Map<number, Check>();

/** The city's timer calls it once a second. */
export const addCityCheck = (module: (typeof order)[number], check: Check): void => void checks.set(module, check);

export const cityChecks = (): Check[] =>
  order.flatMap((module) => checks.get(module) ?? reportMissing(`check ${module} of the city`) ?? []);
