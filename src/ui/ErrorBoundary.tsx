import { Component, type ComponentType, type ReactNode } from 'react';
import { CodeMissingError } from '~/core/router/lazyScreen';
import { CodeMissing } from './CodeMissing';
import type { Fault } from './Fault';
import { ProductionErrorWidget } from './ProductionErrorWidget';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** In place of the usual one. */
  view?: ComponentType<Fault>;
}

interface ErrorBoundaryState {
  content: ReactNode;
  fault?: { error: unknown };
}

const viewOf = (error: unknown): ComponentType<Fault> =>
  error instanceof CodeMissingError ? CodeMissing : ProductionErrorWidget;

/**
 * Keeps a view that fails to draw from taking the rest of the screen with it. Other content than that which failed is
 * drawn anew.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { content: this.props.children };
  #reported?: string;

  static getDerivedStateFromError(error: unknown): Partial<ErrorBoundaryState> {
    return { fault: { error } };
  }

  static getDerivedStateFromProps(
    { children }: ErrorBoundaryProps,
    { content }: ErrorBoundaryState,
  ): ErrorBoundaryState | null {
    return children === content ? null : { content: children, fault: undefined };
  }

  override componentDidCatch(error: unknown): void {
    // What fails again and again is one piece of news, and a lost connection none.
    if (this.#reported === String(error) || error instanceof CodeMissingError) return;
    this.#reported = String(error);
    reportError(error);
  }

  override render() {
    const { children, view } = this.props;
    const { fault } = this.state;
    if (!fault) return children;
    const View = view ?? viewOf(fault.error);
    return <View error={fault.error} onRetry={() => this.setState({ fault: undefined })} />;
  }
}
