/*
 * Builds the app's web and mail links from two settings, so a change there reaches them all.
 */
import { SALTMERE_WEB_ORIGIN, SUPPORT_ADDRESS } from '@/common/settings';

export const TERMS_OF_USE_URL = `${SALTMERE_WEB_ORIGIN}/terms`;
export const PRIVACY_POLICY_URL = `${SALTMERE_WEB_ORIGIN}/privacy`;
export const DELETE_ACCOUNT_URL = `${SALTMERE_WEB_ORIGIN}/delete-account`;

export const HELP_EMAIL = SUPPORT_ADDRESS;
export const HELP_SUBJECT = 'Saltmere help';
/**
 * The subject is encoded because a raw space may not stand in a mailto link: `Saltmere help`
 * becomes `Saltmere%20help`.
 */
export const HELP_URL = `mailto:${HELP_EMAIL}?subject=${encodeURIComponent(HELP_SUBJECT)}`;
