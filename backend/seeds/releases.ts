/** The newest versions of what the app ships with. */
export const releases = () => ({
  tradeRegistryVersion: 1,
  androidBuild: {
    version_name: '1.0.0',
    version_code: 1,
    notes: 'İlk sürüm.',
    mandatory: false,
    page_url: '',
  },
});
