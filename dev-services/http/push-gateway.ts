import type { ServerResponse } from 'node:http';

import type { Push } from '../state/push';

/** Takes the place of the phones' push services. Browsers connect to it with their token. */
export class PushGateway {
  /** By token. All tabs of a browser share one token. */
  private listeners = new Map<string, Set<ServerResponse>>();

  listen(token: string, response: ServerResponse): void {
    response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store', 'Access-Control-Allow-Origin': '*' });
    response.write(': connected\n\n');
    const tabs = this.listeners.get(token) ?? new Set();
    this.listeners.set(token, tabs.add(response));
    response.on('close', () => {
      tabs.delete(response);
      if (tabs.size === 0) this.listeners.delete(token);
    });
  }

  /** Sends the messages that can be delivered, and removes them from the list. */
  deliver(pushes: Push[]): void {
    const waiting = pushes.splice(0).filter(({ token, message }) => {
      const tabs = this.listeners.get(token);
      tabs?.forEach((tab) => tab.write(`data: ${JSON.stringify(message)}\n\n`));
      return !tabs;
    });
    pushes.push(...waiting);
  }
}
