import type { DemoReply } from './types';

export const ok = (body: unknown): DemoReply => ({ status: 200, body });

export const noContent: DemoReply = { status: 204 };

export const html = (body: string, status = 200): DemoReply => ({
  status,
  body,
  headers: { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' },
});

export const redirect = (location: string): DemoReply => ({
  status: 302,
  headers: { Location: location, 'Cache-Control': 'no-store' },
});
