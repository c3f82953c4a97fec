/*
 * Draws one connected Page and the actions that suit its situation. The card itself holds the name
 * and the button to the Page's imports, which appear in every case; PageUses fills the middle by
 * testing the row's conditions in a fixed order and returning at the first that fits. The buttons
 * pass ids or a slug to the parent's callbacks and change nothing here.
 */
import { type PageRow } from '@/business/facebook/page-rows';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import { BUSINESS_CONNECTIONS_COPY } from '@/business-connections/words/connections-words';
import { Button } from '@/design/buttons/Button';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

export interface PageRowActions {
  /** Sets up a new business from the Page. */
  onReview: (connectionId: string) => void;
  onOpenBusiness: (businessId: string) => void;
  onEditBusiness: (businessId: string) => void;
  onViewPage: (slug: string) => void;
  onImports: (connectionId: string) => void;
}

interface FacebookPageCardProps extends PageRowActions {
  row: PageRow;
  /**
   * Serves the retry button of a failed lookup. The screen passes its own reload, so all the Pages
   * are read again, not this one alone.
   */
  onRecheck: () => void;
  /** Given when there is a business to tie the Page to. */
  onLink?: (connectionId: string) => void;
}

export function FacebookPageCard(props: FacebookPageCardProps) {
  const { id, pageName } = props.row;
  return (
    <Card testID={`business-facebook-page-${id}`}>
      <Text style={partStyles.strong}>{pageName}</Text>
      <PageUses {...props} />
      <Button
        label={BUSINESS_CONNECTIONS_COPY.openPage}
        onPress={() => props.onImports(id)}
        testID={`business-facebook-imports-${id}`}
        variant="text"
      />
    </Card>
  );
}

function PageUses({ row, onLink, ...actions }: FacebookPageCardProps) {
  const { id, business } = row;

  // Must come first: a failed lookup leaves business null as well, and the Page would otherwise be
  // offered as if it belonged to nobody.
  if (row.lookupFailed) {
    return (
      <LoadFailure
        onRetry={actions.onRecheck}
        retryTestID={`business-facebook-recheck-${id}`}
        text="Couldn’t check this Page against Saltmere, so it can’t be used yet."
      />
    );
  }

  // Tested before needsReconnect, so a Page that has a business keeps these buttons even when
  // Facebook wants a new connection. The public page is found by slug; editing and the dashboard
  // go by business id.
  if (business?.managedHere) {
    return (
      <>
        <Text type="body">{`Already your Saltmere business: ${business.name}`}</Text>
        <Button
          label="Open business page"
          onPress={() => actions.onViewPage(business.slug)}
          testID={`business-facebook-open-${id}`}
        />
        <Button
          label="Edit business page"
          onPress={() => actions.onEditBusiness(business.id)}
          testID={`business-facebook-edit-${id}`}
          variant="secondary"
        />
        <Button
          label="Business dashboard"
          onPress={() => actions.onOpenBusiness(business.id)}
          testID={`business-facebook-dashboard-${id}`}
          variant="text"
        />
      </>
    );
  }

  // What is left here is a business run from another account, so viewing is offered but neither
  // editing nor the dashboard.
  if (business) {
    return (
      <>
        <Text type="body">{`Already on Saltmere as ${business.name}, managed by another account.`}</Text>
        <Button
          label="Open business page"
          onPress={() => actions.onViewPage(business.slug)}
          testID={`business-facebook-view-${id}`}
          variant="secondary"
        />
      </>
    );
  }

  // From here on the Page has no business. One that needs reconnecting gets this text in place of
  // the buttons that would use it.
  if (row.needsReconnect)
    return (
      <Text type="body">Facebook needs you to reconnect this Page before it can be used.</Text>
    );

  // With no business to tie to, the one use left is setting up a new business.
  if (!onLink) {
    return (
      <Button
        label="Use this Page"
        onPress={() => actions.onReview(id)}
        testID={`business-facebook-use-${id}`}
      />
    );
  }

  // Both ways are open here: onLink ties the Page to the business at hand, while onReview starts a
  // separate one and leaves that business alone.
  return (
    <>
      <Button
        label="Use this Page for this business"
        onPress={() => onLink(id)}
        testID={`business-facebook-link-${id}`}
      />
      <Button
        label="Make a separate business from it"
        onPress={() => actions.onReview(id)}
        testID={`business-facebook-new-${id}`}
        variant="secondary"
      />
    </>
  );
}
