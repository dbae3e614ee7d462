import * as library from 'pusher-js';

/** The package exports `Pusher` by name on phones, and as the default elsewhere. */
const { Pusher = library.default } = library as { Pusher?: typeof library.default };

export interface RealtimeChannel {
  /** Calls back with each event of that name. */
  bind(event: string, listener: (data: unknown) => void): void;
}

/** A connection over which servers tell what happens. After an interruption it comes back by itself. */
export interface RealtimeConnection {
  subscribe(channel: string): RealtimeChannel;
  unsubscribe(channel: string): void;
  disconnect(): void;
}

export interface Realtime {
  /**
   * `url` is that of a web server: "https://realtime.example.com/path". Calls back each time that the
   * connection stands, also after an interruption.
   */
  connect(url: string, key: string, onConnected: () => void): RealtimeConnection;
}

export const realtime: Realtime = {
  connect(url, key, onConnected) {
    const { protocol, hostname, port, pathname } = new URL(url);
    const isSecure = protocol === 'https:';
    const pusher = new Pusher(key, {
      cluster: '',
      wsHost: hostname,
      wsPort: Number(port) || 80,
      wssPort: Number(port) || 443,
      wsPath: pathname.replace(/\/$/, ''),
      forceTLS: isSecure,
      enabledTransports: ['ws'],
    });
    pusher.connection.bind('connected', onConnected);
    return pusher;
  },
};
