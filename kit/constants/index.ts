export * from './statuses';
export * from './programs';
export * from './variants';
