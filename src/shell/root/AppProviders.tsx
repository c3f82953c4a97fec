/*
 * Puts the app's root together from providers, hosts and the tabs, and holds no state of its own.
 * Nesting decides what each part can read: the tabs stand innermost and reach every provider here,
 * while the splash and the dialogs stand outside them all.
 */
import { AccountPurposeHost } from '@/account/purpose/AccountPurposeHost';
import { AuthProvider } from '@/auth/AuthProvider';
import { TermsProvider } from '@/auth/terms/TermsProvider';
import { RemindersProvider } from '@/cards/reminders/RemindersProvider';
import { ReminderTaps } from '@/cards/reminders/ReminderTaps';
import { DialogHost } from '@/design/modals/DialogHost';
import { AreaChooserHost } from '@/discovery/area-chooser/AreaChooserHost';
import { DiscoverySessionProvider } from '@/discovery/DiscoverySession';
import { VenueFinderProvider } from '@/discovery/venue-finder/VenueFinderProvider';
import { AppTabs } from '@/shell/AppTabs';
import { DevelopmentCatalogStrip } from '@/shell/DevelopmentCatalogStrip';
import { NowProvider } from '@/shell/now';
import { AnimatedSplashOverlay } from '@/shell/splash/AnimatedSplashOverlay';
import { VaduvoduDraftProvider } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { VaduvoduToastHost } from '@/vaduvodu/toast/VaduvoduToastHost';

/**
 * What every screen shares, mounted once for the app's life. Each provider reads those around it,
 * and what stands later is drawn above what stands before it.
 */
export function AppProviders() {
  // Moving an element out of a provider takes that context from it. ReminderTaps stands beside
  // NowProvider, so useNow would throw in it; the area chooser can read the discovery session but
  // neither the draft nor the venue finder. The toast comes after the tabs and inside the draft's
  // provider, so it can both cover them and read the draft.
  return (
    <>
      <AnimatedSplashOverlay />
      <AuthProvider>
        <TermsProvider>
          <RemindersProvider>
            <ReminderTaps />
            <NowProvider>
              <DiscoverySessionProvider>
                <VaduvoduDraftProvider>
                  <VenueFinderProvider>
                    <AppTabs />
                  </VenueFinderProvider>
                  <VaduvoduToastHost />
                </VaduvoduDraftProvider>
                <AreaChooserHost />
                <AccountPurposeHost />
                <DevelopmentCatalogStrip />
              </DiscoverySessionProvider>
            </NowProvider>
          </RemindersProvider>
        </TermsProvider>
      </AuthProvider>
      <DialogHost />
    </>
  );
}
