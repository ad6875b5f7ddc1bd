// Contains pure functions only, so that all folders can import them, also where there is no user interface.
export * from './colors';
export * from './comments';
export * from './records';
export * from './text';
