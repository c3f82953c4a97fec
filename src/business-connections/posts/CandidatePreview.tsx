/*
 * Shows, behind a toggle, what is known of an event in each loaded post. The list is worked out
 * from the posts in `page` while it is open, and nothing is fetched for it.
 * `previewEventCandidates` gives null for each fact at present, so every row falls back to
 * `candidateUnknown`.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { importStyles } from '@/business-connections/kit/import-styles';
import { LinkButton } from '@/business-connections/kit/LinkButton';
import {
  type CandidateFact,
  previewEventCandidates,
} from '@/business-connections/posts/event-candidates';
import { FixtureBanner, PostBox } from '@/business-connections/posts/PostBox';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { type PostsPage } from '@/data/business/connection-records';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';

/**
 * Each entry holds the key in `facts`, the label shown, and the word used in the test id. So
 * 'startTime' shows as "Start time" but is found under `candidate-start-` and the post's id.
 */
const FACTS = [
  ['title', 'Title', 'title'],
  ['date', 'Date', 'date'],
  ['startTime', 'Start time', 'start'],
  ['place', 'Place', 'place'],
] as const;

/**
 * A fact is shown with the words it came from, so that a reader can check it: value "19:00" with
 * source "7 pm" gives 19:00 (from “7 pm”).
 */
const factWords = (fact: CandidateFact | null) =>
  fact ? `${fact.value} (from “${fact.source}”)` : COPY.candidateUnknown;

export function CandidatePreview({
  connectionId,
  page,
}: {
  connectionId: string;
  /**
   * The posts together with their source, because a page from fixtures needs its banner inside
   * this list too.
   */
  page: PostsPage;
}) {
  // Closed at first. While it is closed the list isn't rendered and no candidates are worked out.
  const [open, setOpen] = useState(false);
  return (
    <View style={importStyles.section} testID={`candidates-${connectionId}`}>
      <LinkButton
        accessibilityRole="button"
        aria-expanded={open}
        label={open ? COPY.candidatesHide : COPY.candidatesToggle}
        onPress={() => setOpen(!open)}
        testID={`candidates-toggle-${connectionId}`}
      />
      {open ? (
        <View style={importStyles.section} testID={`candidates-list-${connectionId}`}>
          <Notice
            testID={`candidates-banner-${connectionId}`}
            text={COPY.candidatesBanner}
            tone="info"
          />
          {page.source === 'fixture' ? (
            <FixtureBanner testID={`candidates-fixture-banner-${connectionId}`} />
          ) : null}
          {previewEventCandidates(page.posts).map(({ postId, facts, note }) => (
            <PostBox key={postId} testID={`candidate-${postId}`}>
              <Text type="label">{`Post ${postId} · Not interpreted`}</Text>
              {FACTS.map(([fact, label, name]) => (
                <Aside key={fact} testID={`candidate-${name}-${postId}`}>
                  {`${label}: ${factWords(facts[fact])}`}
                </Aside>
              ))}
              <Aside>{note}</Aside>
            </PostBox>
          ))}
        </View>
      ) : null}
    </View>
  );
}
