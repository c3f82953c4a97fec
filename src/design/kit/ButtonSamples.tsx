/*
 * Lays out the buttons for viewing side by side: each variant of Button in both sizes and three
 * states, then text buttons on other grounds, then the contribution buttons. Handlers do nothing,
 * so states come from props alone and stay put.
 */
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Button, type ButtonProps } from '@/design/buttons/Button';
import { Sample, SampleRow, Specimen } from '@/design/kit/Specimen';
import { icon } from '@/design/symbol-names';

const nothing = () => {};

/**
 * Each entry pairs a state's name, which is also the button's label, with the props that bring it
 * about. An entry added here shows up in every variant and size.
 */
const STATES: readonly [string, Partial<ButtonProps>][] = [
  ['ready', {}],
  ['busy', { busy: true }],
  ['disabled', { disabled: true }],
];
const CAMERA = icon('camera.fill', 'photo_camera');

/**
 * Three variants in two sizes make six samples, and three states in each make eighteen buttons. A
 * state's props are spread last, so they can override the ones set before them. For the text
 * button, surface is given the same name as the specimen's ground; the two have to be changed
 * together or the button is drawn for a ground it isn't on.
 */
export function ButtonSamples() {
  return (
    <>
      <Specimen title="Button">
        {(['primary', 'secondary', 'text'] as const).map((variant) =>
          (['regular', 'large'] as const).map((size) => (
            <Sample key={`${variant}-${size}`} name={`${variant}, ${size}`}>
              <SampleRow>
                {STATES.map(([state, props]) => (
                  <Button
                    key={state}
                    label={state}
                    onPress={nothing}
                    size={size}
                    variant={variant}
                    {...props}
                  />
                ))}
              </SampleRow>
            </Sample>
          )),
        )}
      </Specimen>
      <Specimen ground="canvas" title="Text button on the canvas">
        <Button label="See the week" onPress={nothing} surface="canvas" variant="text" />
      </Specimen>
      <Specimen ground="workspace" title="Text button on the workspace">
        <Button label="See the week" onPress={nothing} surface="workspace" variant="text" />
      </Specimen>
      <Specimen title="Contribution buttons">
        <BeaconButton icon={CAMERA} label="Take a photo" onPress={nothing} prominent />
        <BeaconButton icon={CAMERA} label="Use this photo" onPress={nothing} />
        <BeaconButton disabled label="Posting…" onPress={nothing} />
        <SecondaryButton label="Choose another" onPress={nothing} />
        <SecondaryButton disabled label="Choose another, disabled" onPress={nothing} />
      </Specimen>
      <Specimen ground="anchor" title="Contribution buttons on the anchor">
        <BeaconButton icon={CAMERA} label="Take a photo" onPress={nothing} prominent />
        <SecondaryButton label="Choose a photo" onPress={nothing} tone="anchor" />
      </Specimen>
    </>
  );
}
