import { Component, type ReactNode } from 'react';
import { ProductionErrorWidget } from './ProductionErrorWidget';

/** Keeps a view that fails to draw from taking the rest of the screen with it. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown): void {
    reportError(error);
  }

  override render() {
    return this.state.failed ? <ProductionErrorWidget /> : this.props.children;
  }
}
