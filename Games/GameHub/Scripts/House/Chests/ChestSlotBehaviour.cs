/*
 * Holds the place of one chest in the house and passes commands on to the chest standing there.
 * Both spawn methods go through Spawn, which creates a chest if the handle has one and feeds it
 * the end times. The other commands reach the chest through _chestInstance, which DisappearChest
 * empties. The slot also lends out its sounds, camera and trigger state.
 */
namespace Quandrel.GameHub.House.Chests;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Time;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IChestSlot"/>
public sealed class ChestSlotBehaviour : Component, IChestSlot
{
    public required Template<ChestBehaviour> _chestTemplate;
    public required Transform _chestContainer;
    public required VirtualCamera _focusCamera;
    public required PlayerColliderTriggerBehaviour _playerColliderTrigger;
    public required SoundClip _spawnClip, _openClip, _moveCameraClip, _chestDisappearClip;

    private Option<ChestBehaviour> _chestInstance;

    public ReadOnlyReactiveProperty<bool> IsPlayerInTriggerZone => _playerColliderTrigger.IsPLayerInTrigger;
    public SoundClip ChestSpawnAudioClip => _spawnClip;
    public SoundClip ChestOpenAudioClip => _openClip;
    public SoundClip ChestDisappearAudioClip => _chestDisappearClip;
    public SoundClip MoveCameraAudioClip => _moveCameraClip;

    public void TrySpawn(IChestUnlockSlotHandle handle, ITimeController timeController) => Spawn(handle, timeController, false);

    public void TrySpawnInstant(IChestUnlockSlotHandle handle, ITimeController timeController) => Spawn(handle, timeController, true);

    public void OpenChest() => _chestInstance.Match(static chest => chest.Open());

    public void CancelOpenChest() => _chestInstance.Match(static chest => chest.CancelOpen());

    public void DisappearChest()
    {
        // The chest is told first and then forgotten. It plays its end and destroys itself, while
        // later commands and end times no longer reach it.
        _chestInstance.Match(static chest => chest.DisappearAndDestroy());
        _chestInstance = default;
    }

    public IDisposable PushFocusCamera(ICameraController cameraController) => cameraController.PushCamera(_focusCamera);

    /// <summary>
    /// Checks that the component is alive before touching Transform, so a caller that outlives the
    /// slot gets an empty option.
    /// </summary>
    public Option<Vector3> GetWorldPosition() => this.IsAlive() ? new(Transform.Position) : default;

    private void Spawn(IChestUnlockSlotHandle handle, ITimeController timeController, bool isInstant)
    {
        if (handle.HasChest.CurrentValue)
        {
            var chest = _chestTemplate.Create(_chestContainer.Object);
            // An instant spawn counts as already spawned, which makes the chest skip its arrival
            // effect.
            chest.Setup(isInstant, timeController);
            _chestInstance = chest.ToOption();
        }

        // Subscribed after the chest is stored, so that an end time delivered during Subscribe
        // finds it. The subscription ends with the slot, not with the chest.
        handle.EndTime.Subscribe(endTime =>
        {
            // Join gives a pair only when both are there; the field is read at each value, so a
            // removed chest gets none.
            foreach (var (chest, end) in (_chestInstance, endTime).Join()) chest.StartWaiting(end);
        }).RegisterTo(DestroyToken);
    }
}
