namespace Quandrel.TimberFell.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Utils;
using R3;

/// <summary>The lumberjack, whose strength and load follow the upgrades.</summary>
public interface IPlayerCharacterController
{
    Task SetupAfterSceneLoad(CancellationToken ct);

    void SetupAfterLevelLoad();

    float PlayerStrengthAtLevelStart { get; }

    /// <summary>Sends the top log to a place; false when nothing is carried.</summary>
    bool TryPopFirstWoodStackItem(Vector3 target);

    void PlayUpgradeEffect();

    Observable<bool> IsWoodLogStackFull { get; }
    Observable<int> CurrentStrength { get; }
    Observable<int> NextStrength { get; }
    Observable<int> CurrentCapacity { get; }
    Observable<int> NextCapacity { get; }
    Observable<bool> HasReachedMaxCapacity { get; }

    int GetCurrentCapacity();

    void HidePlayer();

    void ShowPlayer();

    void SetPlayerPosition(Vector3 position);

    /// <summary>How much stronger the player is than the trees were made for; 0 without any measure.</summary>
    float GetRelativePlayerStrength();

    Task SetupHat(Option<IHatConfig> hatConfig, CancellationToken ct);
}
