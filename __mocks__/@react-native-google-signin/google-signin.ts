/** The real module asks for its native half as soon as it loads. */
export const GoogleSignin = {};
