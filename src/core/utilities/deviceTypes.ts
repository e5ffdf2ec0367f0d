const COMPUTER_TYPES = ['Macintosh', 'Windows 10', 'Windows 11', 'Other'] as const;
const MOBILE_TYPES = ['iOS', 'Android', 'Other'] as const;

/** Kinds of devices by the ids under which the server knows them. */
const DEVICE_KINDS = {
  '7cde217e-3dda-4130-be64-127115e3577f': 'Mac Computer',
  'b92b78ac-e2e4-4f4a-9cb0-751ea79e2ffd': 'Windows Computer',
  '17acb99c-16c8-4f25-9402-1a03134a4cf2': 'Android Phone',
  '198da043-1439-461b-b206-98e6459a9b99': 'Apple Phone',
  '72a28d58-a7c8-4572-8989-e7bfa48e5b38': 'Chromebook',
} as const;

/** The names of the devices that people work with. Records hold the names, whatever the language. */
export const DEVICE_TYPES = {
  computer: COMPUTER_TYPES,
  mobile: MOBILE_TYPES,
  devices: Object.values(DEVICE_KINDS),
} as const;

/** The same as choices of a drop-down. */
export const DEVICE_TYPE_OPTIONS = {
  computer: COMPUTER_TYPES.map(toOption),
  mobile: MOBILE_TYPES.map(toOption),
  /** Their `key` is the id of the kind. */
  devices: Object.entries(DEVICE_KINDS).map(([key, name]) => ({ ...toOption(name), key })),
} as const;

function toOption<Name extends string>(name: Name) {
  return { key: name as string, text: name, value: name };
}
