/*
 * Turns a locked room into an open one in three ways: a click after the timer has run out, a paid
 * or free skip, or a rewarded video that brings the end nearer. The first two end in
 * CompleteBuildRoom, which opens the room in the live state, grants experience and tells
 * analytics, sounds and listeners. The save is changed by separate commands before the live state
 * is. Rooms whose payment is running are remembered in a set, which blocks further clicks on them.
 */
namespace Quandrel.GameHub.GameRoom;

using Quandrel.Application.SaveState;
using Quandrel.GameHub.House;
using Quandrel.GameHub.SaveState;
using Quandrel.Home.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>Finishing rooms that are being built: by waiting, for gems, or sooner for a video.</summary>
public sealed partial class GameRoomController
{
    /// <summary>
    /// Granted once for a finished room, whether the player waited or skipped.
    /// </summary>
    public const int ExperienceForRoom = 100;

    /// <summary>
    /// Also handed to the overlay, so the price on the button and the price charged come from one
    /// number.
    /// </summary>
    private const int SKIP_TIMER_PC_COST = 30;
    private const string AdPlacement = "gh_room_build_timer", SkipSource = "gh_skip_room_unlock", ExperienceSource = "gh_room_unlock";

    /// <summary>
    /// With 4 minutes left a skip is free, with 12 it costs the full price. The bubble has its own
    /// constant of the same name for its label, so change both together.
    /// </summary>
    private static readonly TimeSpan FreeSkipTime = TimeSpan.FromMinutes(5), TimeSavedByAd = TimeSpan.FromMinutes(30);

    /// <summary>Rooms whose skip is being paid; they are not bought twice.</summary>
    private readonly HashSet<IRoomState> _roomsBeingSkipped = [];

    private void BuildRoom(IRoomState room, HouseState houseState)
    {
        if (IsDecided(room)) return;
        // An end equal to the present moment counts as passed; a later one is refused with a
        // warning.
        if (room.UnlockEndTime.CurrentValue.Exists(end => end > timeController.UtcNow))
        {
            Log.Warning("Attempt to build room that can't be built yet.");
            return;
        }

        // Must come before CompleteBuildRoom, which changes the live state and stores nothing.
        saveStateController.ModifyState(new CompleteBuildRoomCommand(room), SerializationTime.NextFrame);
        CompleteBuildRoom(room, houseState);
    }

    private void SkipRoomUnlock(IRoomState room, HouseState houseState)
    {
        if (IsDecided(room)) return;
        if (!room.UnlockEndTime.HasOptionValue()) Log.Warning("Attempt to skip room unlock without a timer.");
        // The loop runs once for a room with a timer and not at all without one. The time left is
        // fixed at the click, so a slow payment doesn't change what the player is asked for.
        foreach (var end in room.UnlockEndTime.CurrentValue) Skip(room, houseState, end - timeController.UtcNow, cancellationToken).Forget();
    }

    private async Task Skip(IRoomState room, HouseState houseState, TimeSpan timeLeft, CancellationToken ct)
    {
        // Read before spending, so that analytics gets the balance the player had when deciding.
        int balance = premiumCurrencyController.CurrentAmount.CurrentValue;
        var build = new CompleteBuildRoomCommand(room);
        // Marked before the first await; a second click during the payment, on skip or on build,
        // then stops at IsDecided.
        _roomsBeingSkipped.Add(room);
        try
        {
            // The free way stores the build itself. On the paid way the command travels with the
            // payment, and a refused payment returns with the room still locked, while the finally
            // block makes it clickable again.
            if (timeLeft < FreeSkipTime) saveStateController.ModifyState(build, SerializationTime.NextFrame);
            else if (!await premiumCurrencyController.TrySpend(SKIP_TIMER_PC_COST, SkipSource, [build], ct)) return;
        }
        finally { _roomsBeingSkipped.Remove(room); }

        analyticsController.SendRoomBuildSkip(room.RoomIndex, SKIP_TIMER_PC_COST, balance, timeLeft);
        // No await lies between unmarking the room and opening it, so no click can come in
        // between.
        CompleteBuildRoom(room, houseState);
    }

    /// <summary>
    /// True once the room is open or its skip is being paid; then there is nothing left to build or
    /// buy.
    /// </summary>
    private bool IsDecided(IRoomState room) => !room.IsLocked.CurrentValue || _roomsBeingSkipped.Contains(room);

    /// <summary>The caller has stored it.</summary>
    private void CompleteBuildRoom(IRoomState room, HouseState houseState)
    {
        // Opening comes first and RoomBuilt last, so its listeners find the room unlocked and the
        // experience granted.
        houseState.CompleteUnlockRoom(room);
        experienceController.AddExperience(ExperienceForRoom, ExperienceSource);
        analyticsController.SendRoomBuildComplete(room.RoomIndex);
        sounds.Play(static config => config.RoomBuildingCompleteSound);
        RoomBuilt?.Invoke();
    }

    private void WatchAd(IRoomState room, HouseState houseState) => ShortenByAd(room, houseState, cancellationToken).Forget();

    /// <summary>
    /// A video that yields no reward leaves save and timer alone, yet the feedback and the renewed
    /// offer still follow.
    /// </summary>
    private async Task ShortenByAd(IRoomState room, HouseState houseState, CancellationToken ct)
    {
        if (await adsController.ShowPreloadedRewardedVideo(AdPlacement, ct))
        {
            saveStateController.ModifyState(new SkipBuildRoomTimerCommand(room, TimeSavedByAd), SerializationTime.NextFrame);
            // The new end is read back from the save and not worked out a second time, so live
            // timer and save agree. If the save holds no such room or no end for it, the live
            // timer stays as it is.
            var saved = saveStateController.GetGameHubSaveState()
                .FlatMap(record => record.Rooms.FirstAsOption(saved => saved.Index == room.RoomIndex));
            foreach (var end in saved.FlatMap(static saved => saved.UnlockEndTime)) houseState.ReduceRoomBuildTimer(room, end, timeController);
        }

        hapticsController.LightFeedback();
        _video.Renew(cancellationToken);
    }
}
