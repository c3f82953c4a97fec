import { AuthProvider } from '@/auth/AuthProvider';
import { TermsProvider } from '@/auth/TermsProvider';
import { RemindersProvider } from '@/cards/reminders/RemindersProvider';
import { ReminderTaps } from '@/cards/reminders/ReminderTaps';
import { AreaChooserHost } from '@/discovery/area-chooser/AreaChooserHost';
import { DiscoverySessionProvider } from '@/discovery/DiscoverySession';
import { DialogHost } from '@/platform/DialogHost';
import { AnimatedSplashOverlay } from '@/shell/AnimatedSplashOverlay';
import { AppTabs } from '@/shell/AppTabs';
import { DevelopmentCatalogStrip } from '@/shell/DevelopmentCatalogStrip';
import { NowProvider } from '@/shell/now';

/**
 * What every screen shares, mounted once for the app's life. Each provider reads those around it,
 * and what stands later is drawn above what stands before it.
 */
export function AppProviders() {
  return (
    <>
      <AnimatedSplashOverlay />
      <AuthProvider>
        <TermsProvider>
          <RemindersProvider>
            <ReminderTaps />
            <NowProvider>
              <DiscoverySessionProvider>
                <AppTabs />
                <AreaChooserHost />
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
