import type { ServerResponse } from 'node:http';

import type { Push } from '../state/push';

/** Stands for the push services of the phones: browsers listen here under their token. */
export class PushGateway {
  private listeners = new Map<string, ServerResponse>();

  listen(token: string, response: ServerResponse): void {
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store', 'Access-Control-Allow-Origin': '*' });
    response.write(': connected\n\n');
    this.listeners.set(token, response);
    response.on('close', () => {
      if (this.listeners.get(token) === response) this.listeners.delete(token);
    });
  }

  /** Takes what can be delivered off the list. */
  deliver(pushes: Push[]): void {
    const waiting = pushes.splice(0).filter(({ token, message }) => {
      const listener = this.listeners.get(token);
      listener?.write(`data: ${JSON.stringify(message)}\n\n`);
      return !listener;
    });
    pushes.push(...waiting);
  }
}
