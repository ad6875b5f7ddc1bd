/*
 * Spanish wording for the payment log: its labels and empty-list notes, its filters, and the
 * outcomes of a Paypal payment. The formatter finds a text by its whole dotted key and fills the
 * names in braces from the values passed with it.
 */
import type { Translation } from '../texts';

/**
 * Keep the names in braces as they are. They must match the caller's values, and a text whose
 * value isn't passed appears with its braces, as in "Abonado el: {date}". The annotation lets keys
 * be left out but rejects those that English lacks.
 */
export const payments: Translation = {
  'logs.payment.labels.paid': 'Pagado',
  'logs.payment.balanceLabel': 'Saldo total',
  'logs.payment.history.creditedOn': 'Abonado el: {date}',
  'logs.payment.history.paidOn': 'pagado el: {date}',
  'logs.payment.history.dueOn': 'vence el: {date}',
  'logs.payment.history.datedOn': 'Fecha: {date}',
  'logs.payment.history.noOutstandingPayments': 'No hay cargos pendientes',
  'logs.payment.history.noPaidPayments': 'No hay cargos pagados',
  'logs.payment.history.unread': 'Los pagos aún no están en este dispositivo. Conéctate a internet para verlos.',
  'logs.payment.filters.modalTitle': 'Filtrar por',
  'logs.payment.filters.paidDate': 'Fecha de pago',
  'logs.payment.filters.dueDate': 'Fecha de vencimiento',
  'logs.payment.filters.apply': 'Filtrar',
  'logs.payment.filters.clear': 'Borrar',
  'logs.payment.filters.all': 'Todos',
  'logs.payment.filters.text': 'Contiene "{term}"',
  'logs.payment.paypal.payBtn': 'Pagar',
  'logs.payment.paypal.alreadyPaid': 'Alguien ya pagó este cargo. Ahora no has pagado nada.',
  'logs.payment.paypal.paymentOK': 'Tu pago se registró correctamente. Guarda este número de transacción: {paypalId}',
  'logs.payment.paypal.paymentFailed': 'Tu pago no se registró correctamente. Inténtalo de nuevo.',
  'logs.payment.paypal.paymentESBError':
    'Algo falló al guardar tu pago en nuestro sistema, pero el pago se envió. Contacta con atención al cliente y NO PAGUES OTRA VEZ. Número de pago de Paypal: {paypalId}',
  'logs.error.fetchPaymentLogsFailed': 'No pudimos obtener tus pagos. Inténtalo de nuevo',
  'logs.payment.paypal.title': 'Pago con Paypal',
};
