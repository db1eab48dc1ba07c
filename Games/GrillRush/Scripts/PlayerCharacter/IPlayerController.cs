namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>What the player carries, how fast he is, and all that flies to him and from him.</summary>
public interface IPlayerController
{
    int CarriedItems { get; }

    CarryableItemType CarriedItemType { get; }

    /// <summary>He has reached for something else than he holds.</summary>
    bool IsLoadInTheWay { get; }

    /// <summary>The same with trash, which is good for nothing.</summary>
    bool IsTrashInTheWay { get; }

    Vector3 PlayerPosition { get; }

    /// <summary>How many were taken.</summary>
    int TryToAddItems(int amountMoved, CarryableItemType typeOfItem);

    Task InitializeController(CancellationToken ct);

    Option<IGrillRushPlayerCharacterEngine> SetupPlayer(Vector3 startingPosition, ICameraController cameraController);

    /// <summary>How many were given.</summary>
    int TryToRemoveItems(int removedItems, CarryableItemType typeOfItem);

    /// <param name="startingStreak">How many came in this visit so far: each sounds one note higher.</param>
    Task AnimateItemsAdded(IReadOnlyList<SceneObject> addedItems, int startingStreak, CancellationToken ct);

    void EmitMoneyParticles();

    Task AnimateMoneyToPlayer(IReadOnlyList<SceneObject> moneys, CancellationToken ct);

    void AnimateMoneyFromPlayer(int amount, Vector3 to, TimeSpan depositDelay);

    /// <summary>Ends when all have left the hand; see <see cref="IPileOfThingsSink.ItemsUnderWay"/>.</summary>
    Task TransferFromPlayerToPile(IPileOfThingsSink pile, int insertedItems, int startingStreak, CancellationToken ct);

    Task AnimateEntranceDance(CancellationToken ct);

    void MovementSpeedUpdated();

    void ActivateMovementSpeedBoost(float multiplier, DateTime boosterEndTime);

    void ActivateCarryingCapacityBoost(float multiplier, DateTime boosterEndTime);

    void PlayUpgradeEffect();

    /// <summary>Shows something for a while and returns; times in milliseconds. A forced zoom lets nobody walk away meanwhile.</summary>
    Task CameraZoomTo(Transform target, int waitBeforeMS, int milliseconds, int waitAfterMs, bool areZoomsForced, CancellationToken ct);
}
