// Pure functions only: every folder of the application may import them, also outside a running interface.
export * from './colors';
export * from './comments';
export * from './records';
export * from './text';
