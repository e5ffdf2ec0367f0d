import { isRecord, toText, type Fields } from '../engine/records';
import type { World } from '../world';

/**
 * The control of `engine/control.ts` for use by hand, at "/api/demo/control/". Reading it lists what
 * came last; what is posted happens, such as
 * {"trouble": "GET cards/v0.1/card", "delay": 3000, "times": 1}, {"trouble": "*", "status": 500},
 * {"push": "tenant.update", "body": {"id": 1}}, {"frames": {"isDoubled": true, "delay": 500}},
 * {"close": 1000}, {"cut": true}, {"signOn": "oauth"}, {"calm": true}, or {"moveOrder": 2}: the cart with this
 * number is approved, sent or delivered, whatever comes next.
 */
export function addControlRoutes({ control, open, orders, sockets }: World): void {
  open.get('demo/control', () => ({
    requests: control.requests.slice(-50),
    frames: control.frames.slice(-50),
    unknown: [...control.unknown],
    codes: Object.fromEntries(control.codes),
  }));
  open.post('demo/control', ({ body }) => {
    if (body.calm) control.calm();
    if (body.trouble) control.trouble(toText(body.trouble), readTrouble(body));
    if (isRecord(body.frames)) sockets.disturbance = body.frames;
    if (body.push) sockets.push(toText(body.push), body.body ?? {});
    if (body.close) sockets.close(Number(body.close));
    if (body.cut) sockets.cut();
    if (body.moveOrder) orders.moveOn(Number(body.moveOrder));
    if (body.signOn === 'password' || body.signOn === 'oauth' || body.signOn === 'saml')
      control.signOn = body.signOn;
    return {};
  });
}

function readTrouble({ body, delay, isCut, status, times }: Fields) {
  return {
    body,
    isCut: isCut === true,
    ...(delay !== undefined && { delay: Number(delay) }),
    ...(status !== undefined && { status: Number(status) }),
    ...(times !== undefined && { times: Number(times) }),
  };
}
