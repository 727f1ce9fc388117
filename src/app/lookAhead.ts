import { pause } from '~/core/pause';
import { whetherLeft } from '~/core/screen/navigation';
import { nextEntry } from '~/core/screen/travel';
import { prepare, screenAt } from './screens';

/** Where people usually go from a screen, the likeliest first. */
const likely: Record<string, string[] | undefined> = {
  '/selectrolestart5vi': ['/vehicleservice', '/selectvehicletype1', '/homeseller', '/homerepairworker', '/shipperhome'],

  '/selectvehicletype1': ['/vehicleservice', '/addnewvehiclestep1'],
  '/vehicleservice': ['/productdetail2', '/servicedetail', '/cart1', '/tab2', '/tab41'],
  '/tab2': ['/listproductsbycategory'],
  '/productdetail2': ['/cart1'],
  '/cart1': ['/checkout1'],
  '/tab41': ['/waitconfirmorderdetail1'],

  '/homeseller': ['/sellerorderlist'],
  '/sellerorderlist': ['/sellerneworderdetail'],

  '/homerepairworker': ['/repairworkerorderlist'],
  '/repairworkerorderlist': ['/repairworkerneworderdetail'],
  '/homerepairworkerperson': ['/repairworkerorderlistperson'],
  '/repairworkerorderlistperson': ['/repairworkerneworderdetailperson'],

  '/shipperhome': ['/shipperorderdetail'],
  '/shipperorderdetail': ['/shipperordershipping'],
};

const PAUSE = 2000; // ms

/** What the present screen itself loads comes first, its pictures too. */
async function rest(): Promise<void> {
  do await pause(PAUSE);
  while (document.querySelector('[data-shown] [role="status"]'));
}

/** Brings the scripts of the likely next screens, one by one, while the present one rests. */
export async function lookAhead(): Promise<void> {
  for (;;) {
    const left = nextEntry();
    const hasLeft = whetherLeft();
    for (const address of likely[screenAt(window.location.pathname).path] ?? []) {
      // What doesn't come now is asked for again when it is needed.
      if (!hasLeft()) await prepare(address)?.catch(() => undefined);
    }
    await left;
    await rest();
  }
}
