/** The next one of its form that can be typed into. */
export function nextField(field: HTMLInputElement): HTMLElement | undefined {
  const controls = [...(field.form?.elements ?? [])];
  return controls
    .slice(controls.indexOf(field) + 1)
    .find(
      (control): control is HTMLElement =>
        control instanceof HTMLElement && control.tabIndex >= 0 && control.matches(':is(input, textarea):read-write'),
    );
}
