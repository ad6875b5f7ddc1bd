import { CommonActions, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { FriendlyNote } from 'app/components/library/friendly-note';
import { Spinner } from 'app/components/library/spinner';
import { WebPage } from 'app/components/library/web-page';
import { CHECKOUT_PAGE } from 'app/config/environments';
import type { Route } from 'app/config/routes';
import { useTranslate } from 'app/i18n/utils-provider';
import { navigate, openModal, useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { postPaymentLog } from 'app/state/payments/actions';
import { getOpenCharge } from 'app/state/payments/open-charge';
import type { Charge } from 'app/state/payments/types';
import { getScoutLogs } from 'app/state/scout-logs/thunks';
import { getPaymentScript, readPaymentReply } from './payment-reply';

const CHECKOUT_ORIGIN = /^[a-z]+:\/\/[^/?#]+/i.exec(CHECKOUT_PAGE)?.[0];

/** Replaces the provider's page if somebody else has paid the charge, and updates the list that still offers to pay it. */
const AlreadyPaid = ({ owner, isParent }: { owner: string; isParent?: boolean }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigation();
  useEffect(() => {
    if (!isParent) {
      void dispatch(getScoutLogs(owner, 'payment'));
      return;
    }
    // Closes the adult's own list below. It isn't part of the state, and is read again when it next opens.
    navigation.dispatch((state) => {
      const routes = state.routes.filter(({ name }) => name !== 'MyPaymentLogs');
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }, [dispatch, isParent, navigation, owner]);
  return (
    <ScrollView>
      <View accessibilityLiveRegion="polite" role="alert">
        <FriendlyNote icon="check-circle" text={translate('logs.payment.paypal.alreadyPaid')} />
      </View>
    </ScrollView>
  );
};

/** Opens the provider's page for paying the open part of a charge, and records the reported payment with the services. */
export const PaypalView = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigation();
  const { entry, isParent } = useRouteParams('PaypalView');
  // Later parameters are ignored: nothing may change the provider's page once it is open.
  const [listed] = useState(entry as Charge);
  const [charge, setCharge] = useState<Charge>();
  const isSettled = charge !== undefined && charge.total >= 0;
  const [isRecording, setIsRecording] = useState(false);
  const isPaid = useRef(false);
  const script = useMemo(() => charge && getPaymentScript(charge), [charge]);

  useEffect(() => {
    let isOpen = true;
    void dispatch(getOpenCharge(listed)).then((current) => {
      if (isOpen) setCharge(current);
    });
    return () => {
      isOpen = false;
    };
  }, [dispatch, listed]);

  const receive = useCallback(
    (text: string, origin: string) => {
      // After a rejected card, the page may still report a payment. A repeated report must not count as a second payment.
      if (!charge || origin !== CHECKOUT_ORIGIN || isPaid.current) return;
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
      {charge ? null : <Spinner size="small" style={styles.spinner} />}
      {isSettled ? <AlreadyPaid isParent={isParent} owner={String(charge.userId)} /> : null}
      {charge && !isSettled ? (
        <WebPage onMessage={receive} script={script} title={translate('logs.payment.paypal.title')} uri={CHECKOUT_PAGE} />
      ) : null}
    </Layout>
  );
};

// The same as while the provider's page loads.
const styles = StyleSheet.create({ spinner: { flex: 0, paddingVertical: 16 } });
