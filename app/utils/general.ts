export * from './leading-zeros';
export * from './masks';
export * from './merge-deep';
export * from './records';
export * from './send-email';
export * from './share';
export * from './states';
export * from './validation';
