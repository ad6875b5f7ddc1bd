import XDate from 'xdate';

const spanish = {
  monthNames: ['Enero', 'Febrero', 'Marzo', 'Abril', 'Mayo', 'Junio', 'Julio', 'Agosto', 'Septiembre', 'Octubre', 'Noviembre', 'Diciembre'],
  monthNamesShort: ['Ene', 'Feb', 'Mar', 'Abr', 'May', 'Jun', 'Jul', 'Ago', 'Sep', 'Oct', 'Nov', 'Dic'],
  dayNames: ['Domingo', 'Lunes', 'Martes', 'Miércoles', 'Jueves', 'Viernes', 'Sábado'],
  dayNamesShort: ['Dom', 'Lun', 'Mar', 'Mié', 'Jue', 'Vie', 'Sáb'],
  amDesignator: 'AM',
  pmDesignator: 'PM',
  today: 'hoy',
};
XDate.locales.es = spanish;

/**
 * Sets the language of the month calendar. Its default, English, has an empty name. A language that it doesn't know would
 * make it fail.
 */
export const setCalendarLocale = (language: string): void => {
  XDate.defaultLocale = Object.hasOwn(XDate.locales, language) ? language : '';
};
