/*
 * Keeps the numbered list of a level's trees and the ids of those the player stands near, and
 * carries out on the scene what TreeController decides. Setup must run first, because a TreeId is
 * an index into the list it fills. Trees report the player through ICallbacks, which adds and
 * removes ids in range; felling or hiding a tree removes its id as well. Lookups go through Find,
 * so an id outside the list yields an empty option or no effect.
 */
namespace Quandrel.TimberFell.Trees;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.PowerUp;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="ITreeEngine"/>
public sealed class TreeEngine : Component, ITreeEngine, TreeBehaviour.ICallbacks
{
    /// <summary>
    /// Steps from state 4 down to 0, as TreeController counts them; the log total is wrong if the
    /// two differ.
    /// </summary>
    private const int StateChanges = 4;

    public required List<TreeConfig> _treeConfigList;
    public required WaypointGuideTarget _firstTreesTarget;

    private readonly List<TreeId> _treesInPlayerRange = [];
    private readonly ReactiveProperty<int> _totalPossibleLogCount = new(0);
    private List<TreeBehaviour> _trees = [];

    /// <summary>All of the level, in the order of their numbers.</summary>
    public IReadOnlyList<TreeBehaviour> Trees => _trees;

    public IReadOnlyList<TreeId> TreesInPlayerRange => _treesInPlayerRange;

    public ReadOnlyReactiveProperty<int> TotalPossibleLogCount => _totalPossibleLogCount;

    public IWaypointGuideTarget FirstTreesTarget => _firstTreesTarget;

    /// <summary>The order in which they are found names them in the save: levels must not change it.</summary>
    public void Setup()
    {
        _trees = Scenes.FindAll<TreeBehaviour>();
        // Ids of the former list would name other trees in the new one.
        _treesInPlayerRange.Clear();
        int logs = 0;
        foreach (var tree in _trees)
        {
            tree.Setup(this);
            var config = GetTreeConfig(tree.TreeType);
            // A config with 3 logs per kill and 1 per state change adds 3 + 4 * 1 = 7. Golden
            // trees are left out, since they yield a power-up instead of logs.
            if (!tree.IsGolden) logs += config.LogsPerKill + StateChanges * config.LogsPerStateChange;
        }

        _totalPossibleLogCount.Value = logs;
    }

    public void SetTreeDamageStateAndAnimateDamage(TreeId treeId, int stateIndex, Vector3 damageOrigin, bool stateChanged)
    {
        foreach (var tree in Find(treeId))
        {
            tree.AnimateDamage(damageOrigin, stateChanged);
            tree.SetDamageState(stateIndex);
        }
    }

    public void KillTree(TreeId treeId)
    {
        // The tree stays in _trees, so the numbers of the others don't shift and its position can
        // still be asked.
        foreach (var tree in Find(treeId)) tree.Fall();
        Forget(treeId);
    }

    public Option<Vector3> GetTreePosition(TreeId treeId) => Find(treeId).Map(static tree => tree.Transform.Position);

    public Option<ITreeConfig> GetTreeConfig(TreeId treeId) => GetTreeType(treeId).Map(GetTreeConfig);

    /// <summary>
    /// An index outside the list gets the nearest config. The list must not be empty: Math.Clamp
    /// throws when its upper bound is -1.
    /// </summary>
    public ITreeConfig GetTreeConfig(TreeType treeType) => _treeConfigList[Math.Clamp(treeType.Index, 0, _treeConfigList.Count - 1)];

    public Option<TreeType> GetTreeType(TreeId treeId) => Find(treeId).Map(static tree => tree.TreeType);

    public bool IsGoldenTree(TreeId treeId) => Find(treeId).Exists(static tree => tree.IsGolden);

    public Option<PowerUpType> GetPowerUpFromGoldenTree(TreeId treeId) =>
        Find(treeId).Filter(static tree => tree.IsGolden).FlatMap(static tree => tree.PowerUp);

    public void DestroyTreeImmediately(TreeId treeId)
    {
        // Hides the tree without the fall, for one that was felled before the level was loaded.
        foreach (var tree in Find(treeId)) tree.Object.SetActive(false);
        Forget(treeId);
    }

    public void SetTreeDamageStateImmediately(TreeId treeId, int stateIndex)
    {
        foreach (var tree in Find(treeId)) tree.SetDamageState(stateIndex);
    }

    void TreeBehaviour.ICallbacks.OnPlayerEnterTrigger(TreeBehaviour tree)
    {
        int place = _trees.IndexOf(tree);
        // A tree that Setup didn't list has the index -1 and gets no id.
        if (place >= 0) _treesInPlayerRange.Add(new(place));
    }

    /// <summary>
    /// An unlisted tree gives the id -1, which matches no entry in range.
    /// </summary>
    void TreeBehaviour.ICallbacks.OnPlayerExitTrigger(TreeBehaviour tree) => Forget(new(_trees.IndexOf(tree)));

    private void Forget(TreeId treeId) => _treesInPlayerRange.RemoveAll(near => near == treeId);

    private Option<TreeBehaviour> Find(TreeId treeId) =>
        treeId.Value >= 0 && treeId.Value < _trees.Count ? _trees[treeId.Value].ToOption() : default;
}
