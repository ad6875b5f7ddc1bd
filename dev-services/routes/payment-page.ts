import { page } from '../http/router';

/**
 * Lets the user choose how the payment ends, and reports the result to the application once, like the payment provider's
 * page.
 */
export const paymentPage = page(
  'Payment',
  `<p id="charge">Loading…</p><p id="buttons" hidden>
<button data-answer="pay">Pay</button> <button data-answer="fail">Fail</button>
<button data-answer="unreadable">Unreadable answer</button> <button data-answer="no-id">No id</button></p>
<script>
window.init = function () {
  var charge = window.__trv || {};
  var amount = Number(charge.amount || 0).toFixed(2);
  document.getElementById('charge').textContent = (charge.description || 'Charge') + ': $' + amount;
  document.getElementById('buttons').hidden = false;
  document.getElementById('buttons').onclick = function (event) {
    var kind = event.target.dataset.answer;
    if (!kind) return;
    document.getElementById('buttons').hidden = true;
    var result = { create_time: new Date().toISOString(), purchase_units: [{ payments: { captures: [{ amount: { value: amount } }] } }] };
    if (kind !== 'no-id') result.id = 'PAY-' + Date.now();
    var text = kind === 'unreadable' ? 'not json' : JSON.stringify({ status: kind === 'fail' ? 'FAILED' : 'SUCCESS', paypalData: result });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, location.origin);
  };
};
</script>`,
);
