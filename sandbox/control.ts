import type { IncomingMessage } from 'node:http';
import { type OrderStage, Stage } from '../src/marketplace/orders/records';
import { fieldsOf } from './protocol';
import { orderById, setStage } from './rules/orders';
import { deviceAt, someoneFor } from './rules/people';
import type { State } from './state';

/**
 * The control door: for tests, and for trying things by hand. Reads are GETs, everything else a POST with JSON.
 *
 *   POST /sandbox/control/reset                                    the market as it was at the start
 *   GET  /sandbox/control/rows?table=orders                        rows of the market
 *   POST /sandbox/control/rows      {table, id, ...changes}        changes one row
 *   POST /sandbox/control/order     {id, stage, ...changes}        brings an order on: 4 approves a refund
 *   GET  /sandbox/control/calls?name=cart_info.php                 what was asked of the backend
 *   POST /sandbox/control/clock     {time}                         sets the market's clock, not the browser's; without time, back to now
 *   POST /sandbox/control/trouble   {name, fail, lost, late, wait, reply, times}   what the next calls of a script or func meet
 *   POST /sandbox/control/position  {lat, lng} or {refused: true}  where the device is
 *   POST /sandbox/control/position  {lat, lng, seconds}            the same, after a drive that takes so long
 *   POST /sandbox/control/push      {title, body, data, token}     a notice to one device, or to all
 *   POST /sandbox/control/tap       {title, body, data, token}     the same, tapped by the user
 */
export async function control(sandbox: State, url: URL, request: IncomingMessage): Promise<object> {
  const { market } = sandbox;
  const command = (await fieldsOf(request, url)) as Record<string, unknown>;
  const what = `${request.method} ${url.pathname.slice('/sandbox/control/'.length)}`;
  switch (what) {
    case 'POST reset':
      sandbox.reset();
      return {};
    case 'GET rows':
      return tableOf(market, command.table);
    case 'POST rows': {
      const { table, id, ...changes } = command;
      const row = tableOf(market, table).find((row) => String((row as { id?: unknown }).id) === String(id));
      if (!row) throw new Error(`No row ${id} in ${table}`);
      return Object.assign(row, changes);
    }
    case 'POST order': {
      const { id, stage, ...changes } = command;
      const known = orderById(market, String(id));
      if (!known) throw new Error(`No order ${id}`);
      const assigned = known.assigned || (Number(stage) > Stage.accepted ? someoneFor(market, known) : 0);
      setStage(market, known, Number(stage) as OrderStage, { assigned, ...changes });
      return known;
    }
    case 'GET calls':
      return command.name ? sandbox.calls.filter((call) => call.name === command.name) : sandbox.calls;
    case 'POST clock':
      market.clock.set(command.time as string | undefined);
      return { now: market.clock.now() };
    case 'POST trouble': {
      const { name, ...trouble } = command;
      sandbox.trouble.set(String(name), trouble);
      return {};
    }
    case 'POST position': {
      const from = deviceAt(market);
      const takes = Number(command.seconds) * 1000;
      market.drive = from && takes ? { from, start: Date.now(), takes } : undefined;
      market.position = command.refused ? undefined : { lat: Number(command.lat), lng: Number(command.lng) };
      return {};
    }
    case 'POST push':
    case 'POST tap': {
      const { token, ...notice } = command;
      const event = what === 'POST tap' ? 'tapped' : 'received';
      return { reached: sandbox.deliver({ event, notice: { data: {}, ...notice } }, token as string | undefined) };
    }
    default:
      throw new Error(`The control door doesn't know ${what}`);
  }
}

function tableOf(market: object, name: unknown): object[] {
  const table = (market as Record<string, unknown>)[String(name)];
  if (!Array.isArray(table)) throw new Error(`The market has no table ${name}`);
  return table;
}
