/** What changes of businesses and of their Facebook Pages alter, for whoever reads it. */

/** Which there are, under what name, and with which Facebook Page. */
export const MY_BUSINESSES = 'my businesses';

/** With all that is imported from them, which dashboards and public pages show too. */
export const FACEBOOK_PAGES = 'facebook pages';

/** A business is changed by its id and opened by its address, so all public pages are one subject. */
export const PUBLIC_PAGES = 'public pages';

export const dashboardSubject = (businessId: string) => `dashboard ${businessId}`;

export const subjectsOf = (businessId: string) => [dashboardSubject(businessId), PUBLIC_PAGES];
