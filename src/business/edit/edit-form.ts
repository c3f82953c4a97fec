import { storedTexts } from '@/business/kit/stored-fields';
import { hoursOfLine, lineOfHours } from '@/business/kit/typed-hours';
import { trimmedText } from '@/data/backend/row-fields';
import { type BusinessCategory } from '@/data/business/business-categories';
import { type BusinessDashboard, type BusinessFields } from '@/data/business/business-records';

const OPTIONAL = [
  'description',
  'phone',
  'website',
  'street',
  'city',
  'logoUrl',
  'coverUrl',
] as const;

export type BusinessEditForm = Record<
  'name' | 'category' | 'hours' | (typeof OPTIONAL)[number],
  string
>;

export function editFormOf(business: BusinessDashboard['business']): BusinessEditForm {
  return {
    ...storedTexts({ ...business }, ['name', 'category', ...OPTIONAL]),
    hours: lineOfHours(business.hours),
  };
}

export function editFieldsOf(
  form: BusinessEditForm,
  { hours }: BusinessDashboard['business'],
): BusinessFields {
  return {
    ...Object.fromEntries(OPTIONAL.map((key) => [key, trimmedText(form[key])])),
    name: form.name.trim(),
    // One that is newer than the app goes back as it came.
    category: form.category as BusinessCategory,
    // The line can’t be taken apart again, so hours that were left alone keep their labels.
    hours: form.hours.trim() === lineOfHours(hours).trim() ? hours : hoursOfLine(form.hours),
  };
}
