import type { ContentMetadata } from 'src/services/content/types';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { setPlayer } from 'src/store/player/actions';
import { getPrograms, PROGRAMS_RETRY_MS } from 'src/store/programs/actions';
import { findProgram, programAt, windowAt } from 'src/store/programs/findProgram';
import { areProgramsOutdated } from 'src/store/programs/programsAge';
import { selectProgramsRectangles } from 'src/store/programs/selectors';
import { blockedPrograms } from './checkedPicture';
import { isScheduled } from './derivedState';
import type { Player, PlayerOperations } from './player';
import { lastCheckDueMs } from './scheduleChecks';

const SOON_MS = TimeUnit.HOURS.toMillis(1);

const channelIdOf = (item?: ContentMetadata) => item?.channel_id || item?.id;

/** Keeps the state's `liveProgram` up to date: the programme that is on air on the current channel. */
export function liveProgramOperations(player: Player) {
  // While the programme isn't known, the player looks for it every second, and would otherwise send a request each time.
  let lastRequest: { item?: ContentMetadata; isForNow?: boolean; atMs: number } = { atMs: 0 };
  const spread = Math.random();

  function showProgram(found: ContentMetadata | undefined) {
    const { isLive, nowNextItem, liveChannel } = player.derived;
    const { currentItem, liveProgram } = player.state;
    // If the guide contains no current programme, the player uses its current item, provided that this is a programme
    // on air now. The user may have chosen it in another list. If it has moved since, only `liveProgram` has its new times.
    const chosen = currentItem?.id === liveProgram?.id ? liveProgram : currentItem;
    const program = found ?? programAt(Date.now(), chosen && [chosen]);
    if (!isScheduled(program)) {
      // No current programme is known. If the current item is a programme, it has ended or hasn't begun. After its end, it
      // would count as a recording, although the live stream continues. So the channel becomes the current item.
      const isOffAir = isLive && isScheduled(currentItem);
      player.set({ liveProgram: undefined, currentItem: isOffAir ? (liveChannel ?? currentItem) : currentItem });
      return;
    }
    player.onCloseSubtitle();
    const isOther = program.id !== currentItem?.id;
    player.set({
      liveProgram: program,
      videoDuration: program.air_time_end - program.air_time_start,
      currentItem: isOther && isLive ? program : currentItem,
    });
    if (isOther && !isLive) {
      player.ports.store.dispatch(setPlayer({ videoItem: { ...program, ignoreCast: true }, nowNextItem }));
    }
  }

  function loadPrograms(channelId: string, loadFromMs: number, now: number) {
    const item = player.state.currentItem;
    // If the programme began in an earlier window of the guide, that one is requested right after the current window.
    const isForNow = loadFromMs === now;
    const isSame = lastRequest.item === item && lastRequest.isForNow === isForNow;
    if (isSame && now - lastRequest.atMs < PROGRAMS_RETRY_MS) return;
    lastRequest = { item, isForNow, atMs: now };
    // If the user has changed the channel before the programmes arrive, they are ignored.
    const showIfStillOn = (program?: ContentMetadata) => {
      if (channelIdOf(player.state.currentItem) === channelId && player.derived.isLive) showProgram(program);
    };
    player.ports.store.dispatch(
      getPrograms(loadFromMs, [channelId], {
        onSuccess: ({ programsByChannels }) => showIfStillOn(programAt(now, programsByChannels[channelId])),
        onFailure: () => showIfStillOn(undefined),
      }),
    );
  }

  /**
   * Whether viewers behind live still watch what was on air before this time. They may finish it, unless they may not
   * watch one of these programmes.
   */
  function stillWatchesBefore(startSeconds: number): boolean {
    const { pictureOnAirAt = startSeconds } = player.state;
    const isBetween = ({ air_time_start: start = 0, air_time_end: end = 0 }: ContentMetadata) =>
      start < startSeconds && end > pictureOnAirAt;
    return pictureOnAirAt < startSeconds && !blockedPrograms(player).some(isBetween);
  }

  function blockAhead(nowMs: number): 'now' | 'soon' | undefined {
    if (player.derived.isBlocked) return 'now';
    const isSoon = ({ air_time_start: start = 0 }: ContentMetadata) =>
      start * 1000 > nowMs && start * 1000 < nowMs + SOON_MS;
    return blockedPrograms(player).some(isSoon) ? 'soon' : undefined;
  }

  return {
    /** Compares the programme on the screen with the known programmes of its channel, which may have changed. */
    followSchedule() {
      const { liveProgram } = player.state;
      if (!player.derived.isLive || !isScheduled(liveProgram)) return;
      const now = Date.now();
      const window = windowAt(now, selectProgramsRectangles(player.ports.store.getState()));
      const programs = window?.programsByChannels[channelIdOf(liveProgram) ?? ''] ?? [];
      const updated = programs.find(({ id }) => id === liveProgram.id) ?? liveProgram;
      const { air_time_start: start = 0, air_time_end: end = 0 } = updated;
      const onAir = programAt(now, programs) ?? programAt(now, [updated]);
      // A programme that has ended stays, because viewers behind live still watch it.
      if (end * 1000 > now && onAir?.id !== updated.id) {
        player.set({ liveProgram: updated });
        player.refreshLiveProgram();
      } else if (start !== liveProgram.air_time_start || end !== liveProgram.air_time_end) {
        // With the later start, the player would jump to live.
        showProgram(stillWatchesBefore(start) ? { ...updated, air_time_start: liveProgram.air_time_start } : updated);
      }
    },

    /**
     * Looks for the programme that is on air. Until it has been loaded, the previous one stays, unless `mustChange` is
     * true: the viewer then leaves the previous programme at once.
     */
    refreshLiveProgram(mustChange = false) {
      const channelId = channelIdOf(player.state.currentItem);
      if (!player.derived.isLive || !channelId) {
        showProgram(undefined);
        return;
      }
      const windows = selectProgramsRectangles(player.ports.store.getState());
      const now = Date.now();
      const { program, loadFrom } = findProgram(windows, channelId, now);
      const isKnown = loadFrom === undefined;
      // Another phone can change the channel of a television. Its age limit must not be that of the old channel.
      const isOfChannel = channelIdOf(player.state.liveProgram) === channelId;
      if (isKnown || mustChange || !isOfChannel) showProgram(program);
      if (!isKnown) loadPrograms(channelId, loadFrom, now);
    },

    /** Loads the channel's programmes again when they may have changed. */
    checkSchedule() {
      const { liveProgram } = player.state;
      const channelId = channelIdOf(liveProgram);
      if (!channelId || !isScheduled(liveProgram)) return;
      const nowMs = Date.now();
      const { pictureOnAirAt, isPaused } = player.state;
      // During a pause this would grow, and the check would be due again and again.
      const behindMs = pictureOnAirAt && !isPaused ? nowMs - pictureOnAirAt * 1000 : 0;
      const dueMs = lastCheckDueMs(liveProgram, { block: blockAhead(nowMs), spread, behindMs, nowMs });
      if (!areProgramsOutdated(channelId, nowMs - dueMs)) return;
      player.ports.store.dispatch(getPrograms(nowMs, [channelId]));
    },
  } satisfies Partial<PlayerOperations>;
}
