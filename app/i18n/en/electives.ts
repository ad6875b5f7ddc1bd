export const electives = {};
