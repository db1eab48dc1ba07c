namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using R3;

/// <summary>A raft of the player or of an enemy. Places on the water are (world x, world z).</summary>
public interface IRaft
{
    bool CanCollectResource(IResource resource);

    void CollectResource(IResource resource);

    /// <param name="cannonIndexes">Which pieces carry a cannon, counted in the order in which a raft grows.</param>
    /// <param name="characters">Who sits on which piece.</param>
    void ConstructPresetRaft(int size, IReadOnlyList<int> cannonIndexes, IReadOnlyList<(IResource Character, int PieceIndex)> characters);

    /// <summary>Sends one person to the island that the raft touches. False when there is nobody to send, or no island.</summary>
    bool DeliverCharacterToHome();

    event Action? RaftDestroyed;

    /// <summary>With the place where it was.</summary>
    event Action<Vector2>? RaftPieceDestroyed;

    /// <inheritdoc cref="RaftPieceDestroyed"/>
    event Action<Vector2>? CannonDestroyed;

    event RaftPieceExpansionUpdatedDelegate? RaftPieceExpansionUpdated;

    Vector2 Position { get; }
    int CannonCount { get; }
    ReadOnlyReactiveProperty<bool> IsInHomeIslandZone { get; }
    ReadOnlyReactiveProperty<bool> IsTouchingPlayer { get; }

    /// <summary>Units a second, before the rowers add to it.</summary>
    float RaftSpeed { set; }

    /// <summary>Seconds that a cannon of an enemy takes from shot to shot.</summary>
    float CannonChargeTime { get; set; }

    IWaypointGuideTarget WaypointGuideTarget { get; }
    bool IsPlayerRaft { get; set; }
    IEnumerable<ICannonTargetable> CurrentPrimaryTargetsOfAllCannons { get; }

    /// <summary>People aboard, without the player's own character.</summary>
    ReadOnlyReactiveProperty<int> CurrentNonMainCharacterCount { get; }

    Material CharacterMaterial { get; }
    bool IsDestroyed { get; }

    /// <summary>In pieces.</summary>
    int CurrentSize { get; }

    /// <summary>Lists are used from the start again once they are through.</summary>
    void SetCharacterMaterialFromList(int index);

    void NotifyCannonsToCheckForSecondaryTarget();

    void AttachToCameraAsFollowTarget(VirtualCamera camera);
}
