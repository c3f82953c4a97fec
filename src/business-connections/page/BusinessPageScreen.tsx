/*
 * Frames one connected Page: the account layout outside, the gate that supplies a repository
 * inside it, and within that either the page body or a "missing" message when there is no
 * connection id. The body reports the Page's name upwards for the title and asks for a scroll to
 * the top, since both belong to the frame.
 */
import { useRef, useState } from 'react';
import { type ScrollView } from 'react-native';

import { ImportsGate } from '@/business-connections/kit/ImportsGate';
import { MissingPage } from '@/business-connections/page/PageAbsent';
import { PageBody, type PageOptions } from '@/business-connections/page/PageBody';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { AccountPage } from '@/design/AccountPage';

interface BusinessPageScreenProps extends PageOptions {
  connectionId?: string;
  repository?: BusinessConnectionsRepository;
  onBack?: () => void;
  onSignIn?: () => void;
}

/** One connected Facebook Page and its imports. */
export function BusinessPageScreen({
  connectionId,
  repository: given,
  onBack,
  onSignIn,
  ...options
}: BusinessPageScreenProps) {
  // Null until the body has loaded a connection, and again once it goes; the general title stands
  // in meanwhile, without a subtitle.
  const [pageName, setPageName] = useState<string | null>(null);
  const scroll = useRef<ScrollView>(null);
  const showTop = () => scroll.current?.scrollTo({ y: 0, animated: false });

  // Keying the body by connection id remounts it for another Page, so no state carries over.
  return (
    <AccountPage
      backLabel="Your Pages"
      onBack={onBack}
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      scrollRef={scroll}
      subtitle={pageName ? COPY.title : undefined}
      testID="business-page-screen"
      title={pageName || COPY.title}
    >
      <ImportsGate onSignIn={onSignIn} repository={given}>
        {(repository) =>
          connectionId ? (
            <PageBody
              {...options}
              connectionId={connectionId}
              key={connectionId}
              onNewTop={showTop}
              onPageName={setPageName}
              repository={repository}
            />
          ) : (
            <MissingPage onOpenPages={options.onOpenPages} />
          )
        }
      </ImportsGate>
    </AccountPage>
  );
}
