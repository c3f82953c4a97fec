/*
 * Shows the event name or the place as found text, or as a field once the form is being edited or
 * the standing calls it missing, and reports typing through onChange.
 */
import { EVENT_NAME_MAX } from '@/beacon/review/flyer-schedule';
import { FoundValue, ReviewRow, type ReviewRowProps } from '@/beacon/review/ReviewRow';
import { PLACE_MAX } from '@/beacon/venue/venue-answer';
import { FieldLabel } from '@/design/form/FieldLabel';
import { TextField } from '@/design/form/TextField';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * The keys are at once fields of the form, names in standing.missing and parts of test IDs, so
 * renaming one touches all three.
 */
const FIELDS = {
  event: {
    question: 'What’s the event called?',
    label: 'Event',
    placeholder: 'Event name',
    maxLength: EVENT_NAME_MAX,
  },
  place: {
    question: 'Where is it happening?',
    label: 'Place',
    placeholder: 'Venue or address',
    maxLength: PLACE_MAX,
  },
};

export function TextRow({
  field,
  form,
  standing,
  onChange,
}: ReviewRowProps & { field: keyof typeof FIELDS }) {
  const { accentText } = useSaltmereColors();
  const { question, label, placeholder, maxLength } = FIELDS[field];
  // Not the same as blank: an event name that was read and then emptied isn't missing, though it
  // can't be confirmed. The dashed border needs both, and goes with the first letter typed.
  const isMissing = standing.missing.includes(field);
  const text = form[field];

  return (
    <ReviewRow name={field}>
      {form.editing || isMissing ? (
        <>
          <FieldLabel>{isMissing ? question : label}</FieldLabel>
          <TextField
            accessibilityLabel={question}
            autoCapitalize="words"
            maxLength={maxLength}
            onChangeText={(typed) => onChange({ [field]: typed })}
            placeholder={placeholder}
            style={isMissing && !text.trim() && { borderStyle: 'dashed', borderColor: accentText }}
            testID={`beacon-field-${field}`}
            value={text}
          />
        </>
      ) : (
        <FoundValue label={label} name={field}>
          {text}
        </FoundValue>
      )}
    </ReviewRow>
  );
}
