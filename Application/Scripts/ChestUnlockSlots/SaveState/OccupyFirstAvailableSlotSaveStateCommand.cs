namespace Quandrel.Application.ChestUnlockSlots.SaveState;

using Quandrel.Application.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Runtime;

/// <summary>Puts a chest into the first empty slot; its timer does not run yet.</summary>
public sealed class OccupyFirstAvailableSlotSaveStateCommand(ChestId id, string config, TimeSpan duration) : EnsureValidSlotAmountSaveStateCommand
{
    private readonly ChestId _id = id;
    private readonly string _config = config;
    private readonly TimeSpan _duration = duration;

    protected override void Execute(ChestUnlocksSaveState record)
    {
        if (_id.Guid.ToString() is { } guid && record.ChestUnlockSlots!.Find(static slot => slot is { Data: null }) is { } free)
            free.Data = new() { Guid = guid, Config = _config, DurationInSeconds = (int)_duration.TotalSeconds };
        else Log.Warning("Was not able to succesfully save chest to chest unlock slot");
    }
}
