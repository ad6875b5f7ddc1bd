import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { WebPage } from 'app/components/library/web-page';
import { CHECKOUT_PAGE } from 'app/config/environments';
import type { Route } from 'app/config/routes';
import { useTranslate } from 'app/i18n/utils-provider';
import { navigate, openModal, useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { postPaymentLog } from 'app/state/payments/actions';
import type { Charge } from 'app/state/payments/types';
import { getScoutLogs } from 'app/state/scout-logs/thunks';
import { getPaymentScript, readPaymentReply } from './payment-reply';

const CHECKOUT_ORIGIN = /^[a-z]+:\/\/[^/?#]+/i.exec(CHECKOUT_PAGE)?.[0];

/** Opens the provider's page for paying a charge, and records the reported payment with the services. */
export const PaypalView = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigation();
  const charge = useRouteParams('PaypalView').entry as Charge;
  const [isRecording, setIsRecording] = useState(false);
  const isPaid = useRef(false);
  const script = useMemo(() => getPaymentScript(charge), [charge]);

  const receive = useCallback(
    (text: string, origin: string) => {
      // After a rejected card, the page may still report a payment. A repeated report must not count as a second payment.
      if (origin !== CHECKOUT_ORIGIN || isPaid.current) return;
      const firstScreen = navigation.getState()?.routes[0]?.name as Route;
      const owner = String(charge.userId);
      const finish = () => {
        void dispatch(getScoutLogs(owner, 'payment'));
        (navigate as (name: Route) => void)(firstScreen);
      };
      const fail = (message = translate('logs.payment.paypal.paymentFailed')) =>
        openModal('StateDialog', {
          variant: 'error',
          title: translate('scouts.errors.oh-no'),
          message,
          actionLabel: capitalizeFirstLetter(translate('global.close')),
          onAction: finish,
        });
      const payment = readPaymentReply(text, Math.abs(charge.total));
      if (!payment) {
        fail();
        return;
      }
      isPaid.current = true;
      const { paypalId } = payment;
      setIsRecording(true);
      dispatch(
        postPaymentLog({
          ...payment,
          referencePaymentLog: charge,
          userId: owner,
          onSuccess: () => {
            setIsRecording(false);
            openModal('StateDialog', {
              variant: 'confirmation',
              message: translate('logs.payment.paypal.paymentOK', { paypalId }),
              actionLabel: translate('global.done'),
              onAction: finish,
            });
          },
          onError: ({ errorKey }) => {
            setIsRecording(false);
            fail(errorKey && translate(errorKey, { paypalId }));
          },
        }),
      );
    },
    [charge, dispatch, navigation, translate],
  );

  return (
    <Layout
      id="payment-paypalview"
      isScoutScreen
      leftAction={<GoBackBtn />}
      loading={isRecording}
      statusBar={false}
      title={translate('logs.payment.paypal.title')}
    >
      <WebPage onMessage={receive} script={script} title={translate('logs.payment.paypal.title')} uri={CHECKOUT_PAGE} />
    </Layout>
  );
};
