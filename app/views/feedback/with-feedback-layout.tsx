/*
 * Wraps a feedback screen with the parts the screens share: the frame, the state of the answers
 * and the sending of the mail. The name of the current route decides the first answers, whether
 * there is a button to send, and the subject. Answers flow up from the fields through onFeedback
 * and back down through screenProps, and pressing the button turns them into a mail body together
 * with details of the device and the user.
 */
import { useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { FunctionComponent } from 'react';
import { shallowEqual } from 'react-redux';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { toEnglish } from 'app/i18n/formatter';
import { useTranslate } from 'app/i18n/utils-provider';
import { feedbackMailConfig, sendFeedback } from 'app/services/feedback';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import type { RootState } from 'app/state/types';
import { feedbackBody } from './feedback-body';
import type { FeedbackAnswers } from './feedback-body';

export type FeedbackRoute = 'Issue' | 'Accessibility' | 'Feature' | 'Review' | 'Other' | 'Safety';

export interface FeedbackScreenProps {
  screenProps: {
    feedback: FeedbackAnswers;
    /**
     * The name is the key under which the value is stored among the answers.
     */
    onFeedback: (value: string | number, name: string) => void;
    goTo: (route: FeedbackRoute) => void;
  };
}

/**
 * Builds a new object on each call, so it has to be used with shallowEqual. Otherwise every change
 * in the store would draw the form again.
 */
export const feedbackLayoutSelector = ({ device, user }: RootState) => ({
  deviceOs: device.os,
  deviceModel: device.model,
  appVersion: device.appVersion,
  userId: user.id,
});

/** Adds the layout, the answers and the "done" button to a feedback screen, which only draws its fields. */
export const withFeedbackLayout = (Screen: FunctionComponent<FeedbackScreenProps>): FunctionComponent<object> => {
  const FeedbackLayout = () => {
    const translate = useTranslate();
    const { name: route } = useRoute();
    const { navigate, openModal } = useNavigate();
    const sender = useAppSelector(feedbackLayoutSelector, shallowEqual);
    // Stores the preselected option of the issue form, so that a user who leaves the radio group
    // alone still sends an issue.
    const [feedback, setFeedback] = useState<FeedbackAnswers>(() =>
      route === 'Issue' ? { issue: toEnglish('feedback.issue.radioLabels.user') } : {},
    );
    // Merging into the latest answers, not those of one render, keeps earlier fields and lets the
    // callback stay the same between renders.
    const onFeedback = useCallback((value: string | number, name: string) => setFeedback((answers) => ({ ...answers, [name]: value })), []);
    const done = () => {
      // A missing comment and an empty one both stop here, before anything is sent.
      if (!feedback.comments) {
        openModal('StateDialog', {
          variant: 'warning',
          title: translate('feedback.commentError'),
          actionLabel: translate('global.ok'),
        });
        return;
      }
      const subject = toEnglish(`feedback.main.routeList.${route.toLowerCase()}`);
      const body = feedbackBody(feedback, sender, toEnglish('feedback.issue.contentTitle'));
      void sendFeedback(subject, body, () =>
        openModal('StateDialog', {
          variant: 'error',
          title: 'Error',
          message: translate('feedback.mailerError', { recipient: feedbackMailConfig.recipients[0] }),
          actionLabel: translate('global.ok'),
        }),
      );
    };
    // The start page has nothing to send, so it gets no button.
    return (
      <Layout
        id="feedback"
        leftAction={<GoBackBtn />}
        rightAction={route === 'Feedback' ? undefined : <HeaderButton label={translate('global.done')} onPress={done} />}
        title={translate('feedback.sceneTitle')}
      >
        <Screen screenProps={{ feedback, onFeedback, goTo: navigate }} />
      </Layout>
    );
  };
  return FeedbackLayout;
};
