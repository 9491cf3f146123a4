/** The page that takes photos of a vehicle, for one of its orders or for its file alone. */
export const photoCaptureLocation = (vehicleId: string, orderId?: string): string =>
  `/photos/capture?${new URLSearchParams({ vehicleId, ...(orderId && { orderId }) })}`;
