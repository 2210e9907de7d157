import {Component, type ReactNode} from 'react';
import {recordException} from '../../core/analytics';

interface CrashBoundaryProps {
  children: ReactNode;
  /** What stands in for children that can't be drawn. Without it, nothing does. */
  fallback?: (failure: unknown, retry: () => void) => ReactNode;
  onCrash?: (failure: unknown) => void;
}

/** A part that can't be drawn costs itself, not what stands around it. */
export class CrashBoundary extends Component<CrashBoundaryProps, {failure?: {cause: unknown}}> {
  state: {failure?: {cause: unknown}} = {};

  static getDerivedStateFromError(cause: unknown) {
    return {failure: {cause}};
  }

  componentDidCatch(error: Error) {
    void recordException(error).catch(() => undefined);
    this.props.onCrash?.(error);
  }

  retry = () => this.setState({failure: undefined});

  render(): ReactNode {
    const {failure} = this.state;
    return failure ? (this.props.fallback?.(failure.cause, this.retry) ?? null) : this.props.children;
  }
}
