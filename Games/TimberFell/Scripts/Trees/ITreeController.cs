namespace Quandrel.TimberFell.Trees;

using System.Numerics;
using R3;

/// <summary>What becomes of trees that are hit.</summary>
public interface ITreeController
{
    Task SetupAfterSceneLoad(CancellationToken ct);

    /// <param name="playerStrengthAtLevelStart">Sizes the trees for the whole level.</param>
    void SetupAfterLevelLoad(float playerStrengthAtLevelStart);

    /// <summary>One blow, which hits all trees near the player.</summary>
    void ChopTreesInRange(Vector3 playerPosition, float playerStrength, float playerStrengthAtLevelStart);

    bool HasTreesInRange { get; }

    /// <summary>What a sold log pays in the first season; heard and felt each time.</summary>
    int GetCoinRewardForTreeTypeLog(TreeType treeType);

    ReadOnlyReactiveProperty<int> TotalPossibleLogCount { get; }
}
