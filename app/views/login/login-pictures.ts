/*
 * Names the sign-in pictures. The Partial type makes each possibly undefined, so importers must
 * accept a missing one.
 */
import { loginPictures } from 'app/components/pictures/login';

const pictures: Partial<Record<string, (typeof loginPictures)[string]>> = loginPictures;

export const circleWhiteLogo = pictures.MKMwLogo;
export const rebBackground = pictures.MKMredBack;
export const googleFavicon = pictures.googleFavicon;
export const appleFavicon = pictures.appleFavicon;
