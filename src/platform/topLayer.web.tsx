import { useLayoutEffect, useRef, type ComponentProps, type ReactNode } from 'react';

const wholePage = {
  position: 'fixed',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 'none',
  outline: 'none',
  background: 'none',
} as const;

interface BlockingLayerProps extends ComponentProps<'dialog'> {
  label: string;
  /** For Escape and the browser's back button. */
  onBack?: () => void;
  above?: ReactNode;
}

/** The browser keeps the focus in a modal dialog and gives it back to where it was. */
export function BlockingLayer({ label, onBack, above, children, ...rest }: BlockingLayerProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const element = dialog.current!;
    element.showModal();
    return () => element.close();
  }, []);
  return (
    <dialog
      ref={dialog}
      aria-label={label}
      style={wholePage}
      // Escape would close the dialog by itself.
      onKeyDown={(event) => event.key === 'Escape' && event.preventDefault()}
      onCancel={(event) => event.preventDefault()}
      // Not earlier: a popup below closes when it sees the key come up.
      onKeyUp={(event) => {
        event.stopPropagation();
        if (event.key === 'Escape') onBack?.();
      }}
      {...rest}
    >
      <style>{'dialog::backdrop { background: none }'}</style>
      {children}
      {above}
    </dialog>
  );
}

/** A press on it leaves the cursor in its field. */
export function FloatingLayer({ children }: { children: ReactNode }) {
  const layer = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => layer.current!.showPopover(), []);
  return (
    <div
      ref={layer}
      popover="manual"
      onMouseDown={(event) => event.preventDefault()}
      style={{ ...wholePage, pointerEvents: 'none' }}
    >
      {children}
    </div>
  );
}
