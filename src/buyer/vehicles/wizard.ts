import { useEffect, useRef } from 'react';
import { isShown, useVisit } from '~/core/screen/frame';
import { back, finish, open, type RouteState, returnAddress } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { NETWORK_CALM } from '~/core/texts';
import type { Vehicle } from '~/marketplace/vehicles/vehicles';

/** Four steps choose a level of the vehicle each; the fifth takes its plate. */
export type Step = 1 | 2 | 3 | 4 | 5;

const stepRoute = (step: number) => `/addnewvehiclestep${step}`;

/** What every step needs: the vehicle so far, and the ways on and back. */
export function useWizard(step: Step) {
  const route = stepRoute(step);
  const { entry, state } = useVisit(route);
  const { linkback, linknavigate } = state;
  const { message } = useDialogs();
  const vehicle = Array.isArray(state.service_arr) ? (state.service_arr as Vehicle) : [];
  const opener = returnAddress(linkback, '/yourvehicle');
  const lost = step > 1 && vehicle.length === 0;
  const newest = useRef(entry);
  newest.current = entry;
  useEffect(
    () => () => {
      newest.current = -1;
    },
    [],
  );

  const tell = (text: string) => void message(text, 'Thông Báo');
  // biome-ignore lint/correctness/useExhaustiveDependencies: told at each entry
  useEffect(() => {
    if (entry && lost) tell(NETWORK_CALM);
  }, [entry, lost]);

  /** An answer that comes when the buyer has left the step leads nowhere, also when the step is in front again. */
  const leave = (go: typeof open, address: string, state?: RouteState) => {
    if (isShown(route) && newest.current === entry) void go(address, state);
  };

  return {
    entry,
    vehicle,
    tell,
    /** The choice of vehicles makes the new one the active one, and asks for no plate. */
    forSelection: linkback === 'selectvehicletype1',
    goOn: (next: Step, service_arr: Vehicle) =>
      leave(open, stepRoute(next), { service_arr, linkback, linknavigate: route.slice(1) }),
    /** Ends the wizard at a screen that takes the vehicle in itself, and doesn't lead back into the wizard. */
    handOver: (address: string, service_arr: Vehicle) => leave(finish, address, { service_arr, SaveFinish: true }),
    /** Ends the wizard where it was opened. */
    finish: () => leave(finish, opener),
    back() {
      if (step === 1) void back(opener);
      else void back(returnAddress(linknavigate, stepRoute(step - 1)), { service_arr: vehicle, linkback });
    },
  };
}
