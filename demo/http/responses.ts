import type { DemoResponse } from './types';

export const ok = (body: unknown): DemoResponse => ({ status: 200, body });

export const noContent: DemoResponse = { status: 204 };

export const html = (body: string, status = 200): DemoResponse => ({
  status,
  body,
  headers: { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' },
});

export const redirect = (location: string): DemoResponse => ({
  status: 302,
  headers: { Location: location, 'Cache-Control': 'no-store' },
});
