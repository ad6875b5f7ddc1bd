export * from './advancements';
export * from './programs';
export * from './variants';
