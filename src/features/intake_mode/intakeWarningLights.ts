/** By the keys with which the server names them. */
const labels = new Map(
  Object.entries({
    engine: 'Motor arıza',
    abs: 'ABS',
    airbag: 'Hava yastığı',
    oil_pressure: 'Yağ basıncı',
    battery: 'Akü/şarj',
    brake: 'Fren',
    tire_pressure: 'Lastik basıncı',
    coolant_temp: 'Motor sıcaklığı',
    esp: 'ESP',
    glow_plug: 'Kızdırma bujisi',
    dpf: 'DPF (partikül filtresi)',
  }),
);

export const intakeWarningLightLabel = (key: string): string => labels.get(key) ?? 'Diğer uyarı';

/** "Motor arıza, ABS"; none when no light is on. */
export function intakeWarningLightsText(keys: readonly string[]): string | undefined {
  return [...new Set(keys.map(intakeWarningLightLabel))].join(', ') || undefined;
}

export function intakeWarningLightsLine(keys: readonly string[]): string | undefined {
  const lights = intakeWarningLightsText(keys);
  return lights && `Yanan lambalar: ${lights} — kontrol edin`;
}
