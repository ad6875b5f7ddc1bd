import { loginPictures } from 'app/components/pictures/login';

const pictures: Partial<Record<string, (typeof loginPictures)[string]>> = loginPictures;

export const circleWhiteLogo = pictures.mkMwLogo ?? pictures.MKMwLogo;
export const rebBackground = pictures.mkMredBack ?? pictures.MKMredBack;
export const googleFavicon = pictures.googleFavicon;
export const appleFavicon = pictures.appleFavicon;
