import { connect, createServer, type AddressInfo, type Socket } from 'node:net';

const BYTES_A_SECOND = 1_600_000 / 8;
const PACKET = 1400;
/** In ms, one way. An answer takes at least twice as long. */
const DELAY = 75;

interface Flow {
  client: Socket;
  waiting: Buffer[];
  isOver: boolean;
}

/**
 * Simulates a connection as in a camp, to the server at `port`: 1.6 Mbit/s shared by all requests, including those of the
 * service worker, and a round trip of 150 ms.
 */
export const startSlowLine = async (port: number): Promise<{ origin: string; close: () => void }> => {
  const flows: Flow[] = [];
  const sockets = new Set<Socket>();
  let sentUntil = 0;

  /** Sends one packet of each answer in turn, as many as the line could have carried by now. */
  const carry = (): void => {
    const now = performance.now();
    sentUntil = Math.max(sentUntil, now - 100);
    while (sentUntil < now) {
      const flow = flows.shift();
      if (!flow) return;
      const [next] = flow.waiting;
      if (next) {
        const packet = next.subarray(0, PACKET);
        if (next.length > PACKET) flow.waiting[0] = next.subarray(PACKET);
        else flow.waiting.shift();
        sentUntil += (packet.length / BYTES_A_SECOND) * 1000;
        setTimeout(() => flow.client.write(packet), DELAY);
      }
      if (flow.waiting.length > 0) flows.push(flow);
      else if (flow.isOver) setTimeout(() => flow.client.end(), DELAY);
    }
  };
  const timer = setInterval(carry, 5);

  const server = createServer((client) => {
    const far = connect(port, '127.0.0.1');
    const flow: Flow = { client, waiting: [], isOver: false };
    const enter = (): void => {
      if (!flows.includes(flow)) flows.push(flow);
    };
    // Opening a connection takes one round trip.
    const openFrom = performance.now() + 2 * DELAY;
    client.on('data', (data) => setTimeout(() => far.write(data), Math.max(0, openFrom - performance.now()) + DELAY));
    far.on('data', (data) => {
      flow.waiting.push(data);
      enter();
    });
    far.on('end', () => {
      flow.isOver = true;
      enter();
    });
    for (const socket of [client, far]) {
      sockets.add(socket);
      socket.on('error', () => undefined);
      socket.on('close', () => {
        sockets.delete(socket);
        if (socket === client) far.destroy();
      });
    }
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () => {
      clearInterval(timer);
      sockets.forEach((socket) => socket.destroy());
      server.close();
    },
  };
};
