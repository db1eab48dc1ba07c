namespace Quandrel.TimberFell.Trees;

using System.Numerics;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.PowerUp;
using Quandrel.Utils;
using R3;

/// <summary>The trees of the level in play. An id that names none of them does nothing.</summary>
public interface ITreeEngine
{
    /// <summary>Looks for the trees of the level that was just built.</summary>
    void Setup();

    void SetTreeDamageStateAndAnimateDamage(TreeId treeId, int stateIndex, Vector3 damageOrigin, bool stateChanged);

    void KillTree(TreeId treeId);

    Option<Vector3> GetTreePosition(TreeId treeId);

    Option<ITreeConfig> GetTreeConfig(TreeId treeId);

    ITreeConfig GetTreeConfig(TreeType treeType);

    Option<TreeType> GetTreeType(TreeId treeId);

    bool IsGoldenTree(TreeId treeId);

    Option<PowerUpType> GetPowerUpFromGoldenTree(TreeId treeId);

    /// <summary>In the order in which the player came to them.</summary>
    IReadOnlyList<TreeId> TreesInPlayerRange { get; }

    void DestroyTreeImmediately(TreeId treeId);

    void SetTreeDamageStateImmediately(TreeId treeId, int stateIndex);

    /// <summary>All that the trees of the level can drop.</summary>
    ReadOnlyReactiveProperty<int> TotalPossibleLogCount { get; }

    IWaypointGuideTarget FirstTreesTarget { get; }
}
