export * from './interactions';
export * from './use-component-measure';
export * from './use-component-size';
export * from './use-effect-when';
export * from './use-rotation-animation';
