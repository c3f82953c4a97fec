/*
 * Runs the trip to Facebook and passes its result to the chooser. connect asks the repository for
 * an address, opens the browser and waits, while a return link may reach the route in the
 * meantime. Both paths share the attempt ref, whose settled flag lets the first result through.
 * The hook also starts a reconnection that the route asks for.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { CALLBACK_PATH } from '@/auth/oauth/oauth-return';
import {
  type ConnectResult,
  connectResultOfLink,
  isConnectResult,
  returnSchemeOf,
} from '@/business-connections/connect-links';
import {
  facebookWindow,
  type FacebookWindow,
} from '@/business-connections/connecting/facebook-window';
import { type PageChooser } from '@/business-connections/connecting/usePageChooser';
import { type SpokenNotice } from '@/business-connections/useSpokenNotice';
import {
  BUSINESS_CONNECTIONS_COPY as COPY,
  FAILURE_NOTICE,
  RESULT_NOTICE,
} from '@/business-connections/words/connections-words';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';

export interface HandOverProps extends Partial<FacebookWindow> {
  /** The result that a return link brought to the route. */
  returnResult?: string | null;
  onReturnHandled?: () => void;
  /** Facebook’s id of a Page to reconnect at once. */
  reconnectPageId?: string | null;
  onReconnectHandled?: () => void;
}

interface HandOverNeeds {
  repository: BusinessConnectionsRepository;
  chooser: PageChooser;
  notices: SpokenNotice;
  announce: (text: string) => void;
}

interface ConnectAttempt {
  /** One of its results has been acted on. */
  settled: boolean;
  /**
   * Kept with the attempt, so a result arriving through the route still knows which Page to tick.
   */
  reconnectPageId: string | null;
}

/**
 * Turns a throw from create into an ordinary value, so that handOver needs no try of its own.
 */
function returnUrlOf(create: () => string): string {
  try {
    return create();
  } catch {
    return '';
  }
}

/**
 * Hands the member over to Facebook. The return may arrive through the browser session, through the
 * route, or both: the first counts.
 */
export function useHandOver(
  props: HandOverProps,
  { repository, chooser, notices, announce }: HandOverNeeds,
) {
  const { returnResult, reconnectPageId } = props;
  /** "new", or the Page that is being reconnected. */
  const [target, setTarget] = useState<string | null>(null);
  const attempt = useRef<ConnectAttempt | null>(null);
  // The last result from the browser, kept so that the same result arriving again through the
  // route can be recognised.
  const lastBrowserResult = useRef<ConnectResult | null>(null);
  const start = useOneAtATime();
  const isShown = useIsShown();

  async function handOver(pageId: string | null) {
    const returnUrl = returnUrlOf(props.createReturnUrl ?? facebookWindow.createReturnUrl);
    // An address without a usable scheme, or one containing CALLBACK_PATH, ends the attempt before
    // the repository is asked to start.
    const scheme = returnSchemeOf(returnUrl);
    if (!scheme || returnUrl.includes(CALLBACK_PATH))
      return notices.tell('problem', COPY.unsupportedBuild);

    const started = await repository.start(scheme);
    // The member has left the screen meanwhile, so no browser is opened.
    if (!isShown()) return;
    if (!started.ok) return notices.tell('problem', FAILURE_NOTICE[started.failure]);

    attempt.current = { settled: false, reconnectPageId: pageId };
    lastBrowserResult.current = null;
    announce(COPY.opening);
    const open = props.openAuthSession ?? facebookWindow.openAuthSession;
    // A rejection becomes null and is told below as an error.
    const outcome = await open(started.value.authorizeUrl, returnUrl).catch(() => null);
    // The route delivered the result while the browser was open, and it has been acted on.
    if (attempt.current.settled) return;
    attempt.current.settled = true;

    if (!outcome) return notices.tell('problem', RESULT_NOTICE.error);
    // Not remembered: a phone may report a closed session just before it delivers the link.
    if (outcome.type !== 'success') return chooser.takeResult('cancelled', pageId);
    // A return address without a recognisable result counts as an error.
    lastBrowserResult.current = connectResultOfLink(outcome.url) ?? 'error';
    // Awaited, so target stays set until the chooser has its Pages or has closed.
    await chooser.takeResult(lastBrowserResult.current, pageId);
  }

  function connect(pageId: string | null) {
    // While the chooser is connecting or discarding, a new trip would replace the list it is
    // working on.
    if (chooser.isActing()) return;
    start.run(() => {
      setTarget(pageId ?? 'new');
      notices.setNotice(null);
      // Clears target however the attempt ends, or the buttons would stay disabled.
      return handOver(pageId).finally(() => setTarget(null));
    });
  }

  const takeReturn = useEffectEvent((result: string) => {
    // Reported before the result is checked, so an unknown value counts as handled too.
    props.onReturnHandled?.();
    if (!isConnectResult(result)) return;
    if (attempt.current && !attempt.current.settled) {
      attempt.current.settled = true;
      void chooser.takeResult(result, attempt.current.reconnectPageId);
      return;
    }
    // If the browser gave 'choose' and the route then brings 'choose', the second is dropped. The
    // memory is cleared at once, so a further 'choose' counts as new.
    const isEcho = result === lastBrowserResult.current;
    lastBrowserResult.current = null;
    if (!isEcho) void chooser.takeResult(result, null);
  });
  useEffect(() => {
    if (returnResult) takeReturn(returnResult);
  }, [returnResult]);

  const takeReconnect = useEffectEvent((pageId: string) => {
    // Reported first, even if connect then declines because the chooser is acting.
    props.onReconnectHandled?.();
    connect(pageId);
  });
  useEffect(() => {
    if (reconnectPageId) takeReconnect(reconnectPageId);
  }, [reconnectPageId]);

  return { target, connect };
}
