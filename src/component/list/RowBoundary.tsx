import { Component, type ReactNode } from 'react';

interface RowBoundaryProps {
  row: unknown;
  children: ReactNode;
}

/** Leaves out a row that cannot be drawn, so that the others are still there. */
export class RowBoundary extends Component<RowBoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidUpdate({ row }: RowBoundaryProps) {
    if (this.state.hasFailed && row !== this.props.row) this.setState({ hasFailed: false });
  }

  render = () => !this.state.hasFailed && this.props.children;
}
