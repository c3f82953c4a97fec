/** What the data layer offers, sorted by file. */

export {
  builtInSupabaseEnv,
  readSupabaseAuthConfig,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend-config';
export { BeaconError, type BeaconFailure, isBeaconError } from '@/data/beacon-error';
export { BEACON_IMAGE_TYPES, BEACON_MAX_BYTES, type BeaconPhoto } from '@/data/beacon-photo';
export {
  type CategoryPreferenceRepository,
  createDefaultCategoryPreferenceRepository,
} from '@/data/category-preference-repository';
export {
  type BeaconCreditChoice,
  type CommunityRepository,
  type CommunitySignals,
  createDefaultCommunityRepository,
} from '@/data/community-repository';
export {
  createDefaultEventConfirmationRepository,
  EVENT_CONFIRMATION_ANSWERS,
  type EventConfirmationAnswer,
  EventConfirmationError,
  type EventConfirmationFailure,
  type EventConfirmationRepository,
} from '@/data/confirmation-repository';
export {
  type EventQuery,
  eventQueryKey,
  isOnQueryDays,
  queryInstantBounds,
} from '@/data/event-query';
export {
  createDefaultEventRepository,
  createSupabaseEventRepository,
  EVENTS_NOT_CONFIGURED,
  type EventRepository,
} from '@/data/event-repository';
export {
  createDefaultEventSourcesRepository,
  type EventSourceLink,
  type EventSourcesRepository,
} from '@/data/event-sources-repository';
export { type EventStatusNotice } from '@/data/event-status-notice';
export {
  createDefaultFavoritesRepository,
  type FavoritesRepository,
  NOT_SIGNED_IN,
} from '@/data/favorites-repository';
export { createFixtureEventRepository } from '@/data/fixture-event-repository';
export {
  createDefaultGoingRepository,
  GOING_NEEDS_ACCOUNT,
  GOING_NOT_OPEN,
  type GoingEntry,
  type GoingRepository,
  type GoingTally,
} from '@/data/going-repository';
export {
  type BeaconHidingRepository,
  createDefaultBeaconHidingRepository,
  type HiddenBeaconMember,
  HideError,
  type HideFailure,
  isHideError,
} from '@/data/hiding-repository';
export { type NearbyRecommendation } from '@/data/nearby-recommendation';
export { createDefaultNearbyRepository, type NearbyRepository } from '@/data/nearby-repository';
export {
  createDefaultReportRepository,
  isReportError,
  REPORT_EMAIL,
  REPORT_EMAIL_URL,
  REPORT_REASONS,
  ReportError,
  type ReportFailure,
  type ReportReason,
  type ReportRepository,
  type ReportTarget,
} from '@/data/report-repository';
export {
  createDefaultTermsRepository,
  TERMS_URL,
  TermsChangedError,
  type TermsRepository,
  type TermsStatus,
} from '@/data/terms-repository';
export {
  createDefaultThumbsUpRepository,
  THUMBS_UP_NEEDS_ACCOUNT,
  type ThumbsUpRepository,
  type ThumbsUpTally,
} from '@/data/thumbs-up-repository';
export {
  createDefaultTimeReportRepository,
  type TimeReport,
  TimeReportError,
  type TimeReportFailure,
  type TimeReportRepository,
} from '@/data/time-report-repository';
export {
  createDefaultWeatherRepository,
  type WeatherDay,
  type WeatherForecast,
  type WeatherHour,
  type WeatherKind,
  type WeatherRepository,
} from '@/data/weather-repository';
