namespace Quandrel.GameHub.House.Chests;

using System.Numerics;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>A place in the house where a chest may stand. Without one there, opening and removing do nothing.</summary>
public interface IChestSlot
{
    ReadOnlyReactiveProperty<bool> IsPlayerInTriggerZone { get; }

    /// <summary>Lets the slot's chest arrive.</summary>
    void TrySpawn(IChestUnlockSlotHandle handle, ITimeController timeController);

    /// <summary>The chest has always stood there.</summary>
    void TrySpawnInstant(IChestUnlockSlotHandle handle, ITimeController timeController);

    void OpenChest();

    void CancelOpenChest();

    void DisappearChest();

    IDisposable PushFocusCamera(ICameraController cameraController);

    Option<Vector3> GetWorldPosition();

    SoundClip ChestSpawnAudioClip { get; }
    SoundClip ChestOpenAudioClip { get; }
    SoundClip ChestDisappearAudioClip { get; }
    SoundClip MoveCameraAudioClip { get; }
}
